#include "progress/MissionValues.h"

static const GraphType<MissionValues> type{"MissionValues"};

#include "core/GlobalVariables.h"

static const GraphType<GlobalVariables> type{"GlobalVariables"};

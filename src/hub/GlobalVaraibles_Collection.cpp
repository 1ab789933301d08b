#include "hub/GlobalVaraibles_Collection.h"

static const GraphType<GlobalVaraibles_Collection> type{"GlobalVaraibles_Collection"};

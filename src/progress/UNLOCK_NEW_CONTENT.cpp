#include "progress/UNLOCK_NEW_CONTENT.h"

static const GraphType<UNLOCK_NEW_CONTENT> type{"UNLOCK_NEW_CONTENT"};

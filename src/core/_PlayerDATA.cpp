#include "core/_PlayerDATA.h"

static const GraphType<PlayerDATA> type{"_PlayerDATA"};

#include "player/PlayerControls.h"

static const GraphType<PlayerControls> type{"PlayerControls"};

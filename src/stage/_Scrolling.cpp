#include "stage/_Scrolling.h"

static const GraphType<Scrolling> type{"_Scrolling"};

#include "stage_interface/BOOST_BUTTON_BUY.h"

#include "graph/library.h"

static const GraphType<BOOST_BUTTON_BUY> type{"BOOST_BUTTON_BUY"};

#include "stage_interface/BOOST_BUTTON_BUY.h"

static const GraphType<BOOST_BUTTON_BUY> type{"BOOST_BUTTON_BUY"};

#include "units/air/UNIT_H03.h"

static const GraphType<UNIT_H03> type{"UNIT_H03"};

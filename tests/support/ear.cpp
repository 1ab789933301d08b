#include "support/ear.h"

static const GraphType<Ear> type{"Ear"};

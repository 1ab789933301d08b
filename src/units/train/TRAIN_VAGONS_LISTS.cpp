#include "units/train/TRAIN_VAGONS_LISTS.h"

static const GraphType<TRAIN_VAGONS_LISTS> type{"TRAIN_VAGONS_LISTS"};

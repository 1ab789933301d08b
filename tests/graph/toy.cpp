#include "graph/toy.h"

static const GraphType<Toy> type{"Toy"};

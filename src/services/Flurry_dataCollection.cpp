#include "services/Flurry_dataCollection.h"

static const GraphType<Flurry_dataCollection> type{"Flurry_dataCollection"};

// Sits on objects of the coin store and does nothing yet.
#include "graph/holder.h"

class IAP_BUTTON final : public LogicGraph {
public:
    static void expose(Exposed<IAP_BUTTON>&) {}
};

static const GraphType<IAP_BUTTON> type{"IAP_BUTTON"};

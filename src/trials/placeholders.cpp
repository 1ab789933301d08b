#include "trials/placeholders.h"

#include "graph/holder.h"

static const PlainComponent<MSTiles> tiles{"MSTiles"};
static const PlainComponent<ssss> first{"ssss"};
static const PlainComponent<Var> second{"Var"};

// Graphs that scenes may carry and that do nothing.
namespace {
struct EverPlayController final : LogicGraph {};
struct GC_activator final : LogicGraph {};
struct FB_HIDENOBJECTS final : LogicGraph {
    ObjectRef FRIENDS_RATING;
    EXPOSE(FRIENDS_RATING)
};
const GraphType<EverPlayController> film{"EverPlayController"};
const GraphType<GC_activator> centre{"GC_activator"};
const GraphType<FB_HIDENOBJECTS> friends{"FB_HIDENOBJECTS"};
}  // namespace

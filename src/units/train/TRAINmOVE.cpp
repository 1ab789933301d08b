// Scenes put it on a train. It does nothing: what carries the train moves it.
#include "graph/holder.h"

namespace {
class TRAINmOVE final : public LogicGraph {};

const GraphType<TRAINmOVE> type{"TRAINmOVE"};
}  // namespace

// The magnet's own place in scene data. It does nothing: the slot of the boost switches the magnet
// on.
#include "graph/holder.h"

namespace {
class BOOST_MAGNIT final : public LogicGraph {};
const GraphType<BOOST_MAGNIT> type{"BOOST_MAGNIT"};
}  // namespace

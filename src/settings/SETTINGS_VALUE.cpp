// Carries a value that nobody reads yet.
#include "graph/holder.h"

class SETTINGS_VALUE final : public LogicGraph {
public:
    bool MUSIC = false;

    static void expose(Exposed<SETTINGS_VALUE>& values) { values.all<&SETTINGS_VALUE::MUSIC>(); }
};

static const GraphType<SETTINGS_VALUE> type{"SETTINGS_VALUE"};

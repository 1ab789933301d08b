// Shows the frame rate in the label "FPS", five times a second.
#include "engine/visuals/widgets.h"
#include "graph/library.h"

namespace {
class SHOW_FPS final : public LogicGraph {
public:
    SHOW_FPS() {
        onStart([this] { pause_.begin(0.2f); }, On::master);
    }

private:
    void show() {
        write(label_, &Label::text, "FPS: " + toText(toInt(frameRate(*this))));
        pause_.begin(0.2f);
    }

    NamedObject label_{*this, "FPS"};
    Delay pause_{*this, [this] { show(); }};
};

const GraphType<SHOW_FPS> type{"SHOW_FPS"};
}  // namespace

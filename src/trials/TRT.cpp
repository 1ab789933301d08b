// W drives "HEAD" on, A and D turn it, equally fast at any frame rate.
#include "engine/input.h"
#include "graph/library.h"

namespace {
class TRT final : public LogicGraph {
public:
    TRT() {
        onKeys([this] {
            follow(key::w, W);
            follow(key::a, A);
            follow(key::d, D);
        });
        onPerFrame([this] {
            if (W) mover_.moveForward(head_, 600);
            if (A) mover_.turnRight(head_, 90);
            if (D) mover_.turnLeft(head_, 90);
        });
    }

private:
    void follow(int key, bool& down) {
        if (input().wentDown(key)) down = true;
        if (input().wasReleased(key)) down = false;
    }

    bool W = false, A = false, D = false;
    NamedObject head_{*this, "HEAD"};
    Mover mover_{*this};
};

const GraphType<TRT> type{"TRT"};
}  // namespace

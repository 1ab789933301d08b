// A cloud of decoys: whatever rocket enters it goes for one of its flares.
#include "projectiles/RocketsScript.h"

namespace {
class DefSYS final : public LogicGraph {
public:
    DefSYS() {
        onStart([this] {
            flares_ = childrenOf(own());
            if (!flares_.empty()) destroy(own(), 10);
        });
        onTrigger({.enter = [this](ObjectRef rocket) {
            if (!flares_.empty())
                write(rocket, &RocketsScript::LookAtObj, randomEntry(*this, flares_));
        }});
    }

private:
    ObjectList flares_;
};

const GraphType<DefSYS> type{"DefSYS"};
}  // namespace

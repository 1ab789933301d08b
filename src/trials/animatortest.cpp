// Puts the cube into a state of its animation, at a speed of its own.
#include "graph/library.h"

namespace {
class animatortest final : public LogicGraph {
public:
    animatortest() {
        onStart([this] { play(); }, On::master);
    }

    std::string animation_state = "rotate-360";
    float speed = 0;
    std::string state_info = "no state";  // what the cube is in then

    EXPOSE(animation_state, speed, state_info)

private:
    void play() {
        if (auto* animator = ownerOn<Animator>(cube_)) {
            animator->enter(animation_state);
            animator->speed = speed;
            if (animator->playing(animation_state))
                state_info = animation_state + " at " + toText(speed);
        }
        world().log.info(state_info);
    }

    NamedObject cube_{*this, "Cube"};
};

const GraphType<animatortest> type{"animatortest"};
}  // namespace

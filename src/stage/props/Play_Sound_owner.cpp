// Plays a sound some time after its object has appeared, and again after each pause.
#include "graph/library.h"

namespace {
class Play_Sound_owner final : public LogicGraph {
public:
    Play_Sound_owner() {
        onLateStart([this] { first_.begin(delay); });
    }

    float delay = 0;  // seconds
    std::string sound;
    bool loop_sound = false;
    float loopDelay = 30;  // seconds from the end of the sound

    EXPOSE(delay, sound, loop_sound, loopDelay)

private:
    void play() { sound_.begin(own(), sound); }

    SoundPlay sound_{*this, [this] {
                         if (loop_sound) next_.begin(loopDelay);
                     }};
    Delay first_{*this, [this] { play(); }};
    Delay next_{*this, [this] { play(); }};
};

const GraphType<Play_Sound_owner> type{"Play_Sound_owner"};
}  // namespace

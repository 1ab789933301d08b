// A hint that shows its clip a few times and never comes back.
#include "graph/library.h"

class tut_animPlay final : public LogicGraph {
public:
    tut_animPlay() {
        onStart([this] { pause_.begin(delay); });
    }

    std::string Animation;  // the clip
    float AnimSpeed = 0;    // 0: as it is
    int ShowCount = 0;
    std::string pref_key_after_finish;  // notes that the player has seen it
    float delay = 0;                    // seconds

    EXPOSE(Animation, AnimSpeed, ShowCount, pref_key_after_finish, delay)

private:
    void play() { clip_.begin(own(), Animation, {.speed = AnimSpeed == 0 ? 1 : AnimSpeed}); }
    void count() {
        if (++shown_ < ShowCount) return play();
        if (shown_ > ShowCount) return;
        world().preferences().set(pref_key_after_finish, true);
        destroy(own());
    }

    int shown_ = 0;
    Delay pause_{*this, [this] { play(); }};
    ClipPlay clip_{*this, [this] { count(); }};
};

static const GraphType<tut_animPlay> type{"tut_animPlay"};

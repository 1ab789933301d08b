// For developers: while space is held the stage runs five times as fast and nothing hurts.
#include <algorithm>

#include "engine/input.h"
#include "graph/Held.h"
#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage/CARIER.h"
#include "stage/_Scrolling.h"

namespace {
class DEVELOPER_TECH_FICHERS final : public LogicGraph {
public:
    DEVELOPER_TECH_FICHERS() {
        onKeys([this] { heed(); }, On::own);
        onGraphState(
            {}, [this] { slowDown(); }, [this] { slowDown(); });
    }

private:
    void heed() {
        const Input& keys = input();
        if (keys.wentDown(key::space)) begin();
        if (held_ && keys.isHeld(key::space)) hurry();
        if (keys.wasReleased(key::space)) slowDown();
    }
    void begin() {
        const Clock& clock = world().clock;
        held_ = true;
        CURENT_TIME = std::max(clock.scale(), 1.f);  // what slows it down also ends by itself
        FIXED_CURENT = clock.physicsStep();
        ALLOWED_TIME_STEP = clock.longestFrame();
        if (read(master(), &Scrolling::STAGE_MODE) == "CARIER") CARIER_MODE = true;
    }
    void hurry() {
        world().clock.set(5, FIXED_CURENT, ALLOWED_TIME_STEP);
        shield(true);
    }
    // Not without a press: space may have been down since before the stage.
    void slowDown() {
        if (!std::exchange(held_, false)) return;
        world().clock.set(CURENT_TIME, FIXED_CURENT, ALLOWED_TIME_STEP);
        shield(false);
    }
    void shield(bool on) {
        if (on)
            shield_.begin(master(), &PlayerControls::BLOCK_DAMAGE, true);
        else
            shield_.end();
        if (auto* ship = CARIER_MODE ? graphOn<CARIER>(ship_) : nullptr) ship->BLOCK_DAMAGE = on;
    }

    float CURENT_TIME = 0, FIXED_CURENT = 0, ALLOWED_TIME_STEP = 0;  // before the press
    bool CARIER_MODE = false, held_ = false;
    Hold<bool> shield_{*this};
    NamedObject ship_{*this, "CARIER"};
};

const GraphType<DEVELOPER_TECH_FICHERS> type{"DEVELOPER_TECH_FICHERS"};
}  // namespace

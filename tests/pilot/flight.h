#pragma once
// One flight through a stage, from its first frame to the buttons of the results, with the
// equipment that a player has by then.
#include "core/_PlayerDATA.h"
#include "pilot/pilot.h"
#include "player/PlayerControls.h"

// One for each stage, new ones too.
std::vector<std::string> stageScenes();

class Flight {
public:
    // framesToReact: how often the pilot acts; 1 is in every frame.
    Flight(std::string_view scene, Pilot::Skill skill, uint32_t seed = 1, int framesToReact = 1,
           int framesPerSecond = 64);

    void hide(std::optional<Vec2> hideout) { pilot_.hide(hideout); }  // as Pilot::hide
    bool play(float mostSeconds = 400);  // false when the stage didn't end
    bool playUntil(const std::function<bool()>& until, float mostSeconds);

    PlayerControls* controls() { return graphOn<PlayerControls>(world.master()); }
    PlayerDATA& profile() { return *graphOn<PlayerDATA>(world.find("_PlayerDATA")); }
    ObjectRef resultsCamera();  // none before the results are shown
    bool won() { return profile().STAGE_COMPLETE; }

    World world;

private:
    Pilot pilot_;
    int framesToReact_, frame_ = 0;
    float frameTime_;  // 1 / 64 s is exact in binary
};

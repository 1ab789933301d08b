#pragma once
// What touches the helicopter hurts it: that flashes, sounds and shows in the health bar, and a
// sign warns while little health is left.
#include "combat/units.h"
#include "core/StageOutcome.h"
#include "player/Assembly.h"
#include "player/HealthDisplay.h"

class Damage {
public:
    Damage(PlayerControls& player, const Assembly& assembly, Action shotDown)
        : player_(player), assembly_(assembly), shotDown_(std::move(shotDown)) {}

    void warn();  // in every frame
    void showHeal();
    void restore();  // to full health

private:
    Verdict judge(ObjectRef hitter) const;
    void soundHit();
    void survive();
    void fall();
    bool isWeak() const;

    PlayerControls& player_;
    const Assembly& assembly_;
    Action shotDown_;
    StageOutcome outcome_{player_};
    NamedObject system_{player_, "_SystemObjects"}, interface_{player_, "Camera3dGUI"};
    WatchedObject helicopter_{player_, "Helic"};
    SoundPlay hitSound_{player_};
    double hitSoundsSoftUntil_ = 0;  // game time
    HitFlash flash_{player_, [this] { return assembly_.meshes(); }, {.seconds = 0.2f}};
    Hits hits_{player_,
               helicopter_,
               player_.PlayerHealth,
               flash_,
               {.survived = [this](ObjectRef) { survive(); },
                .killed = [this](ObjectRef) { fall(); },
                .judge = [this](ObjectRef by) { return judge(by); }}};
    HealthDisplay bar_{player_};
    bool warned_ = false;
};

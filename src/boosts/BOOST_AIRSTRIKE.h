#pragma once
// The player aims a bomber with the helicopter, while time runs slower.
#include "core/SlowMotion.h"
#include "graph/holder.h"
#include "graph/steps.h"

class BOOST_AIRSTRIKE final : public LogicGraph {
public:
    BOOST_AIRSTRIKE();

    NamedObject AIM_LINE{*this, "AIM LINE"};
    NamedObject BOMBER{*this, "BOMBER"};
    NamedObject EXPLfx{*this, "EXPLfx"};
    NamedObject DAMAGER{*this, "DAMAGER"};
    float AIMING_TIME = 2;         // seconds
    float BOMBER_FLIGHT_TIME = 2;  // seconds
    float DESTROY_DELAYED = 3;     // seconds until time runs as before, and again until all is gone
    float timeScale = 0.5;
    std::vector<int> UPGRADE_DATA = {100, 125, 150, 175, 200};  // damage by level
    int CURENT_DAMAGE = 0;

    EXPOSE(AIM_LINE, BOMBER, EXPLfx, DAMAGER, AIMING_TIME, BOMBER_FLIGHT_TIME, DESTROY_DELAYED,
           timeScale, UPGRADE_DATA, CURENT_DAMAGE)

private:
    void begin();
    void aim();
    void fly();
    void strike();

    NamedObject helicopter_{*this, "Helic"};
    bool aiming_ = true;
    SlowMotion slow_{*this};
    Interpolate<float> slowDown_;
    Delay aimingTime_{*this, [this] { fly(); }};
    Interpolate<Vec3> flight_;
    Interpolate<float> speedUp_;
};

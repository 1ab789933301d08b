// A rocket that stands in the stage until an event of its name sends it up to the helicopter.
#include "projectiles/rockets.h"

namespace {
class GroundAirRocket final : public LogicGraph {
public:
    GroundAirRocket() {
        onStart([this] { begin(); }, On::master);
        onCustomEvent([this](const Event& event) {
            if (event.text == name_) launch();
        });
        onPerFrame([this] {
            if (launched_) flight_.moveForward(own(), 320);
        });
        onContact({.begins = [this](ObjectRef) { blowUp(); }});
    }

private:
    void begin();
    void launch();
    void steer(ObjectRef smoke);
    void blowUp() { explosion_.at(own(), "", "Explosion"); }
    void vanish();

    std::string name_;
    ObjectRef player_;
    bool launched_ = false;
    NamedObject units_{*this, "_ActivatedUnits"};
    Mover flight_{*this};
    Homing steering_{*this, player_, {.seconds = 0.5f}};
    Spawner smoke_{*this, [this](ObjectRef smoke) { steer(smoke); }};
    Spawner explosion_{*this, [this](ObjectRef) { vanish(); }};
    Delay fuse_{*this, [this] { blowUp(); }};
};

const GraphType<GroundAirRocket> type{"GroundAirRocket"};

void GroundAirRocket::begin() {
    name_ = nameOf(own());
    const ObjectList players = findTagged(*this, "Player");
    if (players.empty()) return;
    player_ = players.front();
    sleep();
    switchComponent(own(), "GlobalVariables_Component", false);
}

void GroundAirRocket::launch() {
    launched_ = true;
    smoke_.at(own(), "", "RocketSmoke");
}

void GroundAirRocket::steer(ObjectRef smoke) {
    setParent(smoke, own());
    setParent(own(), units_);
    fuse_.begin(3);
    steering_.begin(3);
}

void GroundAirRocket::vanish() {
    setPosition(own(), {});
    sleep();
}
}  // namespace

#pragma once
// Two drones escort the helicopter and fire at what it aims at.
#include "graph/holder.h"
#include "graph/steps.h"

class BOOST_DRONES final : public LogicGraph {
public:
    BOOST_DRONES();

    ObjectRef D1;  // the drones
    ObjectRef D2;
    ObjectRef D_LOCATOR;  // what they follow
    ObjectRef G1;         // their muzzles
    ObjectRef G2;
    Vec3 D1_OFFSET = {-45, 0, 0};  // from what they follow
    Vec3 D2_OFFSET = {-45, 0, 0};
    float DRONES_DELTA = 4;                       // how closely they follow
    float AWAY_TIME = 1;                          // seconds of their departure
    float LIFE_TIME = 10;                         // seconds
    std::vector<float> UPGRADE_DATA = {0, 0, 0};  // LIFE_TIME by level
    float GUN_SHOOT_INTERVAL = 0;                 // seconds
    int GUN_DAMAGE = 0;
    std::string BULET_TYPE;

    EXPOSE(D1, D2, D_LOCATOR, G1, G2, D1_OFFSET, D2_OFFSET, DRONES_DELTA, AWAY_TIME, LIFE_TIME,
           UPGRADE_DATA, GUN_SHOOT_INTERVAL, GUN_DAMAGE, BULET_TYPE)

private:
    void begin();
    void follow();
    void place(Vec3 followed);
    void fireOrLeave();
    void fireAt(Vec3 point);
    void shoot(ObjectRef muzzle, Vec3 point);
    void leave();

    NamedObject helicopter_{*this, "Helic"}, bullets_{*this, "BULLETS_CONTAINER"},
        system_{*this, "_SystemObjects"};
    bool timeIsUp_ = false;
    SoundPlay sound_{*this};
    // In the order in which they move things within a frame.
    Ease<Vec3> follow_{*this, {.changed = [this](Vec3 point) { place(point); }}};
    Delay aimWait_{*this, [this] { fireOrLeave(); }};
    Delay reload_{*this, [this] { fireOrLeave(); }};
    Delay life_{*this, [this] { timeIsUp_ = true; }};
    Interpolate<Vec3> firstLeaves_, secondLeaves_;
    Interpolate<float> letsGo_;
};

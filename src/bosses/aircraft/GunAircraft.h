#pragma once
// A huge aircraft that flies along with the player: it comes down into view, sways from side to
// side while its five groups of guns take turns, and drops away when it is shot down.
#include "bosses/GunGroups.h"
#include "combat/guns.h"
#include "combat/units.h"
#include "player/FlightView.h"

class GunAircraft : public LogicGraph, public GunLists, public DeathValues {
public:
    float RELOAD_TIME = 0;                       // seconds in which it changes sides
    float ROTATION_ANGLE = 35;                   // degrees that it leans meanwhile
    float TIME_TO_SHOW = 2;                      // seconds of its arrival
    float SHOW_OFFSET = -80;                     // how far ahead of the player's frame it stays
    float START_SHOW_Y_POS = 0, AWAY_Y_POS = 0;  // heights it comes from and goes to
    int HEALTH = 0;
    ObjectRef Z_MESH;          // leans
    ObjectRef Z_Actor;         // its body, with the small parts as children
    ObjectRef SHOW_DAMAGE_ON;  // flashes
    WatchedObject Z_COLLIDER{*this};
    NamedObject hp_locator{*this, "hp_locator"};

protected:
    GunAircraft();

    template <class Aircraft>
    static void exposeShared(Exposed<Aircraft>& values) {
        using Shared = GunAircraft;
        values.template all<&Shared::RELOAD_TIME, &Shared::ROTATION_ANGLE, &Shared::SHOW_OFFSET,
                            &Shared::Z_MESH, &Shared::COUNT_UNIT, &Shared::Bonus_COUNT,
                            &Shared::Bonus, &Shared::DeathExplosionType, &Shared::Z_COLLIDER,
                            &Shared::HEALTH, &Shared::SHOW_DAMAGE_ON, &Shared::Z_Actor,
                            &Shared::START_SHOW_Y_POS, &Shared::AWAY_Y_POS, &Shared::hp_locator,
                            &Shared::TIME_TO_SHOW>();
        exposeGuns(values);
    }

private:
    void begin();
    void setUp();
    void appear();
    void changeSides();
    void flyOff();
    void frame();
    void die();
    bool inPicture() const;  // its hull: it falls where the player sees it

    NamedObject frame_{*this, "_PlayerControls"}, units_{*this, "_ActivatedUnits"};
    FlightView view_{*this};
    int fullHealth_ = 0;
    bool ready_ = false, destroyed_ = false, hidden_ = false, leaving_ = false;
    float depth_ = 0;  // of the present change of sides

    Death death_{*this, [this] {
                     destroyed_ = true;
                     falling_.begin(1);
                 }};
    HealthBar bar_{*this, [this] { setUp(); }};
    Mover mover_{*this};
    Interpolate<Vec3> arrival_;
    GunGroups guns_{*this, *this, destroyed_, GunGroups::breaksOff};
    Interpolate<float> crossing_;
    SideTilt tilt_;
    HitFlash flash_{*this, [this] { return ObjectList{SHOW_DAMAGE_ON}; }, {.depth = Depth::alone}};
    Hits hits_{
        *this,
        Z_COLLIDER,
        HEALTH,
        flash_,
        {.survived = [this](ObjectRef) { bar_.show(HEALTH, fullHealth_); },
         .killed = [this](ObjectRef) { die(); },
         .judge = [this](ObjectRef) { return inPicture() ? Verdict::damage : Verdict::ignore; }}};
    Delay falling_{*this, [this] { sendSignal(*this, "AWAY"); }};
    Interpolate<float> backwards_{*this, {}}, height_;
};

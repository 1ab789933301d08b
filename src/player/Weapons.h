#pragma once
// The guns and missiles of the helicopter. They are mounted before the flight, and fire by
// themselves at whatever it faces.
#include "engine/clock.h"
#include "player/FlightView.h"
#include "player/PlayerControls.h"

class Weapons {
public:
    // Both actions tell that all of a kind are mounted.
    Weapons(PlayerControls& player, const FlightView& view, Action guns, Action missiles);

    // --- before the flight (equipment.cpp). False: the helicopter has no place for them.
    bool mountGuns();
    bool mountMissiles();
    bool findMuzzles();
    void load();
    void loadSounds();
    const ObjectList& mounted() const { return mounted_; }  // what can be seen of them

    // --- in flight
    void aimGun();  // guns.cpp
    void checkHeight();
    bool holdFire() const { return holdsFire_; }
    void aimMissile();  // missiles.cpp
    void launch();

private:
    struct ShotSounds {
        std::vector<std::string> clips;
        float volume = 0;
    };

    // Counts from the moment at which a shot was due, not from the frame that noticed: a weapon
    // fires at the same rate on every phone, and each upgrade is felt.
    class Rhythm {
    public:
        float untilNext(const Clock& clock, float pause);  // seconds

    private:
        double due_ = 0;  // game time
    };

    void mount(ObjectRef slot, const std::string& weapon);
    void fire();
    void shoot();
    void endShot();
    void pauseMissiles(Delay& pause, float seconds);
    void countLaunch();
    void beginSalvo();
    int shotDamage(int damage) const;
    void sendSignal(const char* signal) const;  // to the helicopter itself

    PlayerControls& player_;
    const FlightView& view_;
    NamedObject helicopter_{player_, "Helic"}, geometry_{player_, "HelicGeom"};
    NamedObject system_{player_, "_SystemObjects"};
    std::string gunName_, missileName_;
    ObjectList muzzles_, launchers_, mounted_;
    // The missiles' slots come before the guns': both walks go one slot further in each update.
    ForEach<ObjectRef> missileSlots_, gunSlots_;

    NamedObject airSight_{player_, "air"};
    NamedObject nearSight_{player_, "ground1"}, farSight_{player_, "ground2"};
    NamedObject bullets_{player_, "BULLETS_CONTAINER"}, muzzleFlash_{player_, "mgSplash"};
    ShotSounds gunSounds_, missileSounds_;
    bool holdsFire_ = false;
    Rhythm gunRhythm_, missileRhythm_;
    SoundPlay gunSound_{player_}, missileSound_{player_};
    Delay gunPause_{player_, [this] { endShot(); }};
    Delay gunRetry_{player_, [this] { aimGun(); }};
    Delay heightCheck_{player_, [this] { sendSignal("CSA"); }};

    NamedObject missileMark_{player_, "_AGRocketsAim"}, goalAhead_{player_, "HelicMovePos_OFFSET"};
    Vec3 missileAim_;
    int launched_ = 0;  // of the salvo
    Delay missileRetry_{player_, [this] { sendSignal("AGCheck"); }};
    Delay reload_{player_, [this] { beginSalvo(); }};
    Delay missilePause_{player_, [this] { countLaunch(); }};
};

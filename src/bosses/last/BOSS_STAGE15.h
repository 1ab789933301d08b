#pragma once
// The last boss: a rolling fortress that the player follows. It is attacked from behind, from the
// left, from the right and from the front, each time until the turrets of that side are gone.
#include <array>

#include "combat/bosses.h"
#include "stage/FieldOfView.h"

class BOSS_STAGE15 final : public LogicGraph {
public:
    BOSS_STAGE15();

    NamedObject d15Boss{*this, "d15Boss"};  // its model
    std::string MoveAnimation;
    float speed = 45;           // units per second
    float TimeToBoss = 12;      // seconds until the player has come close
    Vec3 REACHpOS{0, 0, -800};  // where the player's frame then stays, seen from the boss
    ObjectRef PART1_CONTAINER, PART2_CONTAINER, PART3_CONTAINER, PART4_CONTAINER;
    ObjectList PART1_CHECKED_LIST, PART2_CHECKED_LIST, PART3_CHECKED_LIST, PART4_CHECKED_LIST;
    ObjectRef FAIL_FX, FINAL_EXPLOSION;
    ObjectRef FAIL_RECIVER;  // the carrier that it destroys when the player fails
    float FAIL_SENDDEATH_DELAY = 1, FAIL_LOOKDEATH_DELAY = 2;  // seconds

    EXPOSE(d15Boss, MoveAnimation, TimeToBoss, PART1_CONTAINER, REACHpOS, PART1_CHECKED_LIST,
           PART2_CONTAINER, PART2_CHECKED_LIST, PART3_CONTAINER, PART3_CHECKED_LIST,
           PART4_CONTAINER, PART4_CHECKED_LIST, speed, FAIL_FX, FAIL_SENDDEATH_DELAY,
           FAIL_LOOKDEATH_DELAY, FAIL_RECIVER, FINAL_EXPLOSION)

private:
    struct Side {
        const ObjectRef& container;
        ObjectList& turrets;
        float turn, seconds;  // how the player gets there: degrees about the boss
        const char* clip;     // opens it
        float pause;          // seconds between two checks
    };

    void approach();

    void turnTo(size_t side);
    void open();
    void wake();
    void check();
    void cleared();
    bool lastSideCleared() const;

    void fall();
    void fail();
    void sendDeath();

    NamedObject zeroPoint_{*this, "_HelicZeroPoint"}, place_{*this, "REACHpOS"},
        orbit_{*this, "ORBIT"}, countdown_{*this, "TIMER_CAMERA"};
    FieldOfView view_{*this};
    const std::array<Side, 4> sides_;
    size_t side_ = 0;
    bool awake_ = false;  // the turrets of that side
    bool failed_ = false;

    Mover drive_{*this};
    ClipPlay rolling_{*this}, opening_{*this, [this] { wake(); }};
    Interpolate<Vec3> way_;
    Interpolate<float> zoom_,
        lastLook_{*this, {.bound = [this](float degrees) { view_.set(degrees); }}};
    Rotate turn_{*this};
    Delay turned_{*this, [this] { open(); }};
    ForEach<ObjectRef> survivors_;
    Delay nextCheck_{*this, [this] { check(); }}, nextSide_;
    Interpolate<float> carrierSpeed_;
    Delay pickups_{*this, [this] { end_.callPickups(); }};
    Delay death_{*this, [this] { sendDeath(); }};
    Delay lost_{*this, [this] { end_.finish(); }};
    StageEnd end_{*this, [this] { return lastSideCleared(); }};
};

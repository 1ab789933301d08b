// The last boss: its four sides, its fall, and the time that may run out in the same moment.
#include <algorithm>

#include "player/PlayerControls.h"
#include "stage/_Scrolling.h"
#include "support/ear.h"
#include "units/battlefield.h"

namespace {
struct LastFight : Battlefield {
    LastFight() {
        profile.Z_MissionStatistic = results.own();
        object("_HelicZeroPoint", {0, 0, -600});
        setParent(world.find("_PlayerControls"), boss);  // who isn't in the picture doesn't fire
        value<ObjectRef>(boss, "FAIL_RECIVER") = spawn("STAGE/AMTRAC", {226, -150, 400});
    }
    void playUntil(const std::function<bool()>& done, float seconds = 40) {
        for (int frame = 0; frame < 64 * seconds && !done(); frame++) step();
        REQUIRE(done());
    }
    ObjectRef part(int side) { return childNamed(boss, "PART " + std::to_string(side)); }
    ObjectList turrets(int side) {
        ObjectList all;
        for (const ObjectRef& child : childrenOf(part(side)))
            if (nameOf(child).starts_with("Turret")) all.push_back(child);
        return all;
    }
    // All that has to go before the next side comes.
    ObjectList targets(int side) {
        return value<ObjectList>(boss, "PART" + std::to_string(side) + "_CHECKED_LIST");
    }
    // Up, and a target for the player.
    bool fights(int side) {
        return std::ranges::any_of(turrets(side), [](ObjectRef turret) {
            return isActive(childNamed(childNamed(turret, "Hit"), "Aim"));
        });
    }
    void clear(int side) {
        playUntil([&] { return fights(side); });
        for (int later = side + 1; later <= 4; later++) CHECK_FALSE(fights(later));
        run(1);
        destroy(targets(side));
    }
    bool explodes() { return isActive(childNamed(boss, "FINAL_EXPLOSION")); }
    auto ends() { return std::ranges::count(results.heard, "FS"); }

    Ear& results = add<Ear>("MissionStatistic");
    ObjectRef boss = spawn("STAGE/BOSS 15", {0, -150, 150});
};
}  // namespace

TEST_CASE("The last boss shows one side after the other, falls with the fourth and is silent") {
    LastFight fight;
    for (const int side : {1, 2, 3, 4}) {
        CAPTURE(side);
        CHECK_FALSE(fight.explodes());
        fight.clear(side);
        CHECK_FALSE(isActive(childNamed(fight.part(side), "Burning")));
        fight.run(1);
        CHECK(isActive(childNamed(fight.part(side), "Burning")));
    }
    CHECK(fight.copies("Bullet03_X1RED") > 0);
    fight.playUntil([&] { return fight.explodes(); });
    fight.playUntil([&] { return fight.profile.STAGE_COMPLETE; });
    fight.run(5);
    CHECK(fight.ends() == 1);
    CHECK(fight.copies("Bullet03_X1RED") == 0);
}

TEST_CASE("Time that runs out beside the last boss's fall: the first decides") {
    for (const int framesLater : {-20, -1, 0, 1, 20}) {  // than the last turret's end
        CAPTURE(framesLater);
        LastFight fight;
        for (const int side : {1, 2, 3}) fight.clear(side);
        fight.playUntil([&] { return fight.fights(4); });
        if (framesLater < 0) fight.send("FAIL", fight.boss);
        fight.run(static_cast<float>(std::abs(framesLater)) * LastFight::kFrame);
        destroy(fight.targets(4));
        fight.step();
        if (framesLater > 0) fight.run(static_cast<float>(framesLater) * LastFight::kFrame);
        if (framesLater >= 0) fight.send("FAIL", fight.boss);
        fight.run(20);
        CHECK(fight.profile.STAGE_COMPLETE == (framesLater >= 0));
        CHECK(fight.explodes() == (framesLater >= 0));
        CHECK(fight.ends() == 1);
    }
}

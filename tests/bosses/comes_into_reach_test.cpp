#include "stage.h"

// A helicopter in the middle of its frame and a boss with two guns, one behind the other.
struct Hunt : TestStage {
    ObjectRef frame = object("_PlayerControls"), helicopter = object("Helic"), boss, hunter;
    ObjectRef moreGuns = object("more guns");

    Hunt(Vec3 player, Vec3 at, float heading) : boss(object("boss", at)) {
        helicopter->setPosition(player);
        for (const float z : {-80.f, 80.f}) object("gun", {0, 0, z}, boss)->setTag("enemy");
        boss->setRotation(rotation({0, heading, 0}));
        moreGuns->setActive(false);
        hunter = object("hunter");
        add("ComesIntoReach_Component", hunter);
        value<ObjectRef>(hunter, "BOSS") = value<ObjectRef>(hunter, "MOVES") = boss;
        value<float>(hunter, "SIDEWAYS") = 150;
        value<bool>(hunter, "TURNS") = true;
        value<ObjectList>(hunter, "TOGGLE_OBJ") = {moreGuns};
    }
    // Something of him straight ahead of the player, where the gun hits it.
    bool inReach() {
        for (const ObjectRef& gun : childrenNamed(boss, "gun")) {
            const Vec3 way = gun->position() - helicopter->position();
            if (std::abs(way.x) < 45 && way.z > 90 && way.z < 440) return true;
        }
        return false;
    }
};

TEST_CASE("A boss comes out from under the player, and to where he hides") {
    struct Case {
        const char* place;
        Vec3 player, boss;
        float heading;
    };
    for (const Case& at : {Case{"above him", {0, 0, 100}, {0, -150, 100}, 0},
                           {"above one that lies across", {0, 0, 100}, {0, -150, 100}, 90},
                           {"in a corner", {-140, 0, -200}, {60, -150, 200}, 0},
                           {"far behind", {0, 0, -220}, {0, -150, 340}, 90}}) {
        CAPTURE(at.place);
        Hunt hunt(at.player, at.boss, at.heading);
        REQUIRE_FALSE(hunt.inReach());
        hunt.run(14);
        CHECK(hunt.inReach());
        CHECK(hunt.moreGuns->active());
    }
}

TEST_CASE("A boss whom the player can shoot keeps his course and his guns to himself") {
    Hunt hunt({0, 0, -60}, {20, -150, 200}, 0);
    hunt.run(14);
    CHECK(hunt.boss->position() == Vec3{20, -150, 200});
    CHECK_FALSE(hunt.moreGuns->active());
}

TEST_CASE("High up in the picture, where no weapon of the player fires, more guns find him") {
    Hunt hunt({0, 0, 300}, {0, -150, 240}, 0);
    hunt.run(14);
    CHECK(hunt.moreGuns->active());
}

TEST_CASE("Who has no boss to watch would never come, and says so") {
    Hunt hunt({0, 0, 100}, {0, -150, 100}, 0);
    hunt.value<ObjectRef>(hunt.hunter, "BOSS") = {};
    hunt.world.log.keepLines();
    hunt.run(1);
    CHECK(hunt.world.log.warnings().size() == 1);
}

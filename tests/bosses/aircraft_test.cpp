// The large aircraft of stage 8: they come down ahead of the player, and fall with their hull.
#include "core/GlobalVariables.h"
#include "core/_PlayerDATA.h"
#include "stage.h"

namespace {
struct Sky : TestStage {
    Sky(const std::string& name, const std::string& graph) {
        object("_ActivatedUnits");
        craft = spawn("STAGE/" + name, {60, 0, 900});
        step();
        switchComponent(craft, graph + "_Component", true);
        run(2);
    }
    void hit(ObjectRef collider, int damage) {
        const ObjectRef shot = box("shot", 11, positionOf(collider));
        add<GlobalVariables>(shot).Damage = damage;
        run(0.05f);
        destroy(shot);
        step();
    }

    ObjectRef frame = object("_PlayerControls");
    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    ObjectRef craft;
};
}  // namespace

TEST_CASE("An aircraft arrives, loses engines, and counts as beaten once its hull is") {
    for (const auto& [name, graph] :
         {std::pair{"AIRCRAFT 1", "BIG_BOSS_CAR_PART"}, std::pair{"AIRCRAFT 3", "BOSS_FINAL"}}) {
        CAPTURE(name);
        Sky sky(name, graph);
        CHECK(parentOf(sky.craft) == sky.frame);
        const float ahead = localPositionOf(sky.craft).z;
        CHECK(ahead == doctest::Approx(sky.value<float>(sky.craft, "SHOW_OFFSET")).epsilon(0.05));

        const ObjectRef engine = childNamed(sky.craft, "Engine 1", Depth::withDescendants);
        sky.hit(childNamed(engine, "Hit"), 100000);
        CHECK_FALSE(engine);
        CHECK(hasTag(sky.craft, "BossPart"));

        const int health = sky.value<int>(sky.craft, "HEALTH"), scores = sky.profile.SCORES;
        const ObjectRef hull = childNamed(sky.craft, "Hit");
        sky.hit(hull, health - 1);
        CHECK(sky.value<int>(sky.craft, "HEALTH") == 1);
        CHECK(hasTag(sky.craft, "BossPart"));
        sky.hit(hull, 1);
        CHECK_FALSE(hasTag(sky.craft, "BossPart"));
        CHECK(sky.profile.SCORES == scores + 10 * health);

        const int shots = sky.count("Bullet01_X1RED copy");
        sky.run(1);
        CHECK(sky.count("Bullet01_X1RED copy") <= shots);  // its guns are silent
        sky.run(5);
        CHECK_FALSE(sky.craft);
    }
}

TEST_CASE("An aircraft takes its hull along when it flies a turn out of the picture") {
    Sky sky("AIRCRAFT 3", "BOSS_FINAL");
    switchComponent(sky.craft, "Animation", true);
    sky.run(11.3f);
    CHECK(localPositionOf(childNamed(sky.craft, "Hit")).z < -400);
}

// The fortresses of stages 6 and 9: four towers, then a heart that lay shut until then.
#include "core/GlobalVariables.h"
#include "core/_PlayerDATA.h"
#include "stage.h"
#include "support/ear.h"

namespace {
using Texts = std::vector<std::string>;

struct Fortress : TestStage {
    explicit Fortress(const std::string& stage) {
        object("CameraShakeContainer");
        object("DEACTIVATION_ZONE");
        profile.Z_MissionStatistic = results.own();
        boss = spawn("STAGE/BOSS " + stage, {0, -150, 0});
        step();
        switchComponent(boss, "BOSS_STAGE" + stage + "_Component", true);
        heart = value<ObjectRef>(boss, "HEART");
        REQUIRE(aims().size() == 5);
    }
    ObjectList& aims() { return value<ObjectList>(boss, "AIMS_TO_BE_DESTROYED"); }
    void fellTowers() {
        for (const ObjectRef& aim : ObjectList(aims()))
            if (aim != heart) destroy(aim);
    }
    void shootHeart() {
        const ObjectRef shot = box("shot", 11, positionOf(childNamed(heart, "Hit")));
        add<GlobalVariables>(shot).Damage = 100000;
        run(0.1f);
        destroy(shot);
    }

    Ear& results = add<Ear>("MissionStatistic");
    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    ObjectRef boss, heart;
};
}  // namespace

TEST_CASE("A fortress opens its heart when its towers are gone, and falls with it") {
    for (const char* number : {"6", "9"}) {
        CAPTURE(number);
        Fortress fight(number);
        fight.run(9);  // the arena opens, the guns awake
        CHECK(localPositionOf(fight.world.find("CameraShakeContainer")).z == -180);
        fight.shootHeart();
        CHECK(fight.heart);  // shut
        const float pause = fight.value<float>(fight.boss, "GUNS_1_2_INTERVAL");
        fight.fellTowers();
        fight.run(1);
        CHECK(fight.value<float>(fight.boss, "GUNS_1_2_INTERVAL") < pause);
        CHECK_FALSE(fight.value<bool>(fight.boss, "BOSS_DESTROYED"));
        fight.shootHeart();
        fight.run(0.5f);
        CHECK_FALSE(fight.heart);
        CHECK(fight.value<bool>(fight.boss, "BOSS_DESTROYED"));
        CHECK(fight.profile.outcome.word() == OutcomeRecord::won);
    }
}

TEST_CASE("The stage ends when the last wave of a beaten fortress has gone") {
    Fortress fight("6");
    fight.run(9);
    const ObjectRef wave = fight.object("wave", {}, fight.world.find("Waves"));
    fight.fellTowers();
    fight.run(1);
    fight.shootHeart();
    fight.run(3);
    CHECK_FALSE(fight.profile.STAGE_COMPLETE);
    destroy(childrenOf(fight.world.find("Waves")));
    fight.run(1);
    CHECK_FALSE(wave);
    CHECK(fight.profile.STAGE_COMPLETE);
    CHECK(fight.results.take() == Texts{"FS"});
    fight.run(10);
    CHECK(fight.results.take() == nothing);
}

TEST_CASE("A fortress that falls after the stage is lost wins nothing") {
    Fortress fight("9");
    fight.run(9);
    fight.profile.outcome.say(OutcomeRecord::lost);
    fight.fellTowers();
    fight.run(1);
    fight.shootHeart();
    fight.run(6);
    CHECK_FALSE(fight.profile.STAGE_COMPLETE);
    CHECK(fight.results.take() == nothing);
}

TEST_CASE(
    "A fortress without guns falls silent, and can still be beaten; doubled orders end it once") {
    Fortress fight("9");
    fight.run(9);
    for (const char* group : {"GUNS_1", "GUNS_2", "GUNS_3", "GUNS_4", "GUNS_5"})
        destroy(fight.value<ObjectList>(fight.boss, group));
    fight.run(20);
    CHECK_FALSE(fight.value<bool>(fight.boss, "BOSS_DESTROYED"));
    fight.fellTowers();
    fight.run(1);
    for (const char* order : {"SHOOT", "SHOOT", "CC", "CC"}) fight.send(order, fight.boss);
    fight.shootHeart();
    fight.run(6);  // its crash can be seen first
    CHECK(fight.profile.STAGE_COMPLETE);
    CHECK(fight.results.take() == Texts{"FS"});
}

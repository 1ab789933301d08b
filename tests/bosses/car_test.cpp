// The long car of stage 10: three sections one after another, or it gets away.
#include <cmath>

#include "core/_PlayerDATA.h"
#include "language/Words.h"
#include "stage.h"
#include "stage_interface/COUNTDOWN_TIMER.h"
#include "support/ear.h"

namespace {
using Texts = std::vector<std::string>;

struct Chase : TestStage {
    explicit Chase(float z = 0) {
        object("DEFAULT FOLOWER");
        object("HelicGeom", {0, 0, 14000});
        profile.Z_MissionStatistic = results.own();
        car = spawn("STAGE/BOSS 10", {0, -150, z});
        value<float>(car, "SPEED") = 100;
        value<ObjectRef>(car, "CLOCK") = clock.own();
        clock.START_COUNT_DELAY = 0;
        switchOff(clock.own());
        run(0.5f);
        switchComponent(car, "Unit_BIGBOSS_CAR_Component", true);
        run(2.5f);
    }
    ObjectRef section(int number) {
        return childNamed(car, "SECTION " + std::to_string(number), Depth::withDescendants);
    }
    void shootOff(int number) { destroy(childrenTagged(section(number), "unit")); }
    bool awake(int number) {
        return isComponentOn(childNamed(section(number), "Part 1"), "Unit_BossPart_Component");
    }
    int attacked() { return value<int>(car, "PART_INDEX") + 1; }

    Ear& results = add<Ear>("MissionStatistic");
    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    COUNTDOWN_TIMER& clock = add<COUNTDOWN_TIMER>("TIMER_CAMERA");
    ObjectRef car;
};
}  // namespace

TEST_CASE("The sections of the long car wake and fall one after another") {
    Chase chase;
    for (int number = 1; number <= 3; number++) {
        CAPTURE(number);
        CHECK(chase.attacked() == number);
        CHECK_FALSE(chase.awake(number));
        CHECK(isActive(childNamed(chase.section(number), "Alarm")));
        chase.run(4.5f);
        CHECK(chase.awake(number));
        CHECK_FALSE(chase.profile.STAGE_COMPLETE);
        chase.shootOff(number);
        chase.run(0.2f);
        CHECK(isActive(childNamed(chase.section(number), "Fire")));
    }
    CHECK(chase.profile.outcome.word() == OutcomeRecord::won);
    chase.run(4);  // it rolls to a stop; there is no pickup about
    CHECK(chase.profile.STAGE_COMPLETE);
    CHECK(chase.results.take() == Texts{"FS"});
}

TEST_CASE("A car that gets away loses the stage, whatever is shot off it then") {
    Chase chase(13500);
    auto& title = chase.world.add<Word>(
        *chase.object("TEXT", {}, chase.object("LOSE", {}, chase.results.own())));
    REQUIRE(isActive(chase.clock.own()));
    for (int seconds = 0; seconds < 30 && !chase.profile.outcome.word(); seconds++) {
        const float road = 15000 - positionOf(chase.car).z;
        CHECK(std::abs(static_cast<float>(chase.clock.TIMER_TOTAL___SEC) - road / 100) < 1.6f);
        chase.run(1);
    }
    CHECK(title.key == "ENEMY ESCAPED");
    REQUIRE(chase.profile.outcome.word() == OutcomeRecord::lost);
    for (int number = 1; number <= 3; number++) {
        chase.shootOff(number);
        chase.run(0.2f);
    }
    chase.run(10);
    CHECK_FALSE(chase.profile.STAGE_COMPLETE);
    CHECK(chase.results.take() == Texts{"FS"});
}

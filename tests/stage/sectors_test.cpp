// A stage of three sectors, one boss each.
#include "core/_PlayerDATA.h"
#include "stage.h"
#include "stage/STAGE_PARTS_CONTROL.h"
#include "support/ear.h"

namespace {

struct SectorStage : TestStage {
    SectorStage() {
        object("LevelFINISH", {0, 0, 20600});
        for (ObjectRef* sector : {&control.P1_OBJ, &control.P2_OBJ, &control.P3_OBJ}) {
            *sector = object("SECTOR", {0, 0, 2000});
            bosses.push_back(object("BOSS", {0, 0, 900}, *sector));
            bosses.back()->setTag("BossPart");
        }
    }
    STAGE_PARTS_CONTROL& control = add<STAGE_PARTS_CONTROL>("SECTORS");
    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    Ear &results = add<Ear>("MissionStatistic"), &countdown = add<Ear>("TIMER_CAMERA");
    ObjectRef frame = object("_PlayerControls");
    ObjectList bosses;
};

}  // namespace

TEST_CASE("With each boss the next sector comes to the player; the last boss wins the stage") {
    SectorStage stage;
    stage.run(1);
    CHECK(positionOf(stage.control.P1_OBJ).z == 2000);
    CHECK(positionOf(stage.control.P2_OBJ).x == 99999);
    CHECK(positionOf(stage.control.P3_OBJ).x == 99999);

    setPosition(stage.frame, {0, 0, 1500});
    switchOff(stage.bosses[0]);  // hidden, not beaten
    stage.run(1);
    CHECK_FALSE(stage.control.P1_COMPLETE);
    destroy(stage.bosses[0]);
    stage.run(0.2f);
    CHECK(positionOf(stage.control.P2_OBJ) == Vec3{0, 0, 1500});
    CHECK(positionOf(stage.control.P3_OBJ).x == 99999);

    setPosition(stage.frame, {0, 0, 5000});
    destroy(stage.bosses[1]);
    stage.run(0.2f);
    CHECK(positionOf(stage.control.P3_OBJ) == Vec3{0, 0, 5000});
    CHECK_FALSE(stage.profile.STAGE_COMPLETE);
    stage.object("LAST WRECK", {0, -100, 5300});
    stage.control.GOES_DOWN = 3;
    destroy(stage.bosses[2]);
    stage.run(0.2f);
    CHECK(positionOf(stage.world.find("REWARDfx copy")).z == 5300);
    stage.run(2.5f);
    CHECK(stage.results.take().empty());  // nothing hides how the boss goes down
    stage.run(0.5f);
    CHECK(stage.profile.STAGE_COMPLETE);
    CHECK(stage.countdown.take() == std::vector<std::string>{"STOP"});
    CHECK(stage.results.take() == std::vector<std::string>{"FS"});
}

TEST_CASE("Whoever beats a boss before the stage has halted there is not halted any more") {
    SectorStage stage;
    const ObjectRef halt = stage.object("SlowDown", {0, 0, 1200}, stage.control.P1_OBJ);
    halt->setTag("slowDown");
    stage.run(0.5f);
    destroy(stage.bosses[0]);
    stage.run(0.5f);
    CHECK_FALSE(halt);
}

TEST_CASE("The last boss is beaten before it has left: no clock takes the victory back") {
    SectorStage stage;
    stage.run(0.5f);
    destroy(ObjectList{stage.bosses[0], stage.bosses[1]});
    stage.run(0.5f);
    stage.bosses[2]->setTag("");
    CHECK(stage.profile.outcome.say(OutcomeRecord::lost) == OutcomeRecord::won);
    destroy(stage.bosses[2]);
    stage.run(2);
    CHECK(stage.profile.STAGE_COMPLETE);
    CHECK(stage.results.take() == std::vector<std::string>{"FS"});
}

TEST_CASE("A sector without a boss keeps the stage from beginning, and the log says so") {
    SectorStage stage;
    stage.bosses[2]->setTag("");
    stage.run(0.5f);
    destroy(stage.bosses[0]);
    stage.run(7);
    CHECK_FALSE(stage.control.P1_COMPLETE);
    CHECK(positionOf(stage.control.P2_OBJ).x == 99999);
}

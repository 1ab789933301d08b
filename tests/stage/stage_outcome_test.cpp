// However deeds and deaths follow each other, a stage ends once, and all tell the same end.
#include <functional>

#include "bosses/BossLogic.h"
#include "core/_PlayerDATA.h"
#include "core/chosen_stage.h"
#include "core/standstill.h"
#include "player/player_stage.h"
#include "stage_interface/COUNTDOWN_TIMER.h"

namespace {
using Texts = std::vector<std::string>;

// A helicopter before the last boss, which has one unit left, and a clock that runs.
class LastFight : public PlayerStage {
public:
    LastFight() {
        boss.SpawnUnits = false;
        boss.FinalBOSS = true;
        boss.BOSS_UNITS = {unit};
        clock.START_COUNT_DELAY = 0;
        clock.TIMER_TOTAL___SEC = 100;
        const ObjectRef slowDown = object("SlowDown", {}, boss.own());
        for (int i = 0; i < 3; i++) coins.push_back(spawn("Points", {0, 0, 900}));
        beginPlay();
        destroy(slowDown);
        profile = graphOn<PlayerDATA>(world.find("_PlayerDATA"));
    }
    void fell() {
        destroy(unit);
        step();
    }
    void beHit() { hit(1000); }
    void useLastLife() {
        profile->STAGE_NUMBER = 7;
        beHit();
        sendSignal(*controls, "NOT REVIVED");
    }
    void runOutOfTime() {
        clock.TIMER_TOTAL___SEC = 0;
        run(1.5f);
    }

    BossLogic& boss = add<BossLogic>("BOSS");
    COUNTDOWN_TIMER& clock = add<COUNTDOWN_TIMER>("TIMER_CAMERA");
    ObjectRef unit = object("last unit");
    ObjectList coins;
    PlayerDATA* profile = nullptr;
};
}  // namespace

TEST_CASE("A stage ends once, and the first deed decides how") {
    using Fight = LastFight;
    struct Story {
        const char* told;
        std::function<void(Fight&)> first, then;
        bool won;
    };
    const Story stories[] = {
        {"shot at after the boss fell", &Fight::fell, &Fight::beHit, true},
        {"the boss falls while a revive is offered", &Fight::beHit, &Fight::fell, true},
        {"time runs out while the victory is paid", &Fight::fell, &Fight::runOutOfTime, true},
        {"the boss falls after the last life", &Fight::useLastLife, &Fight::fell, false},
        {"the boss falls after the time", &Fight::runOutOfTime, &Fight::fell, false},
        {"shot at after the time", &Fight::runOutOfTime, &Fight::useLastLife, false},
    };
    for (const auto& [told, first, then, won] : stories) {
        CAPTURE(std::string(told));
        Fight fight;
        Preferences& stored = fight.world.preferences();
        for (const int stage : {0, 7}) stored.set(deathMark(stage), 900.f);
        first(fight);
        then(fight);
        fight.run(10);
        CHECK(fight.results.take() == Texts{"FS"});
        CHECK(fight.profile->STAGE_COMPLETE == won);
        // A victory makes up for the deaths before it.
        CHECK(stored.number(deathMark(fight.profile->STAGE_NUMBER)) == (won ? 0 : 900));
    }
}

TEST_CASE("After the last boss the helicopter takes no damage, and the clock stands still") {
    LastFight fight;
    fight.hit(100);
    const int health = fight.controls->PlayerHealth;
    fight.fell();
    const int seconds = fight.clock.TIMER_TOTAL___SEC;
    fight.beHit();
    fight.run(2.5f);
    CHECK(fight.controls->PlayerHealth == health);
    CHECK(fight.clock.TIMER_TOTAL___SEC == seconds);
}

TEST_CASE("Behind the pause menu no pickups are called and no results come") {
    LastFight fight;
    fight.fell();
    for (int i = 0; i < 600 && !isComponentOn(fight.coins.front(), "COME_TO_ME_Component"); i++)
        fight.step();
    fight.world.clock.set(kPauseSpeed);
    fight.run(3);
    CHECK_FALSE(isComponentOn(fight.coins.back(), "COME_TO_ME_Component"));
    CHECK(fight.results.heard == nothing);
    fight.world.clock.set(1);
    fight.run(0.25f);
    CHECK(fight.results.take() == Texts{"FS"});
}

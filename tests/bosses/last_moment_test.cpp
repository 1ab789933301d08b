// Whoever falls first in the last moment of a stage, boss or helicopter: it ends once, and coins,
// results and profile tell the same story.

#include "check.h"
#include "core/CoinFile.h"
#include "core/GlobalVariables.h"
#include "engine/physics.h"
#include "graph/library.h"
#include "pilot/flight.h"
#include "stage_interface/COUNTDOWN_TIMER.h"

namespace {
constexpr float kFrame = 1 / 64.f, kLongest = 400;

class LastMoment : public Flight {
public:
    explicit LastMoment(std::string_view scene) : Flight(scene, Pilot::careful, 1, 8) {
        playUntilTime(1);
        before_ = world.shared<CoinFile>().coins();
    }

    bool decided() { return profile().outcome.word() != OutcomeRecord::open; }
    // The helicopter takes no harm meanwhile, so that hard stages are won as well.
    bool playUnhurtUntil(const std::function<bool()>& until) {
        return playUntil(
            [&] {
                if (controls()->StartCheksDone)
                    controls()->PlayerHealth = controls()->DEFAULT_HEALTH;
                return until();
            },
            kLongest);
    }
    bool playUntilTime(double time) {
        return playUnhurtUntil([&] { return world.clock.realTime() >= time; });
    }
    // A hail of shots that nothing survives, until the results come.
    void checkEndUnderFire() {
        checkEnd([this] { shootHelicopter(); });
    }
    void checkEnd(const std::function<void()>& meanwhile = [] {}) {
        CHECK(playUntil([&] { return meanwhile(), bool(resultsCamera()); }, 120));
        const int paid = profile().EARNED_MONEY;
        CHECK(won() == (profile().outcome.word() == OutcomeRecord::won));
        CHECK(world.shared<CoinFile>().coins() == before_ + paid);
        for (int i = 0; i < 640; i++) world.step(kFrame);
        CHECK(world.shared<CoinFile>().coins() == before_ + paid);
        CHECK(world.log.errors() == nothing);
    }

    void shootHelicopter() {
        if (const ObjectRef helicopter = world.find("Helic")) shoot(helicopter, 13);
    }
    void shootAllEnemies(float reach = 1500) {
        ObjectList near;
        world.eachObject([&](SceneObject& object) {
            if (object.active() && object.layer() == 0 && object.component<Collider>() &&
                distance(object.position(), positionOf(world.find("Helic"))) < reach)
                near.emplace_back(object);
        });
        for (const ObjectRef& enemy : near) shoot(enemy, layer::playerShots);
    }
    // Until the results come; false when they don't.
    bool shootAllTheWay(double pause) {
        double next = 10;  // seconds
        const auto shoot = [&] {
            if (world.clock.time() < next) return bool(resultsCamera());
            next += pause;
            controls()->PlayerHealth = 1000;
            shootAllEnemies(700);
            return false;
        };
        return playUntil(shoot, kLongest);
    }
    void tell(const char* signal, const char* window) {
        sendSignal(*controls(), signal, world.find(window));
    }
    void spendAll() {  // and all free revives
        world.preferences().set("REVIVES", 5);
        world.shared<CoinFile>().save(before_ = 0);
    }
    void runOutOfTime() {
        auto* timer = graphOn<COUNTDOWN_TIMER>(world.find("TIMER_CAMERA"));
        REQUIRE(timer);
        timer->TIMER_TOTAL___SEC = 0;
        sendSignal(*timer, "C");
    }

private:
    int before_ = 0;  // coins

    void shoot(ObjectRef target, int layer) {
        SceneObject& shot = world.create("shot");
        shot.setPosition(target->position());
        shot.setLayer(layer);
        world.add<Collider>(shot).size = {10, 10, 10};
        world.add<Body>(shot);
        world.add<GraphHolder<GlobalVariables>>(shot).ExposedVariables->Damage = 100000;
        world.destroy(shot, 0.1f);
    }
};
}  // namespace

TEST_CASE("Boss and helicopter fall in the same moments, and the stage ends once") {
    int lost = 0;
    for (const std::string scene :
         {"2_1", "6_1", "7_1", "8_1", "9_1", "10_1", "11", "12", "14", "15"}) {
        CAPTURE(scene);
        LastMoment won(scene);
        REQUIRE(won.playUntil([&] { return won.decided(); }, kLongest));
        const double time = won.world.clock.realTime();
        const bool victory = won.profile().outcome.word() == OutcomeRecord::won;
        won.checkEndUnderFire();
        CHECK(won.won() == victory);
        for (const double earlier : {0.03, 1.5}) {
            CAPTURE(earlier);
            LastMoment shotDown(scene);
            REQUIRE(shotDown.playUntilTime(time - earlier));
            shotDown.checkEndUnderFire();
            lost += !shotDown.won();
        }
    }
    CHECK(lost > 0);  // where nobody sells a revive
}

static double timeOfVictory(const std::string& scene) {
    LastMoment flight(scene);
    REQUIRE(flight.playUnhurtUntil([&] { return flight.decided(); }));
    REQUIRE_MESSAGE(flight.profile().outcome.word() == OutcomeRecord::won,
                    "the balance: even unhurt the stage isn't won");
    return flight.world.clock.realTime();
}

TEST_CASE("Time that runs out right before the victory loses the stage, right after it nothing") {
    for (const std::string scene : {"7_1", "15"}) {
        const double victory = timeOfVictory(scene);
        for (const double after : {-0.05, 0.05}) {
            CAPTURE(scene);
            CAPTURE(after);
            LastMoment flight(scene);
            REQUIRE(flight.playUntilTime(victory + after));
            flight.runOutOfTime();
            flight.checkEnd();
            CHECK(flight.won() == (after > 0));
        }
    }
}

TEST_CASE("A boss that falls while a revive is offered is a victory") {
    for (const std::string scene : {"8_1", "12", "14"}) {
        CAPTURE(scene);
        const double victory = timeOfVictory(scene);
        LastMoment flight(scene);
        REQUIRE(flight.playUntilTime(victory - 0.3));
        flight.shootHelicopter();
        REQUIRE(flight.playUntil([&] { return bool(flight.world.find("REVIVE copy")); }, 3));
        REQUIRE(flight.playUntil(
            [&] {
                flight.shootAllEnemies();
                return flight.decided();
            },
            5));
        flight.checkEnd();
        CHECK(flight.won());
    }
}

TEST_CASE("A boss that falls while the player buys coins for a revive is a victory, told later") {
    for (const std::string scene : {"8_1", "11"}) {
        CAPTURE(scene);
        const double victory = timeOfVictory(scene);
        LastMoment flight(scene);
        REQUIRE(flight.playUntilTime(victory - 0.3));
        flight.spendAll();
        flight.shootHelicopter();
        REQUIRE(flight.playUntil([&] { return bool(flight.world.find("REVIVE copy")); }, 3));
        flight.tell("BUY", "REVIVE copy");
        REQUIRE(flight.playUntil([&] { return bool(flight.world.find("IAPShop")); }, 3));
        const auto shootOn = [&] {
            flight.shootAllEnemies();
            return false;
        };
        flight.playUntil(shootOn, 60);  // the game all but stands still
        REQUIRE(flight.decided());
        flight.tell("CLOSE", "IAPShop");
        flight.checkEnd();
        CHECK(flight.won());
    }
}

// Phases wait for each other: none may wait for something that was gone before its time.
TEST_CASE("Who shoots down whatever is in reach, again and again, wins every stage") {
    for (const std::string& scene : stageScenes())
        for (const double pause : {0.25, 3.0}) {
            CAPTURE(scene);
            CAPTURE(pause);
            LastMoment flight(scene);
            CHECK(flight.shootAllTheWay(pause));
            CHECK(flight.won());
        }
}

TEST_CASE("Where a head start is sold, no stage runs on without its boss") {
    int sold = 0;
    for (const std::string& scene : stageScenes()) {
        CAPTURE(scene);
        LastMoment flight(scene);
        if (!flight.world.find("BUY_DISTANCE")) continue;
        sold++;
        sendSignal(*flight.controls(), "BOOST_DIST");
        CHECK_MESSAGE(flight.shootAllTheWay(0.25),
                      "does the boss stand behind z 5000, where the head start ends?");
        CHECK(flight.won());
    }
    CHECK(sold > 5);
}

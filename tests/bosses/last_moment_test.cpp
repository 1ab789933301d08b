// Whoever falls first in the last moment of a stage, boss or helicopter: it ends once, and coins,
// results and profile tell the same story.
#include <doctest/doctest.h>

#include "core/CoinFile.h"
#include "core/GlobalVariables.h"
#include "engine/physics.h"
#include "pilot/flight.h"

namespace {
constexpr float kFrame = 1 / 64.f, kLongest = 400;

class LastMoment : public Flight {
public:
    explicit LastMoment(std::string_view scene) : Flight(scene, Pilot::careful, 1, 8) {
        playUntilTime(1);
        before_ = world.shared<CoinFile>().coins();
    }

    bool decided() { return profile().outcome.word() != OutcomeRecord::open; }
    bool playUntilTime(double time) {
        return playUntil([&] { return world.clock.realTime() >= time; }, kLongest);
    }
    // A hail of shots that nothing survives, until the results come.
    void checkEndUnderFire() {
        CHECK(playUntil([this] { return shoot(), bool(resultsCamera()); }, 120));
        const int paid = profile().EARNED_MONEY;
        CHECK(won() == (profile().outcome.word() == OutcomeRecord::won));
        CHECK(world.shared<CoinFile>().coins() == before_ + paid);
        for (int i = 0; i < 640; i++) world.step(kFrame);
        CHECK(world.shared<CoinFile>().coins() == before_ + paid);
        for (const std::string& error : world.log.errors()) FAIL_CHECK(error);
    }

private:
    int before_ = 0;  // coins

    void shoot() {
        const ObjectRef helicopter = world.find("Helic");
        if (!helicopter) return;
        SceneObject& shot = world.create("shot");
        shot.setPosition(helicopter->position());
        shot.setLayer(13);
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

#include "services/Indexer.h"

#include "check.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "services/ABM.h"
#include "services/CheckInternet.h"
#include "services/DUreManagerStat.h"

namespace {

constexpr int64_t kSecond = 10000000;

struct Phone {
    World world;
    Indexer& sessions = world.shared<Indexer>();
    int64_t now = 638712345600000000;

    Phone() { world.log.keepLines(); }
    void start() {
        world.clock.setTicks(now);
        world.addComponent(world.create("COUNTER"), *ComponentType::find("Indexer"));
        world.step(0);
    }
    void play(int seconds) {
        while (seconds-- > 0) {
            world.clock.setTicks(now += kSecond);
            for (int part = 0; part < 4; part++) world.step(0.25f);
        }
    }
    void pause() { world.pause(true); }
    void resumeAfter(int seconds) {
        world.clock.setTicks(now += seconds * kSecond);
        world.pause(false);
    }
};

}  // namespace

TEST_CASE("The number of sessions stays at its limit") {
    Phone phone;
    phone.sessions.setAppSession(INT32_MAX);
    CHECK(phone.sessions.increaseAppSession() == INT32_MAX);
}

TEST_CASE("More than a quarter of an hour away begins a new session") {
    Phone phone;
    int raised = 0;
    phone.sessions.onfromTrei.join([&] { raised++; });
    phone.start();
    phone.world.shared<DUreManagerStat>().game_count = 5;
    phone.pause();
    phone.resumeAfter(900);
    CHECK(phone.sessions.getAppSession() == 0);
    CHECK(phone.world.shared<DUreManagerStat>().game_count == 5);
    phone.pause();
    phone.resumeAfter(901);
    CHECK(phone.sessions.getAppSession() == 1);
    CHECK(phone.world.shared<DUreManagerStat>().game_count == 0);
    CHECK(raised == 1);
}

TEST_CASE("Time played adds up at every pause and at the end") {
    Phone phone;
    phone.start();
    phone.play(60);
    phone.pause();
    CHECK(phone.sessions.getFunTime() == 60);
    phone.resumeAfter(20);
    phone.pause();
    CHECK(phone.sessions.getFunTime() == 60);
    phone.resumeAfter(20);
    phone.play(30);
    phone.world.quit();
    CHECK(phone.sessions.getFunTime() == 90);
    CHECK(phone.world.preferences().integer("ssstmr") == 60);  // up to the last pause
}

TEST_CASE("Ten hours of play are an achievement, noticed at the next start") {
    for (const auto& [seconds, reached] :
         {std::pair{35819, false}, {35820, true}, {INT32_MAX, true}}) {
        Phone phone;
        phone.sessions.setFunTime(seconds, 0);
        phone.start();
        CHECK(phone.world.shared<ABM>().isAch(ABM::FAN) == reached);
        CHECK(ABM(phone.world).isAch(ABM::FAN) == reached);  // read from the file
    }
}

TEST_CASE("A network that was seen once counts as there") {
    World world;
    auto& internet = world.shared<CheckInternet>();
    world.device().networkReachable = false;
    CHECK_FALSE(internet.getInternetConnect());
    world.device().networkReachable = true;
    CHECK(internet.getInternetConnect());
    world.device().networkReachable = false;
    CHECK(internet.getInternetConnect());
}

TEST_CASE("Devices with little memory draw a smaller picture") {
    for (const auto& [megabytes, width] : {std::pair{1249, 480}, {1250, 1080}}) {
        World world;
        world.device().memoryMegabytes = megabytes;
        world.addComponent(world.create("COUNTER"), *ComponentType::find("CheckInternet"));
        world.step(0);
        CHECK(world.device().width == width);
    }
}

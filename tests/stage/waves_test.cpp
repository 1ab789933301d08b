// Enemies that come in waves, each from its template.
#include <algorithm>

#include "../units/battlefield.h"
#include "stage/SPAWN_WAVES_CONTROLLER.h"
#include "stage/UNIT_SPAWN_WAVES.h"

namespace {

struct WaveStage : Battlefield {
    UNIT_SPAWN_WAVES& waves = add<UNIT_SPAWN_WAVES>("SPAWNER", {0, 0, 500});

    void ask() { sendSignal(waves, "S"); }
    ObjectList present() { return childrenOf(waves.own()); }
    std::string names() {
        std::string all;
        for (const ObjectRef& wave : present()) all += nameOf(wave) + ";";
        return all;
    }
    void wipeOut() {
        for (const ObjectRef& wave : present())
            for (const ObjectRef& unit : childrenOf(wave)) destroy(unit);
    }
};

}  // namespace

TEST_CASE("A spawner brings its waves one after the other, each when the one before is gone") {
    for (const bool cycle : {false, true}) {
        CAPTURE(cycle);
        WaveStage stage;
        stage.waves.WAVES_LIST = {"Wave_JETS", "Wave_CARS"};
        stage.waves.CYCLE = cycle;
        stage.run(2);
        CHECK(stage.names() == "");
        stage.ask();
        CHECK(stage.names() == "Wave_JETS;");
        for (int i = 0; i < 5; i++) {
            stage.ask();
            stage.run(0.2f);
        }
        CHECK(stage.names() == "Wave_JETS;");
        stage.wipeOut();
        stage.run(4);
        CHECK(stage.names() == "Wave_CARS;");
        stage.wipeOut();
        stage.run(4);
        CHECK(stage.names() == (cycle ? "Wave_JETS;" : ""));
        stage.ask();
        CHECK(stage.names() == (cycle ? "Wave_JETS;" : ""));
        CHECK(stage.world.log.errors() == nothing);
    }
}

TEST_CASE("A wave that doesn't exist is tried again each second, not for ever at once") {
    WaveStage stage;
    stage.waves.WAVES_LIST = {"Wave_OF_NOTHING"};
    stage.ask();  // before the start of the graph, too
    stage.run(0.5f);
    stage.ask();
    const size_t errors = stage.world.log.errors().size();
    CHECK(errors <= 2);
    stage.run(2.5f);
    CHECK(stage.world.log.errors().size() > errors);
    CHECK(stage.world.log.errors().size() <= errors + 4);
}

TEST_CASE("The units of every wave come to the player and fight; with the last the wave goes") {
    struct Case {
        const char* wave;
        int units;
        const char* shot;  // the wave fires it by itself
    };
    for (const auto& [name, units, shot] :
         {Case{"Wave_01", 2, "Rocket01_X1 copy"},
          Case{"SPAWN_WAVES/Wave_JETS", 3, "Rocket01_X1 copy"},
          Case{"SPAWN_WAVES/Wave_CARS", 2, "Bullet01_X1RED copy"},
          Case{"SPAWN_WAVES/Wave_HELIS", 2, "Rocket01_X1 copy"},
          Case{"SPAWN_WAVES/Wave_H03", 1, "Bullet01_X1RED copy"}}) {
        CAPTURE(name);
        Battlefield field;
        const ObjectRef wave = field.spawn(name, {0, 0, 600});
        const ObjectList members = childrenOf(wave);
        REQUIRE(static_cast<int>(members.size()) == units);
        int shots = 0;
        for (int i = 0; i < 50; i++) {
            field.run(0.2f);
            shots = std::max(shots, field.count(shot));
        }
        CHECK(field.profile.UNITS_TOTAL == units);
        CHECK(shots > 0);
        if (wave) {
            for (const ObjectRef& unit : members) destroy(unit);
            field.run(2.5f);
        }
        CHECK_FALSE(wave);
        CHECK(field.world.log.errors() == nothing);
    }
}

TEST_CASE("A wave also waits for what left it, then for its delay") {
    TestStage stage;
    const ObjectRef inside = stage.object("unit"), outside = stage.object("other");
    auto& wave = stage.add<SPAWN_WAVES_CONTROLLER>("wave");
    const ObjectRef root = wave.own();
    setParent(inside, root);
    wave.SpecialCheck = {outside};
    wave.wave_delay = 2;
    stage.run(3);
    destroy(inside);
    stage.run(3);
    REQUIRE(root);
    CHECK(wave.SpecialCheck.size() == 1);
    destroy(outside);
    stage.run(2);
    REQUIRE(root);
    CHECK(wave.SpecialCheck == nothing);
    stage.run(1.2f);
    CHECK_FALSE(root);
}

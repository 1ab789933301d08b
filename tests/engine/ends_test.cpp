// What objects may still do while they, others or their whole scene go.
#include "stage.h"

namespace {
// Does something at each end of its life.
struct Farewell final : LogicGraph {
    Action off, gone;
    Farewell() {
        onGraphState(
            {},
            [this] {
                if (off) off();
            },
            [this] {
                if (gone) gone();
            });
    }
};
const GraphType<Farewell> type{"test farewell"};

struct Mourner final : LogicGraph {
    WatchedObject friend_{*this};
    Action friendGone;
    int deaths = 0;
    Mourner() {
        onObjectState(friend_, {}, {}, [this] {
            deaths++;
            if (friendGone) friendGone();
        });
    }
};
const GraphType<Mourner> mournerType{"test mourner"};

struct WoodStage : TestStage {
    WoodStage() : TestStage({.assets = assetsFolder() + "/../tests/graph/assets"}) {}
    void enterWood() {
        REQUIRE(world.loadScene("WOOD"));
        step();
    }
};
}  // namespace

TEST_CASE("What the old scene makes while it goes does not reach the new one") {
    WoodStage stage;
    World& world = stage.world;
    for (const char* name : {"first", "second"}) {
        auto& graph = stage.add<Farewell>(name);
        graph.off = graph.gone = [&] {
            stage.add<Farewell>("wreck").gone = [&] { world.create("smoke"); };
        };
    }
    stage.step();
    stage.enterWood();
    int count = 0;
    world.eachObject([&](SceneObject&) { count++; });
    CHECK(count == 2);
    CHECK(world.find("tree"));
}

TEST_CASE("A kept object that the old scene destroys as it goes is gone a frame later") {
    WoodStage stage;
    const ObjectRef kept = stage.object("kept");
    keepAcrossScenes(kept);
    stage.add<Farewell>("old").off = [&] { destroy(kept); };
    stage.step();
    stage.enterWood();
    stage.step();
    CHECK_FALSE(kept);
}

TEST_CASE("An object's end is told to those who watch it, whatever they do with its parts") {
    TestStage stage;
    const ObjectRef ship = stage.object("ship"), flag = stage.object("flag", {}, ship),
                    mast = stage.object("mast", {}, ship), bystander = stage.object("bystander");
    auto& crew = stage.add<Mourner>("crew");
    crew.friend_ = flag;
    crew.friendGone = [&] { setParent(flag, {}); };
    auto& captain = stage.add<Mourner>("captain");
    captain.friend_ = mast;
    auto& stranger = stage.add<Mourner>("stranger");
    stranger.friend_ = bystander;
    stage.step();
    destroy(ship);
    stage.step();
    CHECK(crew.deaths == 1);
    CHECK(captain.deaths == 1);
    CHECK(stranger.deaths == 0);
    CHECK(bystander);
    CHECK_FALSE(mast);
}

TEST_CASE("What is hung on an object in its last call goes with it") {
    TestStage stage;
    const ObjectRef ship = stage.object("ship");
    ObjectRef late;
    stage.add<Farewell>(ship).gone = [&] { late = stage.object("late", {}, ship); };
    stage.step();
    destroy(ship);
    stage.step();
    CHECK_FALSE(ship);
    CHECK_FALSE(late);
}

// The small graphs that switch others on, or off.
#include "engine/camera.h"
#include "engine/visuals/model.h"
#include "stage.h"
#include "stage/ACTIVATE.h"
#include "stage/ComponentsActivator.h"
#include "stage/DEFAULT_FOLOWER.h"
#include "stage/GlobalFXManager.h"
#include "stage/PLANE_FOLOWER.h"
#include "stage/SpawnSystem.h"
#include "stage/activate_me.h"

namespace {

// Hears the events that are sent up to its object.
class Commander final : public LogicGraph {
public:
    Commander() {
        onCustomEvent([this](const Event& event) {
            if (event.text == "spawn") counts.push_back(event.number);
        });
    }
    std::vector<int> counts;
};
const GraphType<Commander> commanderType{"Commander"};

template <class Graph>
ObjectRef zoneWith(TestStage& stage, ObjectRef parent = {}) {
    const ObjectRef zone = stage.box("zone", 17, {0, 0, 100}, {50, 50, 50});
    zone->component<Collider>()->trigger = true;
    setParent(zone, parent);
    stage.add<Graph>(zone);
    return zone;
}

}  // namespace

TEST_CASE("A laser wakes when it is first seen, once") {
    TestStage stage;
    const ObjectRef laser = stage.spawn("UNITS/PLACED LASER", {0, 0, 3000});
    const ObjectRef camera = stage.object("GameCamera", {0, 0, 9000});
    stage.world.add<Camera>(*camera);
    const auto isOn = [&] { return isComponentOn(laser, "LASER_Component"); };
    stage.run(0.5f);
    REQUIRE_FALSE(isOn());
    setPosition(camera, {0, 0, 2800});
    stage.run(0.1f);
    CHECK(isOn());
    CHECK_FALSE(isComponentOn(laser, "ACTIVATE_Component"));
}

TEST_CASE("One switch turns on every listed component of every listed object, and goes") {
    TestStage stage;
    const ObjectRef a = stage.object("a"), b = stage.object("b"), unit = stage.object("unit");
    for (const ObjectRef& part : {a, b}) {
        stage.world.add<GraphHolder<DEFAULT_FOLOWER>>(*part, false);
        stage.world.add<Collider>(*part, false);
    }
    auto& holder = stage.world.add<GraphHolder<activate_me>>(*unit, false);
    holder.ExposedVariables->activateObj = {a, {}, b};
    holder.ExposedVariables->components = {"DEFAULT_FOLOWER_Component", "Collider", "no such"};
    stage.run(0.5f);
    CHECK_FALSE(isComponentOn(a, "DEFAULT_FOLOWER_Component"));

    switchComponent(unit, "activate_me_Component", true);
    for (const ObjectRef& part : {a, b}) {
        CHECK(isComponentOn(part, "DEFAULT_FOLOWER_Component"));
        CHECK(isComponentOn(part, "collider"));
    }
    stage.step();
    CHECK_FALSE(unit->component("activate_me_Component"));
}

TEST_CASE("A zone below a unit wakes it at the first touch and goes") {
    TestStage stage;
    const ObjectRef unit = stage.object("unit");
    const ObjectRef zone = zoneWith<ComponentsActivator>(stage, unit);
    stage.run(0.5f);
    REQUIRE(zone);
    stage.putInside(zone);
    stage.run(0.1f);
    CHECK_FALSE(zone);
    CHECK(unit);
}

TEST_CASE("A commander is called up with one to five units, once it is there") {
    struct Case {
        int wanted, come;
    };
    for (const auto& [wanted, come] : {Case{0, 1}, Case{3, 3}, Case{9, 5}, Case{-2, 1}}) {
        CAPTURE(wanted);
        TestStage stage;
        const ObjectRef rest = stage.object("_RestPoint");
        const ObjectRef zone = zoneWith<SpawnSystem>(stage);
        graphOn<SpawnSystem>(zone)->units_count = wanted;
        stage.run(0.1f);
        const ObjectRef early = stage.putInside(zone);
        stage.run(0.1f);
        CHECK(zone->component("SpawnSystem_Component"));
        destroy(early);

        auto& commander = stage.add<Commander>(stage.object("unitComander", {}, rest));
        stage.object("sender", {}, commander.own())->setTag("unitComander");
        stage.run(0.1f);
        stage.putInside(zone);
        stage.run(0.1f);
        CHECK(commander.counts == std::vector{come});
        CHECK_FALSE(zone->component("SpawnSystem_Component"));
    }
}

TEST_CASE("Mounts and pickups are hidden where an object has all three kinds") {
    for (const bool complete : {true, false}) {
        CAPTURE(complete);
        TestStage stage;
        const ObjectRef unit = stage.object("unit");
        ObjectList parts;
        for (const char* tag : {"bonus", "M_SLOT", "G_SLOT", "G_SLOT"}) {
            if (!complete && std::string_view(tag) == "M_SLOT") continue;
            parts.push_back(stage.object("part", {}, unit));
            parts.back()->setTag(tag);
        }
        const ObjectRef hull = stage.object("hull", {}, unit);
        stage.add<GlobalFXManager>(unit);
        stage.run(0.1f);
        for (const ObjectRef& part : parts) CHECK(part->active() != complete);
        CHECK(hull->active());
    }
}

TEST_CASE("The carrier flies up to the moving point, then keeps the distance that is wanted") {
    TestStage stage;
    const ObjectRef carrier = stage.add<DEFAULT_FOLOWER>("DEFAULT FOLOWER", {5, 5, 0}).own();
    const ObjectRef point = stage.object("FOLOW POS 1", {0, -150, 300});
    auto& follower = stage.add<PLANE_FOLOWER>("BIG CAR");
    follower.CHECKED_OFFSET = -100;
    stage.run(2);
    CHECK_FALSE(follower.BLOCK_UPDATE);
    CHECK(follower.OFFSET_Z == doctest::Approx(positionOf(carrier).z - 300));
    stage.run(3);
    REQUIRE(follower.BLOCK_UPDATE);
    CHECK_FALSE(isComponentOn(carrier, "DEFAULT_FOLOWER_Component"));

    follower.CHECKED_OFFSET = 50;
    setPosition(point, {0, -150, 1000});
    stage.run(1);
    CHECK(positionOf(carrier).x == 0);
    CHECK(positionOf(carrier).z == doctest::Approx(1050 - 150 * 0.55f).epsilon(0.005));
    stage.run(12);
    CHECK(positionOf(carrier).z == doctest::Approx(1050).epsilon(0.001));
}

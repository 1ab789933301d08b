#include "graph/Held.h"

#include "stage.h"

namespace {
struct Road final : LogicGraph {
    Held<float> speed = 65;
    Held<bool> closed = false;
    static void expose(Exposed<Road>& values) { values.all<&Road::speed, &Road::closed>(); }
};
const GraphType<Road> road{"road"};

struct Mud final : LogicGraph {
    Hold<float> slow{*this};
    Hold<bool> block{*this};
};
const GraphType<Mud> mud{"mud"};
}  // namespace

TEST_CASE("Several hold a value; the strictest counts, and each gives back only what is its own") {
    TestStage stage;
    Road& road = stage.add<Road>("road");
    Mud &deep = stage.add<Mud>("deep"), &shallow = stage.add<Mud>("shallow");
    const auto speed = [&] { return read(road.own(), &Road::speed); };
    stage.step();
    deep.slow.begin(road.own(), &Road::speed, 5);
    shallow.slow.begin(road.own(), &Road::speed, 20);
    deep.block.begin(road.own(), &Road::closed, true);
    shallow.block.begin(road.own(), &Road::closed, true);
    CHECK(speed() == 5);
    stage.value<float>(road.own(), "speed") = 30;  // set meanwhile: it counts afterwards
    CHECK(speed() == 5);
    CHECK(readBase(road.own(), &Road::speed) == 30);

    SUBCASE("a hold ends") {
        deep.slow.end();
        deep.block.end();
    }
    SUBCASE("its graph is switched off, and on again") {
        switchOff(deep.own());
        CHECK(speed() == 20);
        switchOn(deep.own());
        CHECK(speed() == 5);
        switchComponent(deep.own(), "mud_Component", false);
    }
    SUBCASE("its graph is destroyed") {
        destroy(deep.own());
        stage.step();
    }
    CHECK(speed() == 20);
    CHECK(road.closed);
    road.speed = 0;
    CHECK(speed() == 0);  // what stands still isn't set moving
    road.speed = 65;
    shallow.slow.end();
    shallow.block.end();
    CHECK(speed() == 65);
    CHECK_FALSE(road.closed);

    shallow.slow.begin(road.speed, 1);
    destroy(road.own());  // before whoever holds it
    stage.step();
    shallow.slow.end();
}

#include "engine/path_mover.h"

#include "stage.h"

TEST_CASE(
    "The path mover carries its object along the points, stops at the last and can run back") {
    TestStage stage;
    const ObjectRef car = stage.object("car"), path = stage.object("path");
    stage.object("P1", {0, 0, 10}, path);
    stage.object("P2", {20, 0, 10}, path);
    auto& mover = stage.world.add<PathMover>(*car);
    mover.path = path;
    mover.speed = 16;
    stage.run(1);
    CHECK(car->position() == Vec3{});  // it waits for its start
    mover.startMove();
    stage.run(1);
    CHECK(distance(car->position(), {6, 0, 10}) < 0.01f);
    CHECK(anglesOf(car).y == doctest::Approx(90));
    stage.run(2);
    CHECK(distance(car->position(), {20, 0, 10}) < 0.01f);
    mover.speed = -16;
    stage.run(1);
    CHECK(distance(car->position(), {4, 0, 10}) < 0.3f);
}

TEST_CASE("A round path of which a single point is left ends there") {
    TestStage stage;
    const ObjectRef car = stage.object("car"), path = stage.object("path");
    stage.object("P1", {0, 0, 10}, path);
    auto& mover = stage.world.add<PathMover>(*car);
    mover.path = path;
    mover.speed = 16;
    mover.loop = true;
    mover.startMove();
    stage.run(1);
    CHECK(distance(car->position(), {0, 0, 10}) < 0.01f);
}

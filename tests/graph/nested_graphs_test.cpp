#include "graph/nested_graphs.h"

#include "engine/camera.h"
#include "graph/toy.h"

TEST_CASE("A value snaps to the nearest multiple; what follows still sees the old value") {
    ToyStage stage;
    RoundToMultipleNode snap;
    struct Case {
        float step, value, snapped;
    };
    for (const auto [step, value, snapped] : {Case{5, 12, 10},
                                              {5, 13, 15},
                                              {5, 12.5f, 10},
                                              {5, 17.5f, 20},
                                              {5, -12, -10},
                                              {-5, 12, 10}}) {
        CAPTURE(value);
        float target = value, seen = 0;
        snap.In(stage.toy, step, target, [&] { seen = target; });
        CHECK(target == snapped);
        CHECK(seen == value);
    }
    CHECK(stage.world.log.errors() == nothing);
    float target = 7;
    snap.In(stage.toy, 0, target);
    CHECK(target == 0);
    CHECK(stage.world.log.errors().size() == 1);
}

TEST_CASE("A finger drags a strip between its borders") {
    ToyStage stage;
    // A camera whose pixels are world units: 1080 x 1920, seen from above the surface.
    const ObjectRef eye = stage.object("eye", {540, 960, -10});
    auto& camera = stage.world.add<Camera>(*eye);
    camera.height = 1920;
    stage.box("surface", 8, {500, 500, 0}, {1000, 1000, 1});
    const ObjectRef strip = stage.object("strip", {10, 1, 2});
    DragScrollXNode scroll;
    DragScrollXNode::Strip how{.object = strip,
                               .camera = &camera,
                               .layers = maskOf(8),
                               .left = 0,
                               .right = 100,
                               .factors = {2, 3}};
    DragScrollXNode::Drag drag;
    const auto touchAt = [&](Vec2 pixel) {
        stage.moveTo(pixel);
        stage.step();
        scroll.In(stage.toy, how, drag, stage.tell("drags"), stage.tell("misses"));
    };

    touchAt({100, 1500});
    CHECK(stage.take() == "misses ");
    CHECK(drag.x == 0);

    drag.start = {100, 0, 0};
    touchAt({105, 300});
    CHECK(stage.take() == "drags ");
    CHECK(drag.x == doctest::Approx(40));
    CHECK(drag.place == Vec3{10, 1, 2});
    CHECK(drag.start.x == doctest::Approx(105));
    CHECK(positionOf(strip).x == 10);

    touchAt({105, 300});  // it did not move
    CHECK(drag.x == doctest::Approx(10));
    touchAt({305, 300});
    CHECK(drag.x == 100);
    touchAt({5, 300});
    CHECK(drag.x == 0);

    const Vec3 start = drag.start;
    touchAt({100, 1500});  // off the surface: the last results stay
    CHECK(drag.start == start);
    CHECK(drag.hit == Vec3{});
    CHECK(drag.place == Vec3{10, 1, 2});
}

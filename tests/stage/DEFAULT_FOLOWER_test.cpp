#include "stage/DEFAULT_FOLOWER.h"

#include "stage.h"

TEST_CASE("The stage gets up to speed, follows every change softly and keeps its speed when held") {
    TestStage stage;
    auto& carrier = stage.add<DEFAULT_FOLOWER>("DEFAULT FOLOWER");
    stage.step();
    CHECK(carrier.ScrollSpeed == 0);
    stage.run(5);
    CHECK(carrier.ScrollSpeed == 65);

    const float before = positionOf(carrier.own()).z;
    stage.run(1);
    CHECK(positionOf(carrier.own()).z - before == doctest::Approx(65).epsilon(0.01));

    switchComponent(carrier.own(), "DEFAULT_FOLOWER_Component", false);
    stage.run(1);
    const float held = positionOf(carrier.own()).z;
    switchComponent(carrier.own(), "DEFAULT_FOLOWER_Component", true);
    stage.run(1);
    CHECK(positionOf(carrier.own()).z - held == doctest::Approx(65).epsilon(0.03));

    carrier.ScrollSpeed = 0;
    stage.run(3);
    const float slow = positionOf(carrier.own()).z;
    stage.run(1);
    CHECK(positionOf(carrier.own()).z - slow < 0.1f);
}

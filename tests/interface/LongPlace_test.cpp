#include "stage.h"

TEST_CASE("weapon cards grow with the length of the phone, and turn back with it") {
    TestStage stage;
    const auto heightIn = [&](ObjectRef card, int width, int height) {
        stage.setScreen(width, height);
        stage.run(0.1f);
        return childNamed(card, "CARD")->localScale().y;
    };
    stage.setScreen(540, 960);
    const ObjectRef card = stage.spawn("BUTTON_CONTENT");
    const ObjectRef buy = childNamed(card, "BUY");
    REQUIRE(buy);
    const float usual = heightIn(card, 540, 960), place = localPositionOf(buy).y;
    const float longest = heightIn(card, 540, 1200);
    CHECK(longest > usual * 1.1f);
    CHECK(localPositionOf(buy).y < place);
    CHECK(heightIn(card, 540, 1080) == doctest::Approx((usual + longest) / 2));
    CHECK(heightIn(card, 540, 1400) == doctest::Approx(longest));
    CHECK(heightIn(card, 1200, 540) == doctest::Approx(usual));
    CHECK(localPositionOf(buy).y == doctest::Approx(place));
}

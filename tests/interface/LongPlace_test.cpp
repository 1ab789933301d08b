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

TEST_CASE("what has a place in long and in wide windows finds both, however the window changes") {
    struct Window {
        int width, height;
    };
    struct Turn {
        Window to;
        Vec3 place;
    };
    const Window usual{540, 960}, longest{540, 1200}, wide{1280, 720};
    TestStage stage;
    const auto rowIn = [&](ObjectRef row, Window window) {
        stage.setScreen(window.width, window.height);
        stage.run(0.1f);
        return localPositionOf(row);
    };
    const auto opened = [&](Window window) {
        stage.setScreen(window.width, window.height);
        return childNamed(stage.spawn("MENU/BOOSTS"), "SATELLITE");
    };
    const ObjectRef row = opened(usual);
    REQUIRE(row);
    const Vec3 inUsual = rowIn(row, usual), inLong = rowIn(row, longest), inWide = rowIn(row, wide);
    REQUIRE(inLong.y < inUsual.y);
    REQUIRE(inWide.x > inUsual.x);
    for (const ObjectRef& each : {row, opened(longest), opened(wide)})
        for (const Turn& turn : {Turn{longest, inLong},
                                 {wide, inWide},
                                 {usual, inUsual},
                                 {wide, inWide},
                                 {longest, inLong},
                                 {usual, inUsual}}) {
            CAPTURE(turn.to.width);
            CAPTURE(turn.to.height);
            const Vec3 now = rowIn(each, turn.to);
            CHECK(now.x == doctest::Approx(turn.place.x));
            CHECK(now.y == doctest::Approx(turn.place.y));
        }
}

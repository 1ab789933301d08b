#include "core/CoinFile.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "stage.h"

TEST_CASE("A price is red as long as the player has too few coins") {
    TestStage stage;
    const ObjectRef card = stage.spawn("BUTTON_CONTENT");
    const ObjectRef price = childTagged(card, "price", Depth::withDescendants);
    REQUIRE(price);
    write(price, &Label::text, "@500");
    const auto greenOf = [&](int coins) {
        stage.world.shared<CoinFile>().save(coins);
        stage.step();
        return read(price, &Label::colour).g;
    };
    CHECK(greenOf(500) == 1);
    CHECK(greenOf(499) < 0.7f);
    CHECK(greenOf(1000) == 1);
}

TEST_CASE("Of the boosts before a flight those that can't be paid stand back") {
    TestStage stage;
    const ObjectRef button = stage.spawn("STAGE/BUY BUTTON");
    stage.value<int>(button, "PRICE") = 500;
    const auto opacityWith = [&](int coins) {
        stage.world.shared<CoinFile>().save(coins);
        stage.step();
        return read(button, &PanelGroup::alpha);
    };
    CHECK(opacityWith(500) == 1);
    CHECK(opacityWith(499) < 0.7f);
    CHECK(opacityWith(1000) == 1);
}

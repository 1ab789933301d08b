#include "core/CoinFile.h"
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

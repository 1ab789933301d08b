#include "core/Purse.h"

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "stage.h"

namespace {

struct Buyer final : LogicGraph {
    Purse purse{*this};
};
const GraphType<Buyer> type{"PurseBuyer"};

}  // namespace

TEST_CASE("Coins are spent as long as they last, and pile up to the largest number") {
    constexpr int kMost = 2147483647;
    TestStage stage;
    auto& profile = stage.add<PlayerDATA>("_PlayerDATA");
    Purse& purse = stage.add<Buyer>("shop").purse;
    const auto& file = stage.world.shared<CoinFile>();
    stage.step();

    purse.earn(500);
    CHECK_FALSE(purse.buy(501));
    CHECK(file.coins() == 500);
    CHECK(purse.buy(500));
    CHECK(file.coins() == 0);
    CHECK(profile.PlayerMoney == 0);

    purse.earn(kMost - 10);
    purse.earn(100);
    CHECK(file.coins() == kMost);
    CHECK(profile.PlayerMoney == kMost);
}

TEST_CASE("Without a profile nothing is sold and nothing earned") {
    TestStage stage;
    Purse& purse = stage.add<Buyer>("shop").purse;
    stage.world.shared<CoinFile>().save(500);
    stage.step();
    purse.earn(100);
    CHECK_FALSE(purse.buy(10));
    CHECK_FALSE(purse.buy(0));
    CHECK(stage.world.shared<CoinFile>().coins() == 500);
}

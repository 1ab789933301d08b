#include "interface/UpdateCoins.h"

#include "core/CoinFile.h"
#include "engine/visuals/widgets.h"
#include "stage.h"

namespace {
struct CoinStage : TestStage {
    explicit CoinStage(float countTime = 0) {
        world.add<Label>(*label);
        auto& coins = world.add<UpdateCoins>(*label);
        coins.label = label;
        file.save(1000);
        coins.countTime = countTime;
    }
    CoinFile& file = world.shared<CoinFile>();
    ObjectRef label = object("coins");
    std::string shown() { return read(label, &Label::text); }
};
}  // namespace

TEST_CASE("A label shows each new balance; what counts over to it has arrived when that ends") {
    CoinStage stage;
    CHECK(stage.shown() == "@1000");
    stage.file.addBought(500);
    CHECK(stage.shown() == "@1500");
    {
        CoinsToCome reward;
        reward.begin(stage.label, 300);
        stage.file.save(1800);
        CHECK(stage.shown() == "@1500");
        reward.leave(100);
        CHECK(stage.shown() == "@1700");
        stage.file.save(50);  // spent meanwhile
        CHECK(stage.shown() == "@0");
    }  // cut off
    CHECK(stage.shown() == "@50");

    stage.label->setActive(false);
    stage.file.save(70);
    stage.label->setActive(true);
    CHECK(stage.shown() == "@70");
}

TEST_CASE("The first picture of a scene shows the coins") {
    TestStage stage;
    stage.world.shared<CoinFile>().save(70);
    const ObjectRef panel = stage.spawn("GUI/MissionStatistic");
    CHECK(read(childNamed(panel, "MONEY_TOTAL", Depth::withDescendants), &Label::text) == "@70");
}

TEST_CASE("A label that counts up ends at the balance, also when it changes on the way") {
    CoinStage stage(0.5f);
    stage.file.save(2000);
    stage.run(0.25f);
    const int half = toInt(stage.shown().substr(1));
    CHECK(half > 1300);
    CHECK(half < 1700);
    stage.file.save(3000);
    stage.run(0.25f);
    CHECK(toInt(stage.shown().substr(1)) < 3000);
    stage.run(0.5f);
    CHECK(stage.shown() == "@3000");
    stage.file.save(100);
    CHECK(stage.shown() == "@100");
}

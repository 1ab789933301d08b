#include "interface/UpdateCoins.h"

#include "core/CoinFile.h"
#include "core/ShownCoins.h"
#include "engine/visuals/widgets.h"
#include "stage.h"

TEST_CASE("Labels show each new balance; what counts over to it arrives at the latest at the end") {
    TestStage stage;
    auto& file = stage.world.shared<CoinFile>();
    file.save(1000);
    const ObjectRef label = stage.object("coins");
    stage.world.add<Label>(*label);
    stage.world.add<UpdateCoins>(*label).label = label;
    const auto shown = [&] { return read(label, &Label::text); };
    stage.step();
    CHECK(shown() == "@1000");
    file.addBought(500);
    CHECK(shown() == "@1500");
    {
        CoinsToCome reward;
        reward.begin(stage.world, 300);
        file.save(1800);
        CHECK(shown() == "@1500");
        reward.leave(100);
        CHECK(shown() == "@1700");
        file.save(50);  // spent meanwhile
        CHECK(shown() == "@0");
    }  // cut off
    CHECK(shown() == "@50");

    label->setActive(false);
    file.save(70);
    label->setActive(true);
    CHECK(shown() == "@70");
}

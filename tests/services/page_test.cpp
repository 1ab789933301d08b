// The program that docs/services.md shows.
#define main pageProgram
#include "services.cpp"
#undef main

#include "services/SKConst.h"
#include "stage.h"
#include "support/temporary_folder.h"

TEST_CASE("The shop of the page names its prices and sells, the same pack twice as well") {
    TestStage stage;
    GenerousShop shop;
    shop.open(stage.world);
    auto& store = stage.world.shared<SKEventListener>();
    store.initParams();
    CHECK(store.list_iap_apple_names.size() == SKEventListener::kMostPacks);
    for (int time = 1; time <= 2; time++) {
        store.buyProduct(SKConst::COINS_5000, 1);
        CHECK(store.buy_param == 1);
        CHECK(stage.world.shared<SKConst>().loadMoneyCript() == 5000 * time);
        stage.step();
    }
}

TEST_CASE("The program of the page plays the game") {
    const TemporaryFolder folder;
    std::string words[] = {"game", "--headless", "--seconds", "6", "--data", folder.path()};
    std::vector<char*> line;
    for (std::string& word : words) line.push_back(word.data());
    CHECK(pageProgram(static_cast<int>(line.size()), line.data()) == 0);
    CHECK(readFile(folder / "preferences.txt").value_or("").find("DUre_FUSE_STAT") !=
          std::string::npos);
}

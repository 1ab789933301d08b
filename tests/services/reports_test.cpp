// What the game tells about its use, once a service listens.
#include "services/AppMetrics.h"
#include "services/FlurryMain.h"
#include "services/SKConst.h"
#include "stage.h"

TEST_CASE("The first visit to a scene is reported, once for the installation") {
    TestStage stage;
    std::string told;
    stage.world.shared<AppMetrics>().service = [&](std::string_view event, const auto& values) {
        told += std::string(event) + ":" + values.get("Name") + " ";
    };
    const ObjectRef reporter = stage.object("ADS");
    stage.world.addComponent(*reporter, *ComponentType::find("AppMetricaSceneLoad"));
    keepAcrossScenes(reporter);
    stage.step();
    for (int visit = 0; visit < 2; visit++) {
        REQUIRE(stage.world.loadScene("1_1"));
        stage.run(0.1f);
    }
    CHECK(told == "LoadScene:1_1 ");
    stage.world.preferences().remove("load_1_1");
    destroy(stage.world.findAll("ADS"));  // the hub has one too
    stage.step();
    stage.world.loadScene("1_1");
    stage.step();
    CHECK(told == "LoadScene:1_1 ");
}

TEST_CASE("Reports carry the stage, the coins and the rank") {
    TestStage stage;
    auto& reports = stage.world.shared<FlurryMain>();
    reports.HelicToPlay(3);  // nobody listens yet
    std::string told;
    reports.service = [&](std::string_view event, const auto& values, std::string_view category) {
        told = std::string(category) + "/" + std::string(event);
        for (const auto& [key, value] : values) told += " " + key + "=" + value;
    };
    stage.world.shared<SKConst>().saveMoneyCript(800);
    reports.GamePlayBoostUse(3, "H02", "DRONES", 1);
    CHECK(told ==
          "Buf/GamePlayBoostUse gamestage=3 helic_name=H02 boost_name=DRONES num_kletka=1 "
          "coins=800 rank=0");
    reports.ShopTap(0);
    CHECK(told == "main_category/ShopTap curlocation=0");
}

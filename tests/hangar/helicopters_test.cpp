#include "engine/camera.h"
#include "hangar/BOOST_UPGRADESHOP.h"
#include "hangar/HELIC_BUTTON.h"
#include "hangar/hangar_stage.h"
#include "stage_interface/interface_stage.h"

TEST_CASE("a helicopter is sold once, flies from then on and brings its boost") {
    HangarStage stage(130000);
    stage.enter();
    CHECK(stage.kept().integer("SATELLITE") == -1);
    for (int page = 0; page < 2; page++) stage.tap(stage.world.find("HelicArrowR"));
    stage.run(1);
    const ObjectRef buy = stage.button(stage.helicopter(2), "BUY_HELIC");
    for (int taps = 0; taps < 3; taps++) stage.tap(buy);
    CHECK(stage.coins() == 30000);
    CHECK(stage.kept().flag("H03_B"));
    CHECK(stage.kept().text("equipedHELIC") == "H03");
    CHECK(stage.kept().integer("SATELLITE") == 0);
    stage.run(1);
    CHECK_FALSE(read(stage.helicopter(0), &HELIC_BUTTON::EQUIPED));
    CHECK_FALSE(stage.button(stage.helicopter(2), "BUY_HELIC"));
}

TEST_CASE("only the helicopter in the middle is for sale, though a wide window holds others") {
    HangarStage stage(25000, 9);
    stage.setScreen(1280, 720);
    stage.enter();
    const ObjectRef buy = stage.button(stage.helicopter(1), "BUY_HELIC");
    REQUIRE(stage.pixelOf(buy).x < 1280);
    stage.tap(buy);
    CHECK(stage.coins() == 25000);
    stage.tap(stage.world.find("HelicArrowR"));
    stage.run(1);
    stage.tap(buy);
    CHECK(stage.coins() == 0);
}

TEST_CASE("coins and what they buy change in the same frame") {
    HangarStage stage(25000);
    stage.enter();
    stage.tap(stage.world.find("HelicArrowR"));
    stage.run(1);
    stage.tap(stage.button(stage.helicopter(1), "BUY_HELIC"));
    for (int frame = 0; frame < 30; frame++) {
        CHECK((stage.coins() == 0) == stage.kept().flag("H02_B"));
        stage.step();
    }
    CHECK(stage.coins() == 0);
}

TEST_CASE("the row of helicopters goes with the finger and stops at one of them") {
    HangarStage stage;
    stage.enter();
    const ObjectRef bar = stage.world.find("HelicsBar");
    CHECK(bar->position().x == doctest::Approx(550));
    const Camera& camera = *stage.world.find("MainShopCamera")->component<Camera>();
    const Vec3 from = camera.toPixels({552, 0, 0}), to = camera.toPixels({545, 0, 0});
    stage.press({from.x, from.y});
    stage.run(0.05f);
    stage.moveTo({to.x, to.y});
    stage.run(0.05f);
    CHECK(bar->position().x == doctest::Approx(543).epsilon(0.001));  // as far as the finger
    stage.release();
    stage.run(1);
    CHECK(bar->position().x == doctest::Approx(540));
}

TEST_CASE("boosts are raised level by level; locked and complete ones sell nothing") {
    struct Case {
        int level, coins, levelAfter, coinsAfter;
    };
    for (const auto& [level, coins, levelAfter, coinsAfter] : {Case{0, 500, 1, 0},
                                                               {0, 499, 0, 499},
                                                               {4, 8000, 5, 0},
                                                               {5, 9000, 5, 9000},
                                                               {-1, 9000, -1, 9000},
                                                               {7, 9000, 7, 9000}}) {
        HangarStage stage(coins);
        stage.kept().set("DRONES", level);
        stage.enter();
        stage.tap(stage.world.find("to_boostUp"), "TopPanel_Camera");
        stage.run(0.5f);
        const ObjectRef row = stage.world.find("DRONES");
        REQUIRE(row);
        if (const ObjectRef buy = stage.button(row, "BUY_UPGRADE"))
            stage.tap(buy, "TopPanel_Camera");
        else
            sendSignal(stage.menu(), "UP", row);
        CHECK(stage.kept().integer("DRONES") == levelAfter);
        CHECK(stage.coins() == coinsAfter);
    }
}

TEST_CASE("a helicopter's card shows the boost slots that it has in flight") {
    HangarStage hangar;
    hangar.enter();
    for (int place = 0; place < 6; place++) {
        const ObjectRef card = hangar.helicopter(place);
        const std::string helicopter = nameOf(read(card, &HELIC_BUTTON::HELIC_OBJ));
        CAPTURE(helicopter);
        size_t shown = 0;
        for (const ObjectRef& slot :
             childrenOf(childNamed(card, "BOOST SLOTS", Depth::withDescendants)))
            shown += isActive(childNamed(slot, "ACTIVE"));
        InterfaceStage flight;
        flight.world.preferences().set("equipedHELIC", helicopter);
        flight.open();
        CHECK(shown == flight.gui->BOOST_SLOTS.size());
    }
}

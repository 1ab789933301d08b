#include "core/_PlayerDATA.h"
#include "engine/folders.h"
#include "engine/visuals/widgets.h"
#include "services/SKConst.h"
#include "stage.h"

namespace {

struct ProfileStage : TestStage {
    ProfileStage() : TestStage({.assets = assetsFolder() + "/../tests/core/assets"}) {}

    PlayerDATA& data = add<PlayerDATA>("_PlayerDATA");

    SKConst& coins() { return world.shared<SKConst>(); }
    Label& label(std::string_view name) { return world.add<Label>(*object(name)); }
};

// Hears what the profile tells the hub.
struct Ears final : LogicGraph {
    std::string heard;
    Ears() {
        onAnySignal([this](const std::string& signal) { heard += signal + " "; });
    }
};
const GraphType<Ears> type{"ProfileEars"};

}  // namespace

TEST_CASE("The balance comes from the coin store, from where old versions kept it, or is a gift") {
    struct {
        int stored, old;  // -1: no old balance
        int balance;
        bool oldStays;
    } const cases[] = {
        {500, -1, 500, false}, {500, 70, 500, true}, {0, 250, 250, false},
        {0, 0, 0, false},      {0, -1, 1000, false},
    };
    for (const auto& each : cases) {
        CAPTURE(each.stored);
        CAPTURE(each.old);
        ProfileStage stage;
        if (each.stored) stage.coins().saveMoneyCript(each.stored);
        if (each.old >= 0) stage.world.preferences().set("MONEY", each.old);
        stage.run(1);
        CHECK_FALSE(stage.data.balanceLoaded());  // there is no hub yet
        stage.object("_GlobalDATA");
        stage.run(0.35f);
        CHECK(stage.data.balanceLoaded());
        CHECK(stage.data.PlayerMoney == each.balance);
        CHECK(stage.coins().loadMoneyCript() == each.balance);
        CHECK(stage.world.preferences().has("MONEY") == each.oldStays);
    }
}

TEST_CASE("A stage is measured, its number read, its results object made and the hub told") {
    ProfileStage stage;
    stage.object("_HelicZeroPoint", {0, 0, 100});
    stage.object("LevelFINISH", {0, 0, 8100});
    auto& hub = stage.add<Ears>("_GlobalDATA");
    auto& scores = stage.label("PLAYERSCORES");
    stage.world.preferences().set("STAGE", "12");
    stage.world.preferences().set("dU_air", 31);
    stage.coins().saveMoneyCript(700);
    stage.step();
    CHECK(stage.data.DISTANCE_TOTAL == 8000);
    CHECK(stage.data.STAGE_NUMBER == 12);
    CHECK(stage.data.COINS_BALANCE == 700);
    CHECK(stage.data.zUNITSKILLED_AIR == 31);
    CHECK(nameOf(stage.data.Z_MissionStatistic) == "MissionStatistic");
    CHECK(hub.heard == "onStageStartDURE ");
    CHECK(scores.text == "0");
    CHECK(stage.world.preferences().has("SCORES"));

    stage.data.SCORES = 45;
    stage.run(0.25f);
    CHECK(scores.text == "45");
}

TEST_CASE("The total score goes on from where it was, also where no label shows it") {
    ProfileStage stage;
    stage.world.preferences().set("SCORES", 5400);
    stage.step();
    CHECK(stage.data.SCORES == 5400);
}

TEST_CASE("The menu has no stage; the gun's damage a second needs an interval") {
    ProfileStage stage;
    auto& preferences = stage.world.preferences();
    preferences.set("GUN_DAMAGE", 10);
    preferences.set("GUN_SHOOT_INTERVAL", 0.25f);
    preferences.set("STAGE", "3");
    stage.step();
    CHECK(stage.data.GUN_EQUIPED_DPS == 40);
    CHECK(stage.data.STAGE_NUMBER == 0);
    CHECK_FALSE(stage.data.Z_MissionStatistic);
}

// The hub gathers what belongs to a report; whoever has something to tell sends a bare signal.
#include "core/_PlayerDATA.h"
#include "services/DUreManager.h"
#include "services/DUreManagerStat.h"
#include "services/SKConst.h"
#include "services/SKEventListener.h"
#include "stage.h"

TEST_CASE("Reports reach an analytics service with what belongs to them") {
    TestStage stage;
    std::string told;
    stage.world.shared<DUreManager>().service = [&](std::string_view what, const auto& values) {
        told += what;
        for (const std::string& value : values) told += " " + value;
        told += "; ";
    };
    const ObjectRef hub = stage.spawn("_Level components/_GlobalDATA");
    hub->setName("_GlobalDATA");
    stage.run(8);
    const auto tell = [&](std::initializer_list<const char*> signals) {
        told.clear();
        for (const char* signal : signals) stage.send(signal, hub);
        stage.run(0.5f);
        return told;
    };
    CHECK(tell({"FLR", "dureBoostBuy_DRONES", "setDUreHelicopter"}) == "");  // nobody plays

    PlayerDATA& player = stage.add<PlayerDATA>("_PlayerDATA");
    stage.run(0.1f);
    player.STAGE_NUMBER = 3;
    player.RANK_CURENT = 7;
    player.PLAYER_MONEY_BEFORE = 500;
    stage.world.preferences().set("equipedHELIC", "H02");
    CHECK(tell({"FLR"}) == "setDUreLevelReached 7 H02; ");
    CHECK(tell({"setDUreHelicopter", "setDUreHelicopter"}) == "setDUreHelicopter H02 500 7; ");
    CHECK(tell({"dureBoostBuy_ART_STRIKE", "dureBoostBuy_HEAL"}) == "setDUreArtUsed 3 7 500; ");
    CHECK(tell({"setDUreIAP"}) == "");  // nothing was bought
    stage.world.shared<SKConst>().saveMoneyCript(40);
    stage.world.shared<SKEventListener>().paid("1", SKConst::COINS_2000);  // and no store is open
    CHECK(told == "setDUreIAP " + std::string(SKConst::COINS_2000) + " 40 7; ");
    CHECK(tell({"SHOWADDS"}) == "showAds; ");
    tell({"SHOWADDSCB"});
    CHECK(stage.world.find("ChartboostManager copy"));

    // A film that is due waits until it is decided on, and for the end of a flight.
    auto* plan = stage.world.find("_ZezeDevo")->component<DUreManagerStat_Component>();
    plan->is_end_stage_dan_load = true;
    plan->is_show_dure_ad = false;
    CHECK(tell({"CHECK FUSEBOX"}) == "");
    plan->is_show_dure_ad = true;
    stage.run(0.6f);
    CHECK(told == "showAds; ");
    stage.object("Camera3dGUI");
    CHECK(tell({"CHECK FUSEBOX"}) == "");
}

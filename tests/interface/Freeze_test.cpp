#include "interface/Freeze.h"

#include "core/_PlayerDATA.h"
#include "player/PlayerControls.h"
#include "results/FINAL_STATISTIC.h"
#include "stage.h"
#include "support/ear.h"

TEST_CASE("A graph behind several windows comes back when the last one has closed") {
    TestStage stage;
    stage.addToMaster<PlayerControls>();
    const ObjectRef results = stage.object("results");
    stage.add<FINAL_STATISTIC>(results);
    stage.add<PlayerDATA>("_PlayerDATA").Z_MissionStatistic = results;
    const auto flies = [&] {
        return isComponentOn(stage.world.master(), "PlayerControls_Component");
    };
    const auto counts = [&] { return isComponentOn(results, "FINAL_STATISTIC_Component"); };
    const Ear &store = stage.add<Ear>("store"), &rating = stage.add<Ear>("rating");
    Freeze behindStore(store), behindRating(rating);

    switchComponent(results, "FINAL_STATISTIC_Component", false);  // for reasons of its own
    behindStore.begin();
    behindStore.begin();
    CHECK_FALSE(flies());
    behindRating.begin();
    behindStore.end();
    CHECK_FALSE(flies());
    behindRating.end();
    CHECK(flies());
    CHECK_FALSE(counts());

    behindStore.begin();
    destroy(results);
    stage.step();
    behindStore.end();
    CHECK(flies());

    behindStore.begin();
    behindRating.begin();
    switchOff(rating.own());
    stage.step();
    CHECK_FALSE(flies());
    destroy(store.own());
    stage.run(0.03125);
    CHECK(flies());
}

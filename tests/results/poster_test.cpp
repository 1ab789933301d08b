// The poster lies over the results, and leaves everything as it was.
#include "engine/camera.h"
#include "results/MD_comersial.h"
#include "results/results_stage.h"
#include "services/DUreManagerStat.h"

namespace {
struct PosterStage : ResultsStage {
    PosterStage() {
        run(1.2f);
        configuration.onsendPCRDan.join([this](int opened, int) { told += opened ? "O" : "C"; });
        poster = spawn("GUI/MD_Comersial", {0, 95000, 0});
        step();
        step();
    }
    MD_comersial& window() { return *graphOn<MD_comersial>(poster); }
    void tapOn(ObjectRef button) {
        const Vec3 pixel = ownerOn<Camera>(window().CAMERA)->toPixels(positionOf(button));
        tap({pixel.x, pixel.y});
    }
    bool resultsOn() { return isComponentOn(results, "FINAL_STATISTIC_Component"); }

    DUreManagerStat& configuration = world.shared<DUreManagerStat>();
    ObjectRef poster;
    std::string told;
};
}  // namespace

TEST_CASE("A poster can be followed at once, and closed after three seconds") {
    PosterStage stage;
    CHECK_FALSE(stage.resultsOn());
    stage.tapOn(stage.window().Z_CLOSE);
    CHECK(stage.told == nothing);
    stage.run(3.1f);
    stage.tapOn(stage.window().Z_CLOSE);
    CHECK(stage.told == "C");
    CHECK(stage.window().MDPlakatClosed);
    CHECK(stage.resultsOn());
    stage.run(0.3f);
    CHECK_FALSE(stage.poster);

    PosterStage quick;
    quick.tapOn(quick.window().Z_OK);
    quick.tapOn(quick.window().Z_OK);
    CHECK(quick.told == "O");
}

// Every scene that can be flown.
#include "engine/assets.h"
#include "stage.h"

TEST_CASE("Every stage begins without a complaint") {
    for (const std::string_view scene : TestStage().world.assets().sceneNames()) {
        if (!std::isdigit(scene.front())) continue;
        CAPTURE(scene);
        TestStage stage;
        REQUIRE(stage.world.loadScene(scene));
        stage.run(1);
        for (const std::string& error : stage.world.log.errors()) CHECK(error == "");
    }
}

#include "stage.h"

TEST_CASE("The scene of small graphs shows what each of them does") {
    TestStage stage;
    stage.world.loadScene("demo_utilities");
    stage.step();
    const auto active = [&](const char* name) { return bool(stage.world.find(name)); };
    stage.run(0.5f);
    CHECK(active("GONE AFTER A SECOND"));
    CHECK_FALSE(active("SUCCESSOR"));
    CHECK_FALSE(active("GUN"));

    const ObjectRef hiding = stage.world.find("HIDES ITSELF");
    switchOff(hiding);
    switchOn(hiding);  // only a second awakening counts
    stage.run(2.5f);
    for (const char* gone :
         {"GONE AFTER A SECOND", "GONE FROM THE ZONE", "WATCHED", "HIDES ITSELF"})
        CHECK_MESSAGE(!active(gone), gone);
    CHECK(hiding);
    CHECK(active("SUCCESSOR"));
    CHECK(stage.world.log.errors().empty());
}

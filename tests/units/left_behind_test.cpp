// Units that the player flies past without a shot.
#include "battlefield.h"

TEST_CASE("What the player has flown past fires no more") {
    for (const std::string kind :
         {"TANK", "LASER TANK", "GUNBOAT", "PATROL BOAT", "HIDING TURRET", "SPREAD TURRET", "CAR",
          "CAR PLATFORM", "TURRET WITH HEALTH", "3Turrets", "MULTI-GUN UNIT", "EMP TOWER"}) {
        CAPTURE(kind);
        Battlefield field;
        field.spawn("STAGE/ZONES");
        field.place(kind, {40, -150, 900});
        const ObjectRef frame = field.world.find("_PlayerControls");
        uint32_t latest = 0;
        int shots = 0;
        const auto flyOn = [&](float seconds) {
            for (float t = 0; t < seconds; t += TestStage::kFrame) {
                offsetPosition(frame, {0, 0, 100 * TestStage::kFrame});
                field.step();
                const uint32_t before = latest;
                field.world.eachObject([&](const SceneObject& object) {
                    if (object.age() > before && (object.layer() == 13 || object.layer() == 27))
                        shots++;
                    latest = std::max(latest, object.age());
                });
            }
        };
        flyOn(14);
        CHECK(shots > 0);
        shots = 0;
        flyOn(10);
        CHECK(shots == 0);
    }
}

// How long a frame takes with many units in play. Run in release:
//     tests --no-skip --test-case='*200 units*'
#include <algorithm>
#include <chrono>

#include "battlefield.h"
#include "units/ground/Unit_CAR.h"
#include "units/turrets/Unit_TURRETHIDED.h"

TEST_CASE("200 units in play with their shots take less than 4 ms a frame" * doctest::skip()) {
    Battlefield field;
    field.helicopter()->setLayer(12);
    ObjectList units;
    for (int i = 0; i < 200; i++) {
        const char* kind[] = {"TANK", "Turret01", "CAR", "HIDING TURRET"};
        const auto column = static_cast<float>(i % 20), row = static_cast<float>(i / 20);
        units.push_back(field.place(kind[i % 4], {column * 80 - 760, -150, row * 80 - 100}));
    }
    field.run(0.1f);
    for (const ObjectRef& unit : units)
        for (const char* holder :
             {"Unit_ForwardMove_Component", "Unit_CAR_Component", "Unit_TURRETHIDED_Component"})
            switchComponent(unit, holder, true);
    for (const ObjectRef& unit : units)
        sendSignal(*graphOn<PlayerDATA>(field.profile.own()), "A", unit);

    double worst = 0, total = 0;
    int shots = 0;
    constexpr int kFrames = 64 * 12;
    for (int frame = 0; frame < kFrames; frame++) {
        const auto before = std::chrono::steady_clock::now();
        field.step();
        const std::chrono::duration<double, std::milli> taken =
            std::chrono::steady_clock::now() - before;
        total += taken.count();
        worst = std::max(worst, taken.count());
        shots = std::max(shots, field.shots() + field.count("Bullet01_X1RED copy"));
    }
    MESSAGE("mean ", total / kFrames, " ms, worst ", worst, " ms, up to ", shots, " shots");
    CHECK(total / kFrames < 4);
}

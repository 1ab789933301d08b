// How long a frame takes with many units in play, in processor time. Run with optimisation:
//     tests --no-skip --test-case='*200 units*'
#include <algorithm>
#include <ctime>

#include "battlefield.h"

TEST_CASE("200 units of all kinds in play with their shots take less than 2 ms a frame" *
          doctest::skip()) {
    struct Kind {
        const char *recipe, *holder;
    };
    const Kind kinds[] = {{"TANK", "Unit_ForwardMove_Component"},
                          {"Turret01", "Unit_ForwardMove_Component"},
                          {"CAR", "Unit_CAR_Component"},
                          {"HIDING TURRET", "Unit_TURRETHIDED_Component"},
                          {"SPREAD TURRET", "Unit_turretHIDE_Component"},
                          {"WAGON TURRET", "UNIT_VAGON_TURRET_Component"},
                          {"TURRET WITH HEALTH", "UNIT_VAGON_TURRET_HP_Component"},
                          {"EMP TOWER", "Unit_turretEMI_Component"},
                          {"3Turrets", "Unit_3Guns_Component"},
                          {"MULTI-GUN UNIT", "Unit_With2PlusGuns_Component"}};
    Battlefield field;
    field.helicopter()->setLayer(12);
    std::vector<std::pair<ObjectRef, const char*>> units;
    for (int i = 0; i < 200; i++) {
        const auto column = static_cast<float>(i % 20), row = static_cast<float>(i / 20);
        const Kind& kind = kinds[(i + i / 10) % 10];
        units.emplace_back(field.place(kind.recipe, {column * 80 - 760, -150, row * 80 - 100}),
                           kind.holder);
    }
    field.run(0.25f);
    for (const auto& [unit, holder] : units) field.wake(unit, holder);

    double worst = 0, total = 0;
    int shots = 0;
    constexpr int kFrames = 64 * 12;
    for (int frame = 0; frame < kFrames; frame++) {
        const std::clock_t before = std::clock();
        field.step();
        const double taken = 1000.0 * static_cast<double>(std::clock() - before) / CLOCKS_PER_SEC;
        total += taken;
        worst = std::max(worst, taken);
        shots = std::max(shots, field.shots() + field.copies("Bullet01_X1RED"));
    }
    MESSAGE("mean ", total / kFrames, " ms, worst ", worst, " ms, up to ", shots, " shots");
    CHECK(total / kFrames < 2);
}

#include "pilot/equipment.h"

#include <algorithm>
#include <string>

#include "engine/preferences.h"

namespace {
struct Gun {
    int number, damage;
    float interval;
};
struct Missiles {
    int number, damage, count;
    float interval, reload;
};
constexpr Gun kGuns[] = {{1, 1, 0.1f}, {4, 3, 0.135f}, {6, 4, 0.115f}, {8, 6, 0.11f}};
constexpr Missiles kMissiles[] = {
    {1, 10, 2, 0.1f, 1}, {4, 28, 3, 0.15f, 1.2f}, {6, 60, 3, 0.15f, 1.2f}};
constexpr float kFaster[] = {1, 0.85f, 0.7f, 0.57f};    // by upgrade of the gun
constexpr float kStronger[] = {1, 1.2f, 1.45f, 1.75f};  // by upgrade of the missiles

struct Equipment {
    int helicopter, gun, missiles;  // their numbers
    int gunUpgrades = 3, missileUpgrades = 3;
};
constexpr Equipment kByStage[] = {{1, 1, 1, 0, 0}, {1, 1, 1, 1, 2}, {1, 1, 1, 2, 3}, {1, 4, 1},
                                  {1, 4, 1},       {1, 4, 4},       {1, 4, 4},       {2, 4, 4},
                                  {2, 4, 4},       {2, 6, 4},       {3, 8, 4},       {3, 8, 4},
                                  {3, 8, 6},       {3, 8, 6},       {3, 8, 6}};

template <class Weapon, size_t count>
const Weapon& numbered(const Weapon (&all)[count], int number) {
    return *std::find_if(all, all + count, [&](const Weapon& w) { return w.number == number; });
}
}  // namespace

void equipFor(int stage, Preferences& preferences) {
    const Equipment& equipment = kByStage[std::clamp(stage, 1, 15) - 1];
    const Gun& gun = numbered(kGuns, equipment.gun);
    const Missiles& missiles = numbered(kMissiles, equipment.missiles);
    const std::string g = "G" + std::to_string(gun.number),
                      m = "M" + std::to_string(missiles.number);
    preferences.set("equipedHELIC", "H0" + std::to_string(equipment.helicopter));
    preferences.set("equipedG", g);
    preferences.set("G_VISUAL_PREFAB", g + "_BULLET");
    preferences.set("G_DAMAGE", gun.damage);
    preferences.set("G_SHOOT_INTERVAL", gun.interval * kFaster[equipment.gunUpgrades]);
    preferences.set("equipedM", m);
    preferences.set("M_VISUAL_PREFAB", m + "_BULLET");
    preferences.set("M_DAMAGE", static_cast<int>(static_cast<float>(missiles.damage) *
                                                 kStronger[equipment.missileUpgrades]));
    preferences.set("M_BULLETS_COUNT", missiles.count);
    preferences.set("M_SHOOT_INTERVAL", missiles.interval);
    preferences.set("M_RELOAD_TIME", missiles.reload);
}

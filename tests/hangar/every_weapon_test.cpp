// What each weapon needs besides its record. docs/content.md tells how a new one is made.
#include <algorithm>
#include <cmath>

#include "engine/assets.h"
#include "hangar/AmmoButtonDATA.h"
#include "hangar/hangar_stage.h"
#include "progress/UNLOCK_NEW_CONTENT.h"

namespace {
constexpr float kStronger = 1.1f;             // than the one before with all upgrades
constexpr float kShortest = 125, kStep = 30;  // of the bars; the longest has 1000

struct Weapon {
    std::string name;
    float eachShot = 0;         // damage
    std::vector<float> damage;  // a second, as sold and with each upgrade
};
using Row = std::vector<Weapon>;  // as in the shop, the weakest first

Row rowOf(HangarStage& stage, const std::string& kind) {
    Row row;
    for (const std::string& name : stage.weapons(kind)) {
        const auto& data = *graphOn<AmmoButtonDATA>(stage.weapon(name));
        REQUIRE_MESSAGE(data.DAMAGE_up.size() == 3, name);
        REQUIRE_MESSAGE(data.SHOOT_INTERVAL_up.size() == 3, name);
        const int shots = kind == "M" ? data.BULLETS_COUNT : 1;
        row.push_back({name, static_cast<float>(data.DAMAGE), {data.DPS}});
        for (size_t i = 0; i < 3; i++)
            row.back().damage.push_back(static_cast<float>(data.DAMAGE_up[i] * shots) /
                                        data.SHOOT_INTERVAL_up[i]);
    }
    return row;
}

// Figures for weapons.json, a line for each weapon.
struct Proposal {
    std::string lines;
    float strongest = 0;  // damage a second: the last weapon with all upgrades

    // From so much damage a second on, with this share of what its upgrades bring now. Guns gain by
    // shorter intervals, missiles by damage, which is a whole number.
    void add(const Weapon& weapon, float begin, float share) {
        const bool gun = weapon.name[0] == 'G';
        const float perDamage = weapon.damage[0] / weapon.eachShot;
        std::vector<std::string> figures;
        float missile = 0;
        for (const float now : weapon.damage) {
            strongest = begin * (1 + share * (now / weapon.damage[0] - 1));
            if (gun) {
                figures.push_back(toText(std::round(weapon.eachShot / strongest * 10000) / 10000));
                continue;
            }
            missile = std::max(missile + 1, std::ceil(strongest / perDamage - 0.01f));
            strongest = missile * perDamage;
            figures.push_back(toText(missile));
        }
        const std::string key = gun ? "\"SHOOT_INTERVAL" : "\"DAMAGE";
        lines += "\n  " + weapon.name + ": " + key + "\": " + figures[0] + ", " + key + "_up\": [" +
                 figures[1] + ", " + figures[2] + ", " + figures[3] + "]";
    }
};

Proposal propose(const Row& row, float share, float most) {
    Proposal made;
    float begin = row[0].damage[0];
    made.add(row[0], begin, 1);  // stays as it is
    for (size_t i = 1; i < row.size(); i++) {
        begin = std::max(made.strongest * kStronger * 1.005f, begin + most * kStep / 900);
        made.add(row[i], begin, share);
    }
    return made;
}

// The strongest stays as strong as it is, as far as the upgrades of the others have room to give.
std::string fittingRow(const Row& row, float most) {
    float share = 1;
    while (share > 0 && propose(row, share, most).strongest > most) share -= 0.01f;
    return propose(row, share, most).lines;
}
}  // namespace

TEST_CASE("Each weapon is stronger than the one before with all upgrades, and its bar tells so") {
    HangarStage stage(0, 25);
    stage.enter();
    stage.openWeapons();
    const auto bar = [&](const Weapon& weapon, const char* name) {
        return scaleOf(childNamed(stage.weapon(weapon.name), name, Depth::withDescendants)).x;
    };
    for (const char* kind : {"G", "M"}) {
        const Row row = rowOf(stage, kind);
        const Weapon &first = row.front(), &last = row.back();
        std::string wrong;
        const auto need = [&](bool right, const std::string& what) {
            if (!right) wrong += "\n  - " + what;
        };
        need(bar(last, "new") < 1001, "LAST_GUN_LOT belongs to " + last.name);
        need(bar(first, "damage") > kShortest,
             last.name + " makes the bar of " + first.name + " too short");
        need(bar(first, "new") > bar(first, "damage") + 9,
             "the bar of " + first.name + " hardly shows what an upgrade brings");
        for (size_t i = 1; i < row.size(); i++) {
            const float needed = row[i - 1].damage.back() * kStronger;
            need(row[i].damage[0] > needed, row[i].name + " needs more than " + toText(needed) +
                                                " damage a second to follow " + row[i - 1].name);
            need(bar(row[i], "new") > bar(row[i - 1], "new") + kStep,
                 "the bar of " + row[i].name + " is hardly longer than that of " + row[i - 1].name);
        }
        const float most =
            last.damage.back() * std::min(1.f, bar(first, "damage") / kShortest / 1.03f);
        CHECK_MESSAGE(wrong.empty(), "In the row " << kind << wrong
                                                   << "\nThese figures fit (docs/career.md):"
                                                   << fittingRow(row, most));
    }
}

TEST_CASE("No weapon lacks anything") {
    HangarStage shop;
    shop.enter();
    TestStage stage;
    const Assets& assets = stage.world.assets();
    const auto& opened = *graphOn<UNLOCK_NEW_CONTENT>(stage.spawn("_Level components/_GlobalDATA"));
    for (const auto& [key, made] : assets.templates()) {
        if (!key.starts_with("P_GUNS/")) continue;
        const std::string name = key.substr(7);
        const auto& weapon = *graphOn<AmmoButtonDATA>(stage.spawn(key));
        std::string missing;
        const auto need = [&](bool there, const std::string& what) {
            if (!there) missing += "\n  - " + what;
        };
        need(bool(shop.weapon(name)),
             "its number in \"GUNS_SCROLL\" or \"MISS_SCROLL\" of hangar.json");
        need(assets.find(name + "_m"),
             "its model on the helicopter, " + name + "_m in helicopters.json");
        need(assets.find(weapon.VISUAL_PREFAB),
             "its shot, " + weapon.VISUAL_PREFAB + " in shots.json");
        const auto rank = static_cast<size_t>(weapon.NEED_RANK);
        const auto& notices = name[0] == 'G' ? opened.GUNS : opened.MISS;
        const bool told = rank == 0 || (rank < notices.size() && !notices[rank].empty());
        need(told, "a rank that players reach, where a notice tells of it");
        const std::string sameRank = told ? opened.STAGES[rank] : "";
        const std::string notice = "UNLOCK_CONTENT/" + sameRank;
        need(sameRank.empty() || childNamed(stage.spawn(notice), "WEAPON TOO"),
             "an UNLOCK_CONTENT/WEAPON TOO in " + notice +
                 " of missions.json, which opens at the same rank");
        CHECK_MESSAGE(missing.empty(), name << " lacks" << missing);
    }
}

#include "hangar/WeaponCard.h"

#include "core/Purse.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "interface/show.h"
#include "language/Words.h"

bool WeaponCard::open(const LogicGraph& graph, ObjectRef content, const std::string& weapon) {
    bool all = true;
    const auto found = [&](ObjectRef part, const char* name) {
        if (!part) {
            tellMissing(graph, name);
            all = false;
        }
        return part;
    };
    const auto named = [&](ObjectRef in, const char* name, Depth depth = Depth::alone) {
        return found(childNamed(in, name, depth), name);
    };
    constexpr auto below = Depth::withDescendants;
    write(named(named(content, "GUN_NAME"), "NAME"), &Label::text,
          graph.world().shared<Words>().translated(weapon));
    sale_ = named(content, "BUY");
    saleBack_ = named(sale_, "Back");
    rankLock_ = named(sale_, "NEED RANK", below);
    rank_ = named(rankLock_, "NEEDED RANK", below);
    price_ = found(childTagged(sale_, "price", below), "a price");
    damage_ = named(content, "DAMAGE", below);
    bars_.inUse = named(damage_, "damage", below);
    bars_.offered = named(damage_, "new", below);
    figures_ = named(content, "FIGURES");
    figure_ = named(figures_, "VALUE");
    gain_ = named(figures_, "GAIN");
    equip_ = named(content, "EQUIP");
    upgrade_ = named(content, "UPGRADE");
    upgradePrice_ = found(childTagged(upgrade_, "price"), "a price for upgrades");
    lit_ = childrenTagged(upgrade_, "active", below);
    unlit_ = childrenTagged(upgrade_, "inactive", below);
    if (lit_.size() != kLevels || unlit_.size() != kLevels) found({}, "a star for each level");
    complete_ = named(content, "UPGRADE_COMPLETE");
    return all;
}

// --- for sale

void WeaponCard::offer(int price) {
    showForSale(true);
    write(price_, &Label::text, coinText(price));
}

void WeaponCard::lock(int rank) {
    showForSale(false);
    write(rank_, &Label::text, toText(rank));
}

void WeaponCard::showForSale(bool open) {
    for (const ObjectRef& part : {damage_, figures_, saleBack_, price_}) show(part, open);
    show(rankLock_, !open);
    for (const ObjectRef& part : {equip_, upgrade_, complete_}) show(part, false);
}

// --- owned

void WeaponCard::endSale() { destroy(sale_); }

void WeaponCard::showOwned(bool mounted, bool complete) {
    show(equip_, !mounted);
    show(upgrade_, mounted && !complete);
    show(complete_, mounted && complete);
}

void WeaponCard::showLevel(int level) {
    int star = 0;
    for (const ObjectRef& lit : lit_) show(lit, star++ < level);
    star = 0;
    for (const ObjectRef& unlit : unlit_) show(unlit, star++ >= level);
}

void WeaponCard::showFigures(int damage, int gain, int mounted) {
    constexpr float kDigit = 8.4f;  // width
    constexpr Colour kSame{1, 1, 1, 1}, kMore{0.44f, 0.9f, 0.53f, 1}, kLess{1, 0.48f, 0.42f, 1};
    const std::string figure = toText(damage), more = gain > 0 ? "+" + toText(gain) : "";
    write(figure_, &Label::text, figure);
    write(figure_, &Label::colour, damage > mounted ? kMore : damage < mounted ? kLess : kSame);
    write(gain_, &Label::text, more);
    const float end =
        (static_cast<float>(figure.size()) - static_cast<float>(more.size())) * kDigit / 2;
    for (const ObjectRef& part : {figure_, gain_}) setLocalPosition(part, {end, 0, 0});
}

void WeaponCard::showUpgradePrice(int price) {
    write(upgradePrice_, &Label::text, coinText(price));
}

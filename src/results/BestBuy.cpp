/*
 * Looks for something the player can pay for and shows it on the button to the hangar. show()
 * tries a helicopter, then weapons of kind "G", then of kind "M", and keeps the first offer it
 * gets. Each search goes upward through the numbers and lets a later match replace an earlier one.
 */
#include "results/BestBuy.h"

#include "core/CoinFile.h"
#include "engine/assets.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "language/Words.h"
#include "player/equipped.h"
#include "services/DUreManagerStat.h"

bool BestBuy::show(int rank) {
    Offer offer = helicopter();
    if (offer.key.empty()) offer = weapon("G", rank);
    if (offer.key.empty()) offer = weapon("M", rank);
    key_ = offer.key;

    // The first letter of the key picks the view: "H02" is itself the model for the helicopter,
    // while "G3" becomes "G3_m" for the weapon. The other view gets an empty name, which clears
    // it.
    const bool found = !key_.empty(), flies = key_.starts_with('H');
    place("NEW HELICOPTER", flies ? key_ : "");
    place("NEW WEAPON", found && !flies ? key_ + "_m" : "");
    const ObjectRef button = results_.Z_TO_HANGAR;
    for (const ObjectRef& label : childrenNamed(button, "OFFERED", Depth::withDescendants))
        write(label, &Label::text, results_.world().shared<Words>().translated(offer.name));
    switchObject(childNamed(button, "OFFER", Depth::withDescendants), found);
    switchObject(childNamed(button, "MODEL", Depth::withDescendants), !found);
    return found;
}

void BestBuy::place(const char* view, const std::string& model) const {
    for (const ObjectRef& at : childrenNamed(results_.Z_TO_HANGAR, view, Depth::withDescendants)) {
        // Models of an earlier call go first, so they don't pile up.
        destroy(childrenOf(at));
        if (!model.empty()) spawnAt(results_, "", model, positionOf(at), rotationOf(at), at);
    }
}

// The prices are those of all helicopters after the first.
BestBuy::Offer BestBuy::helicopter() const {
    World& world = results_.world();
    if (world.shared<DUreManagerStat>().isRangHelicRegim()) return {};  // they may be locked
    const int coins = world.shared<CoinFile>().coins();
    const std::string flown = equippedHelicopter(world);
    // As the hangar has them, where they stand in their order.
    const auto names = world.assets().values<std::string>("HANGAR/HELICOPTERS", "key", "NAME");
    Offer better;
    int number = 1;
    for (const int price : world.shared<DUreManagerStat>().getHelicPrices()) {
        // The number is raised before use, so the first price belongs to "H02", whose name is
        // entry 1 of the list, counted from 0.
        const std::string key = "H0" + toText(++number);
        // A set flag drops what was found below it: if "H02" fits and "H03" is flagged, only "H04"
        // and later ones can still be offered.
        if (world.preferences().flag(key + "_B"))
            better = {};
        else if (key > flown && price <= coins)
            better = {key, entry(results_, names, number - 1)};
    }
    return better;
}

// Each is stronger than the one before it, and dearer.
BestBuy::Offer BestBuy::weapon(const std::string& kind, int rank) const {
    World& world = results_.world();
    const Assets& assets = world.assets();
    const int coins = world.shared<CoinFile>().coins();
    const std::string flown =
        equipped(world, ("equiped" + kind).c_str(), (kind + "1").c_str(), "_m");
    Offer better;
    // With "G3" equipped the number starts at 3 and is raised to 4 before the first card is looked
    // up. The first missing card ends the search, so the cards must be numbered without gaps.
    for (int number = toInt(flown.substr(1)); assets.find("P_GUNS/" + kind + toText(++number));) {
        const std::string key = kind + toText(number), card = "P_GUNS/" + key;
        if (world.preferences().flag(key + "_B"))
            better = {};
        else if (assets.value<int>(card, "Price") <= coins &&
                 assets.value<int>(card, "NEED_RANK") <= rank)
            better = {key, assets.value<std::string>(card, "GUN_NAME")};
    }
    return better;
}

// What each helicopter needs besides its template. docs/content.md tells how a new one is made.
#include <algorithm>
#include <set>

#include "engine/animation.h"
#include "hangar/HELIC_BUTTON.h"
#include "hangar/hangar_stage.h"
#include "language/Words.h"
#include "services/DUreManagerStat.h"
#include "stage_interface/BoostSlots.h"

TEST_CASE("No helicopter lacks anything") {
    HangarStage hangar;
    hangar.enter();
    const Assets& assets = hangar.world.assets();
    const auto prices = hangar.world.shared<DUreManagerStat>().getHelicPrices();
    std::set<std::string> names;
    int number = 0;
    for (const auto& [key, made] : assets.templates()) {
        if (key.size() != 3 || !key.starts_with("H0")) continue;
        const std::string place = toText(number++);
        std::string missing;
        const auto need = [&](bool there, const std::string& what) {
            if (!there) missing += "\n  - " + what;
        };
        need(key == "H0" + toText(number), "a helicopter of the number before it");
        const ObjectRef helicopter = hangar.spawn(key);
        for (const char* tag : {"G_SLOT", "G_LOCATOR", "M_SLOT", "M_LOCATOR"})
            need(!childrenTagged(helicopter, tag).empty(),
                 "a child with the tag \"" + std::string(tag) + "\" in helicopters.json");
        need(BoostSlots::of(key, assets) == number,
             "its place in HELICOPTERS_LIST of interface.json, which opens boosts");

        const ObjectRef card = hangar.helicopter(number - 1);
        const auto* sold = graphOn<HELIC_BUTTON>(card);
        const bool shown = sold && nameOf(sold->HELIC_OBJ) == key;
        need(shown, "a HANGAR/HELICOPTER \"" + place + "\" with it as HELIC_OBJ among the " +
                        "\"HANGAR/HELICOPTERS\" of hangar.json");
        if (shown) {
            need(bool(childNamed(sold->SHOP_ORDER, place)),
                 "a mark \"" + place + "\" in the SHOP_ORDER of hangar.json");
            const auto* player = ownerOn<Animation>(sold->HELIC_OBJ);
            need(player && std::ranges::count(player->clips, "PRESENTED") == 1,
                 "the clip \"PRESENTED\" for its HELIC_OBJ in hangar.json");
            const ObjectRef name = childNamed(childNamed(card, "TEXT"), "NAME");
            need(names.insert(read(name, &Word::key)).second,
                 "a name of its own in hangar.json, \"TEXT/NAME.word.key\"");
        }
        if (number > 1) {
            const auto index = static_cast<size_t>(number - 2);
            const std::string setting = "HELICOPTER_" + toText(number - 1);
            need(index < prices.size(), "its price " + setting + " in remote_settings.cpp");
            need(!shown || (sold->hPrice_index == number - 2 && index < prices.size() &&
                            sold->PRICE == prices[index]),
                 "the hPrice_index " + toText(number - 2) + " and the PRICE of " + setting +
                     " in hangar.json");
        }
        CHECK_MESSAGE(missing.empty(), key << " lacks" << missing);
    }
    CHECK_MESSAGE(std::ssize(prices) < number,
                  "remote_settings.cpp has a price HELICOPTER_" << prices.size() << " for none");
}

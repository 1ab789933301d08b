// What the player does in the menu.

#include "career/player.h"
#include "graph/library.h"
#include "hangar/HELIC_BUTTON.h"
#include "menu/MainMenu.h"
#include "menu/STAGES_BUTTON.h"

static constexpr const char *kPanel = "TopPanel_Camera", *kShop = "MainShopCamera";

void CareerPlayer::useMenu(const MainMenu& menu) {
    if (!menu.takesTouches() || menu.screen == MainMenu::none) return;
    const auto wish = wished();
    const bool amongBoosts = finger_.sees(world_.find("CLOSE_BOOSTUOGRADE"), world_.find(kPanel));
    if (amongBoosts && !(wish && wish->place == Wish::boosts))
        walkTo({"CLOSE_BOOSTUOGRADE"});
    else if (wish)
        buy(*wish);
    else
        depart(menu);
}

// Whoever comes for the first time wants to fly; whoever has won it all buys whatever is left.
std::optional<Wish> CareerPlayer::wished() const {
    if (diary_.flights.empty()) return {};
    const Taste taste = diary_.hasWon(diary_.lastStage()) ? Taste::foolish : habits_.taste;
    return nextWish(world_, taste, diary_.flights.back().earned);
}

// The button of that name that can be pressed now.
static ObjectRef buttonOn(ObjectRef item, std::string_view name) {
    for (const ObjectRef& found : childrenNamed(item, name, Depth::withDescendants))
        if (isActive(found) && found->component<Collider>()) return found;
    return {};
}

// Whatever lies over menu or results, by its cross.
bool CareerPlayer::closeWindow() {
    for (const char* name : {"IAPShop", "RateUS", "H03_B copy", "H04_B copy", "H06_B copy"})
        if (const ObjectRef window = world_.find(name)) {
            finger_.tap(buttonOn(window, "CLOSE"), childNamed(window, "CAMERA"));
            return true;
        }
    return false;
}

// --- in the hangar

void CareerPlayer::buy(const Wish& wish) {
    const ObjectRef weapons = world_.find("AMMOButtons");
    if (wish.place == Wish::weapons && !weapons) return walkTo({"to_AMMO", "to_hangar"});
    if (wish.place != Wish::weapons && finger_.tap("to_hangar", kPanel)) return;
    const char* camera = wish.place == Wish::boosts ? kPanel : kShop;
    const ObjectRef button = buttonOn(wish.item, wish.button), eye = world_.find(camera);
    if (!button) return;
    if (finger_.tap(button, eye)) {
        diary_.next.news += wish.name + ' ';
    } else if (wish.place == Wish::weapons) {
        finger_.drag(button, eye);
    } else if (wish.place == Wish::boosts) {
        walkTo({"to_boostUp"});
    } else {
        const bool onTheRight = positionOf(button).x > positionOf(eye).x;
        finger_.tap(onTheRight ? "HelicArrowR" : "HelicArrowL", kShop);
    }
}

// By the first of these buttons that is there.
void CareerPlayer::walkTo(std::initializer_list<const char*> buttons) {
    for (const char* button : buttons)
        if (finger_.tap(button, kPanel)) return;
}

// --- on the map

void CareerPlayer::depart(const MainMenu& menu) {
    const int stage = wantedStage();
    if (menu.chosenStage() == toText(stage)) {
        finger_.tap("PLAY", kPanel);
        return;
    }
    if (menu.screen != MainMenu::map) return walkTo({"to_MAP", "to_hangar"});
    const ObjectRef card = childNamed(world_.find("Stages"), toText(stage)),
                    eye = world_.find("LevelSelectMenu");
    if (!finger_.tap(card, eye)) finger_.drag(card, eye);
}

// One that isn't won yet; else, of those that still offer missions for the next rank, the one flown
// least: who likes to see the same stage five times in a row? Else the one that pays best. After
// two defeats something else comes first, for two flights.
int CareerPlayer::wantedStage() const {
    const auto stageOf = [this](int number) -> const Diary::Stage& {
        return diary_.stages.at(static_cast<size_t>(number));
    };
    int fresh = 0, missions = 0, paying = 1;
    for (int number = 1; number <= diary_.lastStage(); number++) {
        const ObjectRef card = childNamed(world_.find("Stages"), toText(number));
        if (!card || read(card, &STAGES_BUTTON::LOCKED)) continue;
        const Diary::Stage& stage = stageOf(number);
        if (stage.won == 0) {
            if (fresh == 0) fresh = number;
            continue;
        }
        paying = number;
        if (stage.missions == 0) continue;
        if (missions == 0 || stage.flights <= stageOf(missions).flights) missions = number;
    }
    const bool needsPause = fresh && stageOf(fresh).lostInARow > 1 &&
                            stageOf(fresh).lastFlight + 2 > diary_.flights.size();
    if (fresh && !needsPause) return fresh;
    return missions ? missions : paying;
}

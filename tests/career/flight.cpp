// What the player does in flight, besides flying: boosts and revives.
#include <algorithm>

#include "boosts/BOOST_BUTTON.h"
#include "boosts/REVIVE.h"
#include "career/player.h"
#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage_interface/BOOST_BUTTON_BUY.h"

static constexpr const char* kInterface = "Camera3dGUI";

void CareerPlayer::fly(const PlayerControls& controls) {
    diary_.next.seconds += world_.clock.delta();
    if (finger_.busy()) return finger_.move();
    if (frame_ % habits_.framesToReact != 0) return;
    if (const ObjectRef offer = world_.find("REVIVE copy")) {
        pilot_.letGo();
        if (takesRevive(offer)) finger_.tap(childNamed(offer, "BUTTON"), world_.find(kInterface));
    } else if (!controls.StartCheksDone) {
        pilot_.letGo();
        buyBoost();
    } else if (!useBoost(controls)) {
        payAttention();
        pilot_.act();
    }
}

// Or not, for two seconds at a time.
void CareerPlayer::payAttention() {
    constexpr int kFrames = 128;
    if (frame_ % kFrames >= habits_.framesToReact) return;
    const bool distracted = world_.random.between(0.f, 1.f) < habits_.distracted;
    pilot_.fly(distracted ? Pilot::careless : Pilot::careful);
}

// For coins only near the end, and never for much of what is left.
bool CareerPlayer::takesRevive(ObjectRef offer) const {
    const auto& profile = *graphOn<PlayerDATA>(world_.find("_PlayerDATA"));
    const float way = profile.DISTANCE_CURENT / std::max(profile.DISTANCE_TOTAL, 1.f);
    const int price = read(offer, &REVIVE::PRICE);
    return price == 0 || (way > 0.6f && price * 4 < coins_);
}

// On the panel before play begins. Who lost here lately spends more on it.
void CareerPlayer::buyBoost() {
    const int stage = read(world_.find("_PlayerDATA"), &PlayerDATA::STAGE_NUMBER);
    const bool careful = diary_.stages.at(static_cast<size_t>(stage)).lostInARow > 0;
    const int most = habits_.taste == Taste::foolish ? coins_ : coins_ / (careful ? 4 : 40);
    for (const char* name :
         {"BUY_X2", "BUY_HEAL", "BUY_AIRSTRIKE", "BUY_DRONES", "BUY_ARTSTRIKE"}) {
        const ObjectRef button = world_.find(name);
        const auto* sale = graphOn<BOOST_BUTTON_BUY>(button);
        if (!sale || sale->PRICE > most || !button->component<Collider>()->enabled()) continue;
        if (finger_.tap(button, world_.find(kInterface))) return;
    }
}

// One after the other, once the helicopter suffers or the end is near.
bool CareerPlayer::useBoost(const PlayerControls& controls) {
    if (diary_.seconds < boostUsed_ + 8) return false;
    const auto& profile = *graphOn<PlayerDATA>(world_.find("_PlayerDATA"));
    const int health = controls.PlayerHealth * 100 / std::max(controls.DEFAULT_HEALTH, 1);
    const bool late = profile.DISTANCE_CURENT > profile.DISTANCE_TOTAL * 0.8f;
    for (const ObjectRef& button : childrenOf(world_.find("BOUGHT"))) {
        const auto* boost = graphOn<BOOST_BUTTON>(button);
        if (!boost || !isActive(boost->inWhait)) continue;
        if (boost->BOOST_PREFAB == "X2" || (boost->BOOST_PREFAB == "HEAL" && health > 45)) continue;
        if (!late && health > 70) continue;
        pilot_.letGo();
        boostUsed_ = diary_.seconds;
        return finger_.tap(button, world_.find(kInterface));
    }
    return false;
}

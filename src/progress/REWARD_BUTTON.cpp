#include "progress/REWARD_BUTTON.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "progress/CHALANGES.h"
#include "progress/MissionValues.h"
#include "progress/Missions.h"

static const GraphType<REWARD_BUTTON> type{"REWARD_BUTTON"};

constexpr Vec3 kBeside{-700, 0, 0}, kFull{1, 1, 1}, kSmall{0.7f, 0.7f, 0.7f}, kFlat{0.7f, 0, 0.7f};
constexpr float kCountTime = 2;  // seconds

REWARD_BUTTON::REWARD_BUTTON()
    : slideIn_(*this, {.bound = [this](Vec3 place) { setLocalPosition(own(), place); },
                       .finished = [this] { shown_.begin(0.5f); }}),
      shown_(*this, [this] { countOver(); }),
      coinCount_(*this, {.bound =
                             [this](int coins) {
                                 write(VALUE, &Label::text, toText(coins));
                                 toCome_.leave(coins);
                             }}),
      shrinking_(
          *this,
          {.bound = [this](Vec3 scale) { setScale(own(), scale); },
           .finished = [this] { flattening_.begin(kSmall, kFlat, 0.11f, {.smooth = true}); }}),
      flattening_(*this, {.bound = [this](Vec3 scale) { setScale(own(), scale); },
                          .finished = [this] { leave(); }}) {
    onStart([this] { begin(); });
    onGraphState({}, [this] { toCome_.end(); }, {});
}

void REWARD_BUTTON::begin() {
    setScale(own(), kFull);
    setLocalPosition(own(), kBeside);
    MISSION_NAME = nameOf(own());
    MISSION_TYPE = MISSION_NAME.substr(0, 2);
    auto* manager = graphOn<CHALANGES>(window_);
    if (!manager || !purse_.open()) return;  // it is still to come
    const ObjectRef data = childTagged(own(), "MISSION_DATA");
    if (!data) return tellMissing(*this, "child tagged \"MISSION_DATA\"");
    manager->replaceActive(MISSION_NAME, Missions::DONE);
    manager->storeActive();
    pay(read(data, &MissionValues::GOAL_VALUE));
}

// In the moment of the note that it is done: whatever the player does now, and whenever the game
// ends, it is paid once. The rest is show.
void REWARD_BUTTON::pay(float value) {
    coins_ = toInt(value);
    toCome_.begin(balanceLabel_, coins_);
    purse_.earn(coins_);
    write(VALUE, &Label::text, toText(value));
    slideIn_.begin(kBeside, {}, 0.15f);
}

void REWARD_BUTTON::countOver() {
    coinCount_.begin(coins_, 0, kCountTime);
    shrinking_.begin(kFull, kSmall, kCountTime, {.smooth = true});
}

void REWARD_BUTTON::leave() {
    setParent(own(), window_);
    sendSignal(*this, "UPDATE", window_);
    setPosition(own(), {0, 10000, 0});
}

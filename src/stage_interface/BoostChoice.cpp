#include "stage_interface/BoostChoice.h"

#include <map>

#include "core/_PlayerDATA.h"
#include "engine/animation.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "language/Words.h"
#include "progress/StageTable.h"

void BoostChoice::putAway() {
    slides_.begin(display_.B_SHOP, kClip, {.speed = -500});
    shadeFade_.begin(1, 0, 8, {.smooth = true});
}

void BoostChoice::open() {
    const ObjectRef panel = display_.B_SHOP;
    switchOn(panel);
    slides_.begin(panel, kClip);
    const auto begin = [&](const char* part, const char* clip) {
        const ObjectRef object = childNamed(panel, part, Depth::withDescendants);
        if (auto* animation = ownerOn<Animation>(object)) animation->play(clip);
    };
    begin("TIME LEFT", "TIME TO CHOOSE");
    begin("GO", "GO COMES");

    World& world = display_.world();
    const int number = read(profile_, &PlayerDATA::STAGE_NUMBER);
    const StageFigures& stage = world.shared<StageTable>().of(number);
    showExtras(number);
    if (!stage.headStart) switchOff(display_.HIDE_SPECIFIC);
    if (!stage.revive)
        write(childNamed(panel, "HINT"), &Label::text,
              world.shared<Words>().of("NO REVIVE IN THIS STAGE"));
}

void BoostChoice::showExtras(int stage) {
    const std::map<int, ObjectList> ofOneStage{
        {4, {display_.S4}}, {7, {display_.S7}}, {10, display_.S10}, {11, display_.S11},
        {12, display_.S12}, {13, display_.S13}, {14, display_.S14}, {15, display_.S15}};
    const auto found = ofOneStage.find(stage);
    switchOn(found == ofOneStage.end() ? display_.S_OTHER : found->second);
}

void BoostChoice::openForLesson() {
    switchOn(display_.B_SHOP);
    lessonOpens_.begin(display_.B_SHOP, kClip);
}

// The game nearly stands still then; whoever teaches sets it going again.
void BoostChoice::beginLesson() { display_.world().clock.set(0.001f); }

void BoostChoice::close() {
    closes_.begin(display_.B_SHOP, kClip, {.speed = -1});
    flightLabels_.show();
}

void BoostChoice::beginFlight() {
    switchOff(display_.B_SHOP, Depth::withDescendants);
    film_.start();
}

void BoostChoice::endSale() {
    for (const ObjectRef& button : buttons()) switchComponent(button, "collider", false);
    buttonFade_.begin(1, 0, 0.25f, {.smooth = true});
}

void BoostChoice::fadeButtons(float alpha) {
    for (const ObjectRef& button : buttons()) write(button, &PanelAlpha::alpha, alpha);
    write(childNamed(display_.B_SHOP, "FULL"), &PanelAlpha::alpha, 1 - alpha);
}

void BoostChoice::fadeShade(float alpha) { setAlpha<Sprite>(shade_, alpha); }

ObjectList BoostChoice::buttons() const {
    return {display_.BUY_DRONES,    display_.BUY_ARTSTRIKE, display_.BUY_SATELLITE,
            display_.BUY_AIRSTRIKE, display_.BUY_FLAYERS,   display_.BUY_HEAL};
}

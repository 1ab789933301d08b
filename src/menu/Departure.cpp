#include "menu/Departure.h"

#include "engine/assets.h"
#include "graph/library.h"
#include "services/FlurryMain.h"
#include "services/Flurry_dataCollection.h"

Departure::Departure(MainMenu& menu, PanelButtons& buttons) : menu_(menu) {
    menu.onSignal("PLAY", [this] { leave(); });
    buttons.add("PLAY", [this, &buttons](ObjectRef button) {
        sendSignal(menu_, "PLAY");
        menu_.world().shared<FlurryMain>().HelicToPlay(0);
        buttons.answer(button);
    });
}

void Departure::leave() {
    const std::string stage = menu_.chosenStage();
    write(menu_.GlobalDATA, &Flurry_dataCollection::s_n, toInt(stage));
    const auto scene = sceneOf(stage);
    if (!scene) return;
    menu_.world().preferences().set(WayIntoStage::kLastStage, *scene);
    wayIn_.take(*scene);
}

// The part played last, if it was of this stage.
std::optional<std::string> Departure::sceneOf(const std::string& stage) const {
    if (menu_.world().assets().findScene(stage)) return stage;  // it has no parts
    const std::string last = menu_.world().preferences().text(WayIntoStage::kLastStage);
    const bool again = last.substr(0, last.find('_')) == stage;
    return WayIntoStage::partToPlay(again ? last : stage + "_1");
}

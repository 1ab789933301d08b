#include "menu/StageChoice.h"

#include "core/chosen_stage.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "menu/map_stage_button.h"

StageChoice::StageChoice(MainMenu& menu)
    : menu_(menu),
      markers_(
          menu, [this](ObjectRef marker) { sendSignal(menu_, "U", marker); },
          [this] {
              if (missions_) sendSignal(menu_, "UPDATE", missions_);
          }) {
    menu.onSignal("SST", [this] { store(); });
    menu.onStart([this] {
        numbers_ = findTagged(menu_, "CHOSEN_STAGE");
        showNumber();
        for (const ObjectRef child : childrenOf(findObject(menu_, "MAP")))
            if (graphOn<map_stage_button>(child)) menu_.MAP_Stages.push_back(child);
    });
}

void StageChoice::choose(ObjectRef stage) {
    menu_.MapSelectButton_hited = stage;
    sendSignal(menu_, "SST");
}

// What was touched last may be a button: then the chosen stage stays.
void StageChoice::store() {
    const std::string stage = nameOf(menu_.MapSelectButton_hited);
    if (stage.empty() || stage.find_first_not_of("0123456789") != stage.npos) return;
    menu_.sound(menu_.s_stageSelected);
    menu_.world().preferences().set(kChosenStage, stage);
    showNumber();
    if (map_) sendSignal(menu_, "U", map_);
    markers_.begin(menu_.MAP_Stages);
}

void StageChoice::showNumber() {
    for (const ObjectRef label : numbers_) write(label, &Label::text, menu_.chosenStage());
}

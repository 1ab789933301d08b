#include "stage_interface/INGAME_GUI_PREPARE.h"

#include "graph/library.h"
#include "stage_interface/parts.h"

static const GraphType<INGAME_GUI_PREPARE> type{"INGAME_GUI_PREPARE"};

INGAME_GUI_PREPARE::INGAME_GUI_PREPARE() : parts_(std::make_unique<DisplayParts>(*this)) {
    onStart([this] {
        parts_->layout.choose();
        parts_->flightLabels.takeScore();
        parts_->slots.open();
    });
    onLateStart([this] { settle(); });
    onPerFrame([this] { parts_->layout.followScreen(); });

    onSignal("SHOW_BOOST_TUT", [this] { parts_->boosts.openForLesson(); });
    onSignal("SHOW_BOOST", [this] { parts_->boosts.open(); });
    onSignal("HIDE_BOOST", [this] { parts_->boosts.close(); });
    onSignal("HIDE_ACT_BOOSTS", [this] { parts_->boosts.endSale(); });
    onSignal("SHOW_REVIVE", [this] { switchOn(revive_, Depth::withDescendants); });
    onSignal("HIDE_REVIVE", [this] { switchOff(revive_, Depth::withDescendants); });

    onFocus([this](bool) { parts_->pause.noteFocus(); });
    onSignal("SET PAUSE", [this] { parts_->pause.open(); });
    onSignal("UNPAUSE", [this] { parts_->pause.resume(); });
    onGraphState({}, [this] { parts_->pause.letGo(); }, {});  // nobody could end it any more
    onSignal("CONTROLS", [this] { parts_->steering.apply(); });
    onSignal("SET RECORD", [this] { parts_->film.showSwitch(); });
    onSignal("SET MM DATA", [this] { parts_->missions.show(); });
}
INGAME_GUI_PREPARE::~INGAME_GUI_PREPARE() = default;

// What the flight doesn't need yet is put away.
void INGAME_GUI_PREPARE::settle() {
    parts_->boosts.putAway();
    parts_->flightLabels.hide();
    parts_->pause.putAway();
    for (const ObjectRef& anchored : UIAnchors) removeComponent(anchored, "widget anchor");
    settled_.begin(2);
}

void INGAME_GUI_PREPARE::beginFlight() {
    parts_->pause.heedFocus();
    // The first flight has no boost panel that would make room for them.
    if (!world().preferences().flag("tut_gc")) parts_->flightLabels.show();
}

#include "results/MD_comersial.h"

#include "core/_PlayerDATA.h"
#include "engine/input.h"
#include "services/DUreManagerStat.h"

static const GraphType<MD_comersial> type{"MD_comersial"};

MD_comersial::MD_comersial() {
    onGraphState([this] { behind_.begin(); }, {}, {});
    onLateStart([this] { sendSignal(*this, "SHOW"); });
    onSignal("SHOW", [this] { show(); });
    onSignal("CLOSE", [this] { close(); });
    onKeys([this] { feelTap(); });
}

void MD_comersial::show() {
    switchOn(CAMERA, Depth::withDescendants);
    CHECK_BOOL = false;
    beforeClose_.begin(3);
}

void MD_comersial::close() {
    behind_.end();
    beforeEnd_.begin(0.2f);
}

void MD_comersial::feelTap() {
    if (CHECK_BOOL) return;
    auto& reports = shared<DUreManagerStat>();
    const ObjectRef button = tap_.pressed();
    const int stage = read(profile_, &PlayerDATA::STAGE_NUMBER);
    if (button && button == Z_CLOSE) {
        reports.closePlakat(stage);
        leave();
    } else if (button && button == Z_OK) {
        reports.openPlakat(stage);
        leave();
    } else if (input().wasReleased(key::escape)) {  // its press would reach the results
        leave();
    }
}

void MD_comersial::leave() {
    CHECK_BOOL = true;
    MDPlakatClosed = true;
    sendSignal(*this, "CLOSE");
}

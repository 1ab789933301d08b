// Asks the player to rate the game: the stars and the button lead to its page in the store.
#include "engine/input.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "interface/Freeze.h"
#include "interface/Tap.h"
#include "services/DUreManager.h"

class rateUS final : public LogicGraph {
public:
    rateUS();
    EXPOSE(CHECK_BOOL, Z_CLOSE, Z_OK, DESCRIPTION, DESCRIPTION_lenght, CAMERA)

    bool CHECK_BOOL = true;  // deaf
    NamedObject Z_CLOSE{*this, "RESTORE"}, Z_OK{*this, "RESTORE"};
    ObjectRef DESCRIPTION, CAMERA;
    int DESCRIPTION_lenght = 25;  // letters in a line

private:
    void begin();
    void show();
    void feelTouch();
    void close();

    NamedObject hub_{*this, "_GlobalDATA"}, services_{*this, "_ZezeDevo"};
    Freeze behind_{*this};
    Tap tap_{*this, CAMERA, layer::normal, &CHECK_BOOL};
    ClipPlay opens_{*this, [this] { CHECK_BOOL = false; }},
        closes_{*this, [this] { destroy(own()); }};
};

static const GraphType<rateUS> type{"rateUS"};

rateUS::rateUS() {
    onGraphState([this] { behind_.begin(); }, {}, {});
    onStart([this] { begin(); });
    onLateStart([this] { sendSignal(*this, "SHOW"); });
    onSignal("SHOW", [this] { show(); });
    onKeys([this] { feelTouch(); });
    onSignal("CLOSE", [this] { close(); });
}

void rateUS::begin() {
    rename(own(), "RateUS");
    if (hub_ && services_)
        write(DESCRIPTION, &Label::text, shared<DUreManager>().getRateText(DESCRIPTION_lenght));
}

void rateUS::show() {
    opens_.begin(own(), "showRate");
    switchOn(CAMERA, Depth::withDescendants);
}

void rateUS::feelTouch() {
    if (const ObjectRef button = tap_.pressed()) {
        const bool rates = nameOf(button) == nameOf(Z_OK) && nameOf(button) != nameOf(Z_CLOSE);
        if (rates) shared<DUreManager>().goToMarket();
        if (rates || nameOf(button) == nameOf(Z_CLOSE)) sendSignal(*this, "CLOSE");
    }
    if (!CHECK_BOOL && input().wentDown(key::escape)) sendSignal(*this, "CLOSE");
}

void rateUS::close() {
    CHECK_BOOL = true;
    closes_.begin(own(), "showRate", {.speed = -1});
}

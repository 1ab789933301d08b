#pragma once
// The window that sells one helicopter for money while its offer is on.
#include "graph/Held.h"
#include "graph/library.h"
#include "graph/steps.h"
#include "interface/Patience.h"
#include "interface/Tap.h"

class SALES_HELIC final : public LogicGraph {
public:
    SALES_HELIC();

    NamedObject TIME_OBJ{*this, "TIME"}, PRICE{*this, "PRICE"};
    NamedObject BUY{*this, "BUY"}, CLOSE{*this, "CLOSE"}, Camera_OBJ{*this, "Camera"};
    std::string HELIC_SHOP_NUMBER;  // the helicopter's place in the hangar
    ObjectList All_HELICLots;

    EXPOSE(TIME_OBJ, PRICE, BUY, CLOSE, Camera_OBJ, HELIC_SHOP_NUMBER, All_HELICLots)

private:
    void open();
    void show();
    bool isOffered() const;
    void countDown();
    void feel();
    void buy();
    void awaitStore();
    void deliver();
    void leave();
    void end();

    NamedObject helicopters_{*this, "HelicsBar"};
    Hold<bool> menuCovered_{*this};
    Tap tap_{*this, Camera_OBJ, layer::normal};
    ObjectRef ring_;
    Patience patience_;
    bool ready_ = false;  // takes taps
    bool sold_ = false;
    ClipPlay shows_{*this, [this] { ready_ = true; }}, goes_{*this, [this] { end(); }};
    Delay second_{*this, [this] { sendSignal(*this, "TIME"); }},
        storePause_{*this, [this] { awaitStore(); }};
    ForEach<ObjectRef> items_;
};

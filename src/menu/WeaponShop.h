#pragma once
// The weapon shop of the hangar: it comes up below the helicopter, which stays in view.
#include "menu/HangarStrips.h"
#include "menu/PanelButtons.h"
#include "menu/Screens.h"

class WeaponShop {
public:
    WeaponShop(MainMenu& menu, PanelButtons& buttons, Screens& screens, HangarStrips& strips);

    bool isOpen() const { return open_; }
    // Until the weapons are there; and what leaves sells nothing any more.
    bool busy() const { return weapons_.running() || comes_.running() || goes_.running(); }
    void goBack();  // to the hangar

private:
    void enter(ObjectRef button);
    void open();
    void close();
    void leave();

    MainMenu& menu_;
    Screens& screens_;
    HangarStrips& strips_;
    NamedObject hangar_{menu_, "Shop_GUI"}, shop_{menu_, "Shop_Ammo"};
    bool open_ = false;
    ClipPlay parks_{menu_}, comes_{menu_}, goes_{menu_, [this] { leave(); }};
    ForEach<ObjectRef> weapons_;
};

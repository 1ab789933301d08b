#pragma once
// The buttons of helicopters and weapons in the hangar. What costs coins is paid here; the item
// then hears what it was for, and all others look at themselves again.
#include "core/Purse.h"
#include "menu/MainMenu.h"

class HangarButtons {
public:
    explicit HangarButtons(MainMenu& menu);
    void press(ObjectRef button);
    bool busy() const { return helicopters_.running() || weapons_.running(); }

private:
    void buyHelicopter(ObjectRef item);
    void buyWeapon(ObjectRef item);
    void upgradeWeapon(ObjectRef item);
    bool pay(int price);
    void checkHelicopters();
    void checkWeapons();

    MainMenu& menu_;
    Purse purse_{menu_};
    NamedObject profile_{menu_, "_PlayerDATA"}, bar_{menu_, "HelicsBar"};
    ForEach<ObjectRef> helicopters_, weapons_;
};

#pragma once
// The three strips of the hangar that a finger can move: helicopters, guns and missiles.
#include "menu/MainMenu.h"

class HangarStrips {
public:
    explicit HangarStrips(MainMenu& menu) : menu_(menu) {}

    void grab();  // a finger comes down behind the panel

private:
    MainMenu& menu_;
    NamedObject camera_{menu_, "MainShopCamera"}, helicopters_{menu_, "HelicsBar"};
    ObjectRef held_;
};

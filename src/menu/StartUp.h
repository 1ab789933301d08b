#pragma once
// The menu's first moments: it waits for the hub, and opens on the map, or where the player wanted
// to go after a flight.
#include "menu/MainMenu.h"

class StartUp {
public:
    explicit StartUp(MainMenu& menu);

private:
    void awaitHub();
    void enter();
    void playMusic();
    void awaitCurtain();

    MainMenu& menu_;
    NamedObject hangar_{menu_, "Shop_GUI"};
    TimedGate look_{menu_};
    ClipPlay parks_{menu_, [this] { enter(); }};
    Delay hubPause_{menu_, [this] { awaitHub(); }}, musicPause_{menu_, [this] { playMusic(); }};
};

#pragma once
// The back key leads one screen back; on the map it asks whether to leave the game.
#include "interface/Tap.h"
#include "menu/MainMenu.h"

class QuitWindow {
public:
    explicit QuitWindow(MainMenu& menu);

private:
    void goBack();
    void feel();
    void open();
    void close();

    static constexpr const char* kClip = "EXITGAME_WINDOW";  // lets it drop into view

    MainMenu& menu_;
    NamedObject camera_{menu_, "TopPanel_Camera"};
    Tap tap_{menu_, camera_, layer::interface};
    bool open_ = false;
    ClipPlay opens_, closes_;
};

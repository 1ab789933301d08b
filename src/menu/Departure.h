#pragma once
// "PLAY": which scene the chosen stage begins with, and the way there.
#include <optional>

#include "menu/PanelButtons.h"
#include "stage_interface/WayIntoStage.h"

class Departure {
public:
    Departure(MainMenu& menu, PanelButtons& buttons);

private:
    void leave();
    std::optional<std::string> sceneOf(const std::string& stage) const;

    MainMenu& menu_;
    WayIntoStage wayIn_{menu_};
};

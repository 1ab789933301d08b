#pragma once
// Where a touch goes: a press on the panel is its button's, any other is for the map or the hangar
// behind it.
#include "interface/Tap.h"
#include "menu/HangarStrips.h"
#include "menu/PanelButtons.h"
#include "menu/StageStrip.h"

class TopPanel {
public:
    TopPanel(MainMenu& menu, PanelButtons& buttons, StageStrip& strip, HangarStrips& hangarStrips);

private:
    void feel();
    void press(ObjectRef button);
    void pressLate();
    void handOn();

    MainMenu& menu_;
    PanelButtons& buttons_;
    StageStrip& strip_;
    HangarStrips& hangarStrips_;
    NamedObject camera_{menu_, "TopPanel_Camera"};
    Tap tap_{menu_, camera_, layer::interface};
    ObjectRef late_;  // pressed while a stage was being chosen
};

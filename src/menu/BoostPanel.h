#pragma once
// The panel on which boosts are upgraded for coins. It lies in front of the hangar, far away while
// it is closed.
#include "menu/PanelButtons.h"

class BoostPanel {
public:
    BoostPanel(MainMenu& menu, PanelButtons& buttons);

    bool isOpen() const { return open_; }
    void close(ObjectRef button = {});

private:
    void open(ObjectRef button);
    void buy(ObjectRef button);
    void park();

    MainMenu& menu_;
    PanelButtons& buttons_;
    NamedObject closeButton_{menu_, "close_BU"}, sale_{menu_, "SALES_HELIC"};
    bool open_ = false;
};

#pragma once
// The buttons of the top panel. Each part of the menu says what its own ones do; they are told by
// name, so a name may stand in several places.
#include <functional>
#include <map>
#include <string>

#include "interface/Pulse.h"
#include "menu/MainMenu.h"

class PanelButtons {
public:
    using Press = std::function<void(ObjectRef button)>;

    explicit PanelButtons(MainMenu& menu);

    void add(const char* name, Press press) { presses_[name] = std::move(press); }
    void press(ObjectRef button);
    bool busy() const { return pulse_.running(); }
    // The button shows that it was pressed.
    void answer(ObjectRef button, const char* effect = "PRESS_FX");

private:
    MainMenu& menu_;
    std::map<std::string, Press, std::less<>> presses_;
    NamedObject sale_{menu_, "SALES_HELIC"}, map_{menu_, "MapCamera"};
    Pulse pulse_{menu_, [this](ObjectRef button) { answer(button); }};
};

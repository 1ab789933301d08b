#pragma once
// Lets the text of the label beside it begin with a large letter on the screen, or have `all` of
// them large, whatever the text does. Scene data knows it as "capital".
#include <string>

#include "engine/component.h"
#include "engine/variables.h"

class Capital final : public Component {
public:
    bool all = false;

    static void expose(Exposed<Capital>& values) { values.all<&Capital::all>(); }

    const std::string& shown(const std::string& text);

private:
    std::string text_, shown_;
};

#pragma once
// Lets the text of the label beside it begin with a large letter on the screen, whatever the text
// does. Scene data knows it as "capital".
#include <string>

#include "engine/component.h"

class Capital final : public Component {
public:
    const std::string& shown(const std::string& text);

private:
    std::string text_, shown_;
};

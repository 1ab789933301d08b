#pragma once
// Lets the label beside it show by how much its number has grown since it was `from`, whatever the
// text itself says. Scene data knows it as "growth".
#include <string>

#include "engine/component.h"
#include "engine/variables.h"

class Growth final : public Component {
public:
    int from = 0;

    static void expose(Exposed<Growth>& values) { values.all<&Growth::from>(); }

    const std::string& shown(const std::string& number);

private:
    int from_ = 0;  // of what is shown
    std::string number_, shown_;
};

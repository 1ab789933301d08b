#include "services/services.h"

#include <algorithm>
#include <cmath>

#include "core/IniFile.h"
#include "engine/texts.h"
#include "engine/world.h"

static constexpr const char* kFile = "abm.ini";
static constexpr const char* kFan = "com.quorvex.skyrend.achievement.013";

bool ABM::isAchFan() {
    if (unlocked_.empty()) unlocked_ = world_.shared<IniFile>().Load(kFile);
    return wholeNumber(unlocked_.get(kFan)).value_or(0) > 0;
}

void ABM::setAchFan(int myval) {
    constexpr double kSeconds = 10 * 3600;
    if (std::min(std::nearbyint(myval * 100.0 / kSeconds), 100.0) < 100) return;
    world_.log.info("SaveIf100");
    world_.shared<IniFile>().Append(kFile, {{kFan, "1"}});
    unlocked_.set(kFan, "1");
}

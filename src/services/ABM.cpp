#include "services/ABM.h"

#include <algorithm>
#include <cmath>

#include "core/IniFile.h"
#include "engine/texts.h"
#include "engine/world.h"
#include "services/social.h"

static constexpr const char* kFile = "abm.ini";

static std::string idOf(const Achievement& achievement) {
    return "com.quorvex.skyrend.achievement." + std::string(achievement.number);
}

bool ABM::isAch(const Achievement& achievement) {
    if (unlocked_.empty()) unlocked_ = world_.shared<IniFile>().Load(kFile);
    return wholeNumber(unlocked_.get(idOf(achievement))).value_or(0) > 0;
}

void ABM::setAch(const Achievement& achievement, int count) {
    if (achievement.goal > 0) {
        if (getRoundVal(count, achievement.goal) < 100) return;
        world_.log.info("SaveIf100");
    }
    unlocked_.set(idOf(achievement), "1");
    world_.shared<IniFile>().Append(kFile, {{idOf(achievement), "1"}});
    if (auto* centre = world_.shared<SocialDoor>().centre) centre->unlocked(idOf(achievement));
}

int ABM::getRoundVal(int myval, int maxval) {
    return static_cast<int>(std::min(std::nearbyint(myval * 100.0 / maxval), 100.0));
}

#include "stage/CARIER.h"

#include "combat/units.h"
#include "core/GlobalVariables.h"
#include "units/ground/Unit_ForwardMove.h"

static const GraphType<CARIER> type{"CARIER"};

bool CARIER::findParts() {
    const auto find = [this](ObjectRef& part, ObjectRef parent, const char* name) {
        part = childNamed(parent, name);
        if (!part) tellMissing(*this, std::string("a part named \"") + name + "\"");
        return static_cast<bool>(part);
    };
    return find(COINS_SPAWN_LOCATOR, own(), "COINS SPAWN LOCATOR") && find(ART, own(), "ART") &&
           find(CARIER_HP, own(), "CARIER_HP") && find(HP, CARIER_HP, "HEALTH") &&
           find(BACK, CARIER_HP, "BACK");
}

int CARIER::takeHarmOf(ObjectRef hitter) {
    const ObjectRef rammer = rootOf(hitter);
    const int harm = wrapAdd(read(rammer, &Unit_ForwardMove::Health), damageOf(hitter));
    write(rammer, &Unit_ForwardMove::Health, 0);
    write(hitter, &GlobalVariables::Damage, 0);
    return harm;
}

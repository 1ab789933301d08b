#include "stage/waking.h"

#include "graph/library.h"

namespace {

// A kamikaze lines up with the helicopter and shows a sign, which sets it going when it has
// blinked.
void warnOfKamikaze(const LogicGraph& zone, ObjectRef unit) {
    const ObjectRef signPlace = childNamed(unit, "WarningSign"), line = childNamed(unit, "RedLine");
    if (!signPlace || !line)
        return zone.world().log.runtime(
            Log::warning, nameOf(unit) + " lacks \"WarningSign\" or \"RedLine\"; it stays asleep.");
    setLayer(line, layer::interface, Depth::withDescendants);
    Vec3 place = positionOf(unit);
    place.x = positionOf(findObject(zone, "Helic")).x;
    setPosition(unit, place);
    setParent(spawn(zone, "", "WarningSign", signPlace), unit);
}

// The marker hangs one, two or three levels below its unit, as the names above it tell.
void wakeUnit(const LogicGraph& zone, ObjectRef marker,
              const std::vector<std::string>& components) {
    ObjectRef unit = parentOf(marker);
    if (!unit) return;
    if (!contains(nameOf(unit), "3Turrets")) {
        unit = parentOf(unit);
        const std::string name = nameOf(unit);
        if (contains(name, "AnimContainer")) unit = parentOf(unit);
        if (!unit) return;
        if (contains(name, "Kamikazy")) {
            destroy(marker);
            return warnOfKamikaze(zone, unit);
        }
    }
    switchComponents({unit}, components, true);
    destroy(marker);
    sendSignal(zone, "AWAKE", unit);
}

}  // namespace

void wakeUp(const LogicGraph& zone, ObjectRef touched, const std::vector<std::string>& components) {
    if (hasTag(touched, "spawner")) {
        wakeUnit(zone, touched, components);
    } else if (hasTag(touched, "slowDown")) {
        switchComponent(touched, "SlowDown_Component", true);
    } else if (hasTag(touched, "bossActivator")) {
        if (!parentOf(touched)) return;
        switchComponent(parentOf(touched), "BossLogic_Component", true);
        destroy(touched);
    }
}

#include "player/Assembly.h"

#include "core/GlobalVariables.h"
#include "engine/visuals/model.h"
#include "graph/library.h"
#include "player/equipped.h"

void Assembly::goOn(const char* signal) {
    sendSignal(player_, signal);
    player_.world().log.info(signal);
}

void Assembly::equipHelicopter() {
    name_ = equippedHelicopter(player_.world());
    model_ = spawn(player_, "", name_, geometry_);
    setParent(model_, geometry_);
    player_.PlayerHealth = player_.DEFAULT_HEALTH = read(model_, &GlobalVariables::Unit_Health);
    goOn("EquipGUN");
}

void Assembly::equipGuns() {
    if (!weapons_.mountGuns()) stayGrounded();
}

void Assembly::equipMissiles() {
    if (!weapons_.mountMissiles()) stayGrounded();
}

void Assembly::findMuzzles() {
    if (!weapons_.findMuzzles()) return stayGrounded();
    goOn("GUI_prepare");
}

void Assembly::stayGrounded() {
    player_.world().log.runtime(Log::error, "The helicopter \"" + name_ +
                                                "\" can't start: it needs mounts for guns and "
                                                "missiles, muzzles and missile launchers.");
}

void Assembly::hangFlare() {
    setParent(flare_, cameraContainer_);
    goOn("SetingGameData");
}

void Assembly::prepareFlight() {
    player_.ShowDamage_On = childrenTagged(geometry_, "mesh", Depth::withDescendants);
    for (const ObjectRef& mesh : meshes()) write(mesh, &Model::aboveSmoke, true);
    weapons_.load();
    goOn("LoadSOUNDS");
}

ObjectList Assembly::meshes() const {
    ObjectList all = weapons_.mounted();
    all.insert(all.end(), player_.ShowDamage_On.begin(), player_.ShowDamage_On.end());
    return all;
}

void Assembly::loadSounds() {
    flight_.startEngine(model_);
    weapons_.loadSounds();
    goOn("ReadyToPlay");
}

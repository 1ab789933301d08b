// The helicopter with its guns and missiles, as the player has equipped it.
#include <algorithm>

#include "core/GlobalVariables.h"
#include "core/_SOUND_COLLECTION.h"
#include "player/PlayerControls.h"

void PlayerControls::equipHelicopter() {
    modelName_ = world().preferences().text("equipedHELIC", "H01");
    model_ = spawn(*this, "", modelName_, geometry_);
    setParent(model_, geometry_);
    PlayerHealth = DEFAULT_HEALTH = read(model_, &GlobalVariables::Unit_Health);
    nextStep("EquipGUN");
}

void PlayerControls::equipGuns() {
    const ObjectList slots = childrenTagged(geometry_, "G_SLOT", Depth::withDescendants);
    if (slots.empty()) return stayGrounded();
    gunName_ = world().preferences().text("equipedG", "G1");
    gunSlots_.begin(slots);
}

void PlayerControls::equipMissiles() {
    M_SLOTS = childrenTagged(geometry_, "M_SLOT", Depth::withDescendants);
    if (M_SLOTS.empty()) return stayGrounded();
    missileName_ = world().preferences().text("equipedM", "M1");
    missileSlots_.begin(M_SLOTS);
}

void PlayerControls::mount(ObjectRef slot, const std::string& weapon) {
    const ObjectRef model =
        spawnAt(*this, "", weapon + "_m", positionOf(slot), rotationOf(slot), slot);
    setScale(model, {1.5f, 1.5f, 1.5f});
    mounted_.push_back(model);
}

void PlayerControls::loadWeapons() {
    const Preferences& stored = world().preferences();
    GUN_SHOOT_INTERVAL = stored.number("G_SHOOT_INTERVAL", 0.1f);
    GUN_RELOAD_TIME = stored.number("G_RELOAD_TIME", 0);
    GUN_BULLETS_COUNT = stored.integer("G_BULLETS_COUNT", 5);
    GUN_DAMAGE = stored.integer("G_DAMAGE", 1);
    GUN_VISUAL_PREFAB = stored.text("G_VISUAL_PREFAB", "G1_BULLET");
    MISS_SHOOT_INTERVAL = stored.number("M_SHOOT_INTERVAL", 0.1f);
    MISS_RELOAD_TIME = stored.number("M_RELOAD_TIME", 1);
    MISS_BULLETS_COUNT = stored.integer("M_BULLETS_COUNT", 2);
    MISS_DAMAGE = stored.integer("M_DAMAGE", 10);
    MISS_VISUAL_PREFAB = stored.text("M_VISUAL_PREFAB", "M1_BULLET");
}

void PlayerControls::loadSounds() {
    using Sounds = SOUND_COLLECTION;
    engineSounds_ = true;
    const auto take = [this](ShotSounds& sounds, std::vector<std::string> Sounds::*clips,
                             float Sounds::*volume) {
        const auto more = read(system_, clips);
        sounds.clips.insert(sounds.clips.end(), more.begin(), more.end());
        sounds.volume = read(system_, volume);
    };
    const auto gunIsOneOf = [this](std::initializer_list<const char*> names) {
        return std::ranges::count(names, gunName_) > 0;
    };
    if (gunIsOneOf({"G1", "G3", "G4", "G6", "G8"}))
        take(gunSounds_, &Sounds::GUN, &Sounds::GUN_Volume);
    else if (gunIsOneOf({"G2", "G5", "G7", "G9"}))
        take(gunSounds_, &Sounds::MG, &Sounds::MG_Volume);
    else if (gunIsOneOf({"G10", "G11"}))
        take(gunSounds_, &Sounds::G_45mm, &Sounds::G_45mm_Volume);

    if (MISS_VISUAL_PREFAB == "M1_BULLET")
        take(missileSounds_, &Sounds::MissBig, &Sounds::MissBig_Volume);
    else if (MISS_VISUAL_PREFAB == "M3_BULLET")
        take(missileSounds_, &Sounds::MissSmall, &Sounds::MissSmall_Volume);
    else
        take(missileSounds_, &Sounds::MissVeryBig, &Sounds::MissVeryBig_Volume);
    nextStep("ReadyToPlay");
}

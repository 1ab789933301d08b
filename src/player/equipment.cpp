// The guns and missiles that the player has chosen are mounted on the helicopter.
#include <algorithm>

#include "core/_SOUND_COLLECTION.h"
#include "graph/library.h"
#include "player/Weapons.h"
#include "player/equipped.h"

Weapons::Weapons(PlayerControls& player, const FlightView& view, Action guns, Action missiles)
    : player_(player),
      view_(view),
      missileSlots_(
          player, [this](const ObjectRef& slot) { mount(slot, missileName_); },
          std::move(missiles)),
      gunSlots_(
          player, [this](const ObjectRef& slot) { mount(slot, gunName_); }, std::move(guns)) {}

bool Weapons::mountGuns() {
    const ObjectList slots = childrenTagged(geometry_, "G_SLOT", Depth::withDescendants);
    gunName_ = equipped(player_.world(), "equipedG", "G1", "_m");
    if (!slots.empty()) gunSlots_.begin(slots);
    return !slots.empty();
}

bool Weapons::mountMissiles() {
    ObjectList& slots = player_.M_SLOTS;
    slots = childrenTagged(geometry_, "M_SLOT", Depth::withDescendants);
    missileName_ = equipped(player_.world(), "equipedM", "M1", "_m");
    if (!slots.empty()) missileSlots_.begin(slots);
    return !slots.empty();
}

void Weapons::mount(ObjectRef slot, const std::string& weapon) {
    const ObjectRef model =
        spawnAt(player_, "", weapon + "_m", positionOf(slot), rotationOf(slot), slot);
    setScale(model, {1.5f, 1.5f, 1.5f});
    mounted_.push_back(model);
}

bool Weapons::findMuzzles() {
    muzzles_ = childrenTagged(geometry_, "G_LOCATOR", Depth::withDescendants);
    launchers_ = childrenTagged(geometry_, "M_LOCATOR", Depth::withDescendants);
    return !muzzles_.empty() && !launchers_.empty();
}

void Weapons::load() {
    const Preferences& stored = player_.world().preferences();
    player_.GUN_SHOOT_INTERVAL = stored.number("G_SHOOT_INTERVAL", 0.1f);
    player_.GUN_RELOAD_TIME = stored.number("G_RELOAD_TIME", 0);
    player_.GUN_BULLETS_COUNT = stored.integer("G_BULLETS_COUNT", 5);
    player_.GUN_DAMAGE = stored.integer("G_DAMAGE", 1);
    player_.GUN_VISUAL_PREFAB = equipped(player_.world(), "G_VISUAL_PREFAB", "G1_BULLET");
    player_.MISS_SHOOT_INTERVAL = stored.number("M_SHOOT_INTERVAL", 0.1f);
    player_.MISS_RELOAD_TIME = stored.number("M_RELOAD_TIME", 1);
    player_.MISS_BULLETS_COUNT = stored.integer("M_BULLETS_COUNT", 2);
    player_.MISS_DAMAGE = stored.integer("M_DAMAGE", 10);
    player_.MISS_VISUAL_PREFAB = equipped(player_.world(), "M_VISUAL_PREFAB", "M1_BULLET");
}

void Weapons::loadSounds() {
    using Sounds = SOUND_COLLECTION;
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
    else
        take(gunSounds_, &Sounds::G_45mm, &Sounds::G_45mm_Volume);

    if (player_.MISS_VISUAL_PREFAB == "M1_BULLET")
        take(missileSounds_, &Sounds::MissBig, &Sounds::MissBig_Volume);
    else if (player_.MISS_VISUAL_PREFAB == "M3_BULLET")
        take(missileSounds_, &Sounds::MissSmall, &Sounds::MissSmall_Volume);
    else
        take(missileSounds_, &Sounds::MissVeryBig, &Sounds::MissVeryBig_Volume);
}

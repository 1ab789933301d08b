#pragma once
// A piece of a stage: the player's frame with its camera and steering surface, and units from their
// templates. Units face the player, who comes from below.
#include <algorithm>

#include "core/GlobalVariables.h"
#include "core/_PlayerDATA.h"
#include "stage.h"

struct Battlefield : TestStage {
    explicit Battlefield(const WorldOptions& options = {}) : TestStage(options) {
        for (const char* name : {"_ActivatedUnits", "BULLETS_CONTAINER", "Bulletspawn location"})
            object(name);
        world.spawn("STAGE/_PlayerControls", {}, {}, "_PlayerControls");
        helicopter()->setLocalPosition({0, 0, -250});
        helicopter()->setLayer(layer::hidden);  // shots fly on, so that they can be counted
        world.destroy(*world.find("DeactivationArea"));
    }
    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");

    ObjectRef helicopter() { return world.find("Helic"); }
    int shots() { return static_cast<int>(childrenOf(world.find("BULLETS_CONTAINER")).size()); }

    // Placed as in a scene: named like its template.
    ObjectRef place(std::string_view recipe, Vec3 position = {0, -150, 300}) {
        const ObjectRef unit = spawn("UNITS/" + std::string(recipe), position);
        unit->setName(recipe);
        setAngles(unit, {0, 180, 0});
        return unit;
    }
    // As a zone of the stage does when the unit comes into play, or when it leaves it.
    template <class Unit>
    void signal(ObjectRef unit, const char* order) {
        unit->component<GraphHolder<Unit>>()->setOn(true);
        sendSignal(*graphOn<Unit>(unit), "AWAKE", unit);
        sendSignal(*graphOn<Unit>(unit), order, unit);
    }
    // The same by the holder's name.
    void wake(ObjectRef unit, std::string_view holder, const char* order = "A") {
        switchComponent(unit, holder, true);
        send("AWAKE", unit);
        send(order, unit);
    }
    int copies(const std::string& name) { return count(name + " copy"); }
    // Units blow up each in its own way. What falls burning bursts once more, as a rocket does.
    int explosions() {
        int found = 0;
        world.eachObject([&](const SceneObject& object) {
            found += object.name().starts_with("Explosion") &&
                     !object.name().starts_with("ExplosionFromRocket");
        });
        return found;
    }
    // Placed, set up and woken.
    template <class Unit>
    Unit& enter(std::string_view recipe, Vec3 position = {0, -150, 300}) {
        const ObjectRef unit = place(recipe, position);
        run(0.1f);
        signal<Unit>(unit, "A");
        return *graphOn<Unit>(unit);
    }
    // A shot of the player's into the unit.
    void hit(ObjectRef unit, int damage, const char* tag = "") {
        const ObjectRef shot =
            box("player's shot", layer::playerShots, positionOf(unit) + Vec3{0, 15, 0}, {1, 1, 1});
        add<GlobalVariables>(shot).Damage = damage;
        shot->setTag(tag);
        run(0.04f);
        destroy(shot);
    }
    // What a unit has left, whichever way its graph spells it.
    int& health(ObjectRef unit) {
        const auto knows = [](const auto& component) {
            return component->type().variables()->find("HEALTH") != nullptr;
        };
        const bool capitals = std::ranges::any_of(unit->components(), knows);
        return value<int>(unit, capitals ? "HEALTH" : "Health");
    }
    void kill(ObjectRef unit) { hit(unit, 1000000); }
    // Takes this share of what the unit has left.
    void wound(ObjectRef unit, float share) {
        hit(unit, static_cast<int>(std::lround(static_cast<float>(health(unit)) * share)));
    }
};

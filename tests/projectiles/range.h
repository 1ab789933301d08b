#pragma once
// A shooting range: the objects that shots look for, and things to hit that count their hits.
#include "core/GlobalVariables.h"
#include "engine/visuals/particles.h"
#include "graph/library.h"
#include "stage.h"

struct Target final : LogicGraph {
    Target() {
        onContact({.begins = [this](ObjectRef by) {
            hits++;
            damage += read(by, &GlobalVariables::Damage);
        }});
    }
    int hits = 0, damage = 0;
};
inline const GraphType<Target> targetType{"Target"};

struct ShootingRange : TestStage {
    ShootingRange() {
        object("_ActivatedUnits");
        border = box("DeactivationArea", 25, {0, 0, -5000});
        border->setTag("deactivate");
        for (const char* emitter : {"impFX", "smlS", "SMOKE_DARK", "RshootFX", "glowFX"})
            world.add<ParticleSystem>(*object(emitter));
    }
    // Something that counts what hits it, 1 unit thin.
    Target& target(int layer, Vec3 place, Vec3 size = {40, 40, 1}) {
        return add<Target>(box("target", layer, place, size));
    }
    int emitted(const char* emitter) {
        return world.find(emitter)->component<ParticleSystem>()->askedFor();
    }

    ObjectRef border;
};

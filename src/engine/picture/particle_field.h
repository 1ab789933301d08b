#pragma once
// All particles in the air.
#include <set>

#include "engine/picture/effects.h"

class ParticleSystem;
class World;

class ParticleField {
public:
    explicit ParticleField(World& world);

    void advance(float seconds);  // game time: they stand still with it
    void show(PictureFrame& frame) const;

private:
    struct Live {
        const EffectLayer* look;
        Vec3 position, velocity;
        float age, life, scale, alpha, turn;
        uint8_t layer;
    };
    void feed(ParticleSystem& system, float seconds);
    const Effect* effectOf(const ParticleSystem& system);  // null: there is none of that name
    void emitAsked(ParticleSystem& system, const Effect& effect, Vec3 place);
    void emitSteadily(ParticleSystem& system, const Effect& effect, Vec3 before, Vec3 now,
                      float seconds);
    bool mayBeSeen(Vec3 source) const;
    // Null when there are too many.
    Live* emit(const EffectLayer& layer, const ParticleSystem& system, Vec3 position);
    float between(Vec2 range);

    World& world_;
    const Effects& effects_;
    std::set<std::string> toldMissing_;
    std::vector<Live> live_;
    std::vector<Vec3> eyes_;  // of the cameras in this frame
    uint32_t random_ = 1;     // of its own: the game's numbers do not depend on what is shown
};

#pragma once
// A source of particles. It only keeps what was asked for; the picture makes and moves them.
#include "engine/visuals/visual.h"

struct SingleParticle {
    Vec3 position = {}, velocity = {};
    float size = 1;      // times the effect's own
    float lifetime = 1;  // seconds
    Colour colour = {};  // only its alpha counts: every request of the game is black
};

class ParticleSystem final : public Visual {
public:
    std::string effect = "smoke";  // in assets/effects.json
    float rate = 0;                // particles per second
    bool emission = true;
    bool whileMoving = false;  // a trail: nothing comes from it while it hangs still
    float above = -10000;      // nothing comes from it while it is lower: fire goes out in water
    float lifetime = 0;        // seconds; 0: the effect's own
    float size = 1;            // times the effect's own

    ParticleSystem() : Visual(particles) {}
    EXPOSE(effect, rate, emission, whileMoving, above, lifetime, size)

    void emit(const SingleParticle& particle);
    void play() {
        playing_ = true;
        bursts_++;
    }
    void stop() { playing_ = false; }  // living particles end by themselves
    bool playing() const { return playing_; }

    // The same for an object and all below it.
    static void playAll(SceneObject& object);
    static void stopAll(SceneObject& object);

    int askedFor() const { return askedFor_; }  // single particles so far
    const SingleParticle& last() const { return last_; }

protected:
    void enable() override;

private:
    friend class ParticleField;
    bool playing_ = true;
    int askedFor_ = 0;
    int bursts_ = 0;  // that the picture has yet to show
    SingleParticle last_;
    std::vector<SingleParticle> waiting_;  // with a window only
    float due_ = 0;                        // of the next particle
    Vec3 before_;                          // where it was in the last frame
    bool seenBefore_ = false;
};

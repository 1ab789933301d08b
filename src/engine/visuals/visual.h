#pragma once
// Whatever can be seen of an object. The picture asks for all that are on; panels above them fade
// or hide them.
#include "engine/component.h"
#include "engine/roster.h"
#include "engine/variables.h"

class Visual : public Component {
public:
    float fade = 1;    // by the panels above, in this frame
    int placeOn = -1;  // in Visuals

protected:
    enum Kind : uint8_t { model, label, sprite, particles, scenery, kinds };
    explicit Visual(Kind kind) : kind_(kind) {}

    void enable() override;
    void disable() override;
    void destroyed() override;

private:
    friend class Visuals;
    Kind kind_;
};

class Model;
class Label;
class Sprite;
class ParticleSystem;
class Scenery;
class Panel;

// Everything that is on in a world, oldest first: world.shared<Visuals>().
class Visuals {
public:
    template <class Visit>
    void eachModel(Visit&& visit) {
        each<Model>(Visual::model, visit);
    }
    template <class Visit>
    void eachLabel(Visit&& visit) {
        each<Label>(Visual::label, visit);
    }
    template <class Visit>
    void eachSprite(Visit&& visit) {
        each<Sprite>(Visual::sprite, visit);
    }
    template <class Visit>
    void eachParticles(Visit&& visit) {
        each<ParticleSystem>(Visual::particles, visit);
    }
    template <class Visit>
    void eachScenery(Visit&& visit) {
        each<Scenery>(Visual::scenery, visit);
    }

    void startFrame();  // sets what the panels leave of everything below them

private:
    friend class Visual;
    friend class Panel;

    template <class Wanted, class Visit>
    void each(Visual::Kind kind, Visit&& visit) {
        on_[kind].walk([&](Visual& visual) { visit(static_cast<Wanted&>(visual)); });
    }

    Roster<Visual, &Visual::placeOn> on_[Visual::kinds];
    std::vector<Panel*> panels_;
};

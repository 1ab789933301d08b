#pragma once
// Plays a stage as a beginner would, through real touches: lines up with the next target, flies on
// to one that is out of reach, and dodges what hurts.
#include <optional>

#include "engine/world.h"

class Camera;

class Pilot {
public:
    // careless: flies straight into everything; hiding: stays where it was told to
    enum Skill { careful, careless, hiding };
    explicit Pilot(World& world, Skill skill = careful) : world_(world), skill_(skill) {}

    void act();                                // once a frame, before it
    void fly(Skill skill) { skill_ = skill; }  // from now on
    // Holds the finger at this share of the picture, {0, 0} its lower left corner; without one the
    // phone lies on the table.
    void hide(std::optional<Vec2> hideout) {
        skill_ = hiding;
        hideout_ = hideout;
    }
    // Presses a button in this frame and lets it go in the next; false when there is none in sight.
    bool tap(ObjectRef button, ObjectRef camera);
    bool tap(std::string_view button, std::string_view camera) {
        return tap(world_.find(button), world_.find(camera));
    }
    void letGo();

private:
    struct Danger {  // a box, in the frame's own axes: ahead is z, aside is x
        Vec3 middle, half;
        bool chasing;  // it comes from behind
    };

    bool answerWindow();
    void fly();
    void look(const SceneObject& frame);
    Vec3 towardTarget(Vec3 helicopter, float home) const;
    Vec3 dodge(Vec3 wanted, Vec3 helicopter) const;
    void steerTo(Vec3 finger);  // a place in the world
    void pointTo(Vec2 pixel);

    World& world_;
    Skill skill_;
    std::optional<Vec2> hideout_;
    bool pressed_ = false;
    int patience_ = 0;  // frames until it taps again
    std::vector<Vec3> targets_;
    std::vector<Danger> dangers_;
};

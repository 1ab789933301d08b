#pragma once
// Plays stage 1 as a beginner would, through real touches: lines up with the next target, and
// dodges a little.
#include "engine/world.h"

class Camera;

class Pilot {
public:
    enum Skill { careful, careless };  // careless: flies straight into everything
    explicit Pilot(World& world, Skill skill = careful) : world_(world), skill_(skill) {}

    void act();  // once a frame, before it
    // Presses a button in this frame and lets it go in the next; false when there is none in sight.
    bool tap(ObjectRef button, ObjectRef camera);
    bool tap(std::string_view button, std::string_view camera) {
        return tap(world_.find(button), world_.find(camera));
    }
    void letGo();

private:
    bool answerWindow();
    void fly();
    float wantedX(const SceneObject& frame, Vec3 helicopter) const;
    float dodge(float x, Vec3 helicopter) const;
    void steerTo(Vec3 place);

    World& world_;
    Skill skill_;
    bool pressed_ = false;
    int patience_ = 0;  // frames until it taps again
};

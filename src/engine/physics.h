#pragma once
// Colliders, bodies, contacts and rays. Nothing is pushed: contacts are only reported.
#include <memory>
#include <vector>

#include "engine/component.h"
#include "engine/variables.h"

class Collider : public Component {
public:
    Vec3 size{1, 1, 1};  // of a box
    float radius = 0;    // above 0: a sphere
    Vec3 centre;
    bool trigger = false;

    EXPOSE(size, radius, centre, trigger)

protected:
    void enable() override;
    void disable() override;

private:
    friend class Physics;
    friend class SceneObject;
    static constexpr uint32_t kNone = ~0u;
    uint32_t id_ = kNone;
    Collider* next_ = nullptr;  // on the same object
    uint32_t layersSeen_ = 0;   // since the last step
    uint32_t session_ = 0;      // a new one each time it is switched on
    bool unsettled_ = false;
    Vec3 swept_;  // the way it came since the last step by a straight motion
};

class Body : public Component {
public:
    float mass = 1, drag = 0, gravity = 0;  // gravity: downward acceleration
    Vec3 velocity;

    EXPOSE(mass, drag, gravity, velocity)

protected:
    void enable() override { wantPhysicsSteps(true); }
    void physicsStep() override;
};

struct RayResult {
    ObjectRef object;  // none: a miss
    Vec3 point;
    float distance = 0;
};

class Physics {
public:
    explicit Physics(World& world);
    ~Physics();

    RayResult ray(Vec3 from, Vec3 to, uint32_t layerMask);
    RayResult ray(Vec3 from, Vec3 direction, float length, uint32_t layerMask);

    bool meets(int layerA, int layerB) const;

    // While one stands, bodies are where they will have got to at the time of the picture, not only
    // where the last step left them.
    class Glimpse {
    public:
        explicit Glimpse(Physics& physics);
        ~Glimpse();

    private:
        Physics& physics_;
    };

private:
    friend class World;
    friend class Collider;
    friend class SceneObject;
    struct Contact;
    struct Contacts;

    void run(float gameSeconds);  // as many fixed steps as the time asks for
    void step();
    void note(SceneObject& moved);  // its colliders are placed anew before they are asked for
    void placeMoved();
    void place(SceneObject& object);
    void layerChanged(SceneObject& object);
    void unsettle(Collider& collider);
    void findContacts();
    void compareContacts();
    bool neverCut(const Collider& a, const Collider& b) const;
    void tell(const Contact& contact, int phase);

    World& world_;
    double due_ = 0;
    std::vector<ObjectRef> moved_;
    std::vector<std::pair<SceneObject*, Vec3>> shown_;  // ahead of their true places, these
    std::vector<Collider*> unsettled_;  // swept, or with a changed layer, since the last step
    std::unique_ptr<Contacts> contacts_;
};

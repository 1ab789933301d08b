#pragma once
// Turns what stands in the scene into the plain data of a frame.
#include "engine/picture/frame.h"
#include "engine/picture/particle_field.h"

class Model;
class Scenery;
class Label;
class Sprite;

class ScenePicture {
public:
    explicit ScenePicture(World& world) : world_(world), particles_(world) {}

    // Once a frame, after the world has advanced. Valid until the scene changes again.
    const PictureFrame& take();

private:
    void addCameras();
    void blow();  // the wind, at what sways
    void layAshes();
    Colour landBelow(Vec3 place) const;
    void add(Model& model);
    void add(const Scenery& scenery);
    void add(Label& label);
    void add(Sprite& sprite);
    bool maySee(Vec3 position, float radius) const;

    World& world_;
    ParticleField particles_;
    PictureFrame frame_;
    struct Wreck {
        Vec3 place;
        float ashen;
        size_t firstShape, endOfShapes;  // in the frame
    };
    std::vector<Wreck> wrecks_;
};

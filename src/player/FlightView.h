#pragma once
// The game camera's picture, and in it the plane on which the helicopter flies.
#include <optional>

#include "graph/graph.h"

class Camera;

class FlightView {
public:
    explicit FlightView(LogicGraph& graph) : graph_(graph), camera_(graph, "GameCamera") {}

    const Camera* camera() const;
    // Its edges, in pixels: it can be narrower than the screen.
    float left() const;
    float right() const;
    float height() const;
    Vec2 withinSides(Vec2 pixel) const;
    Vec2 pixelOf(Vec3 place) const;
    std::optional<Vec3> placeAt(Vec2 pixel) const;
    bool shows(Vec3 place) const;   // the whole helicopter, if it were there
    Vec3 inside(Vec3 place) const;  // the nearest place of which that is true

private:
    Vec2 pixelInside(Vec3 place) const;

    LogicGraph& graph_;
    NamedObject camera_;
};

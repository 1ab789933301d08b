#pragma once
// Parts of the interface that hold others: they fade, hide or place what is below them.
#include "engine/component.h"
#include "engine/variables.h"

class Panel : public Component {
public:
    virtual float opacity() const = 0;  // what is left of everything below

protected:
    void wake() override;
    void destroyed() override;
};

// Fades every widget and model below its object.
class PanelAlpha final : public Panel {
public:
    float alpha = 1;

    static void expose(Exposed<PanelAlpha>& values) { values.all<&PanelAlpha::alpha>(); }
    float opacity() const override { return on() ? alpha : 1; }
};

// Switched off, it hides all below without switching objects.
class WidgetPanel final : public Panel {
public:
    float opacity() const override { return on() ? 1.f : 0.f; }
};

// A window of its own: fades all below, and says whether its buttons can be pressed.
class PanelGroup final : public Panel {
public:
    float alpha = 1;
    bool takesTouches = true;

    EXPOSE(alpha, takesTouches)
    float opacity() const override { return on() ? alpha : 1; }
};

// Keeps its object at an edge of the picture of the camera above it, whatever the window's shape.
class WidgetAnchor final : public Component {
public:
    Vec2 edge;    // (-1, 1) is the upper left corner, (0, -1) the middle of the lower edge
    Vec2 offset;  // from there, in units of the interface

    EXPOSE(edge, offset)

protected:
    void enable() override { wantLateUpdates(true); }
    void lateUpdate() override;
};

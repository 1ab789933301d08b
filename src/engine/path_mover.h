#pragma once
// Carries its object from point to point of a path, turned along the way. It does not start by
// itself.
#include "engine/component.h"
#include "engine/variables.h"

class PathMover final : public Component {
public:
    ObjectRef path;   // its children are the points, in order
    float speed = 0;  // units per second; negative runs back
    bool loop = false;

    EXPOSE(path, speed, loop)

    void startMove();  // from where the object stands to the first point, and on
    void pause() { wantUpdates(false); }
    void resume() { wantUpdates(moving_); }

protected:
    void update() override;

private:
    bool advance();  // to the next point; false at the end of the path

    int next_ = 0;
    bool moving_ = false, back_ = false;
};

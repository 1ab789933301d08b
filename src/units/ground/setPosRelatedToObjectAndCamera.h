#pragma once
// Keeps a laser in line with its gun, as the camera sees it, until the gun is gone.
#include "combat/guns.h"

class setPosRelatedToObjectAndCamera final : public LogicGraph {
public:
    setPosRelatedToObjectAndCamera();

    ObjectRef myGun;

    EXPOSE(myGun)

private:
    void follow();

    SightLine sight_{*this};
};

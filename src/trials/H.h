#pragma once
// The two legs of a right-angled triangle, from an angle and its long side.
#include "engine/component.h"

class H final : public Component {
public:
    static float getZnSin(float degrees, float length);
    static float getZnCos(float degrees, float length);
};

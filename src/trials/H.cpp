#include "trials/H.h"

#include <cmath>
#include <numbers>

#include "engine/variables.h"

static const PlainComponent<H> type{"H"};

static double radians(float degrees) { return double(degrees) * std::numbers::pi / 180; }

float H::getZnSin(float degrees, float length) {
    return static_cast<float>(std::sin(radians(degrees)) * double(length));
}
float H::getZnCos(float degrees, float length) {
    return static_cast<float>(std::cos(radians(degrees)) * double(length));
}

#pragma once
// The numbers that one camera hands to all shaders, and the test of what it can see.
// Everything is relative to the camera, so that parts far from the origin stand still.
#include "engine/picture/frame.h"

struct Matrix {
    float at[16] = {};  // column by column
};
Matrix operator*(const Matrix& a, const Matrix& b);

// Laid out as the block `View` in the shaders.
struct ViewNumbers {
    Matrix toClip, toShadow;
    float towardSun[4];  // the fourth: 1 with shadows
    float sun[4], sky[4], ground[4], haze[4];
    float hazeRange[4];  // begins, 1 / depth, seconds, 1 for a flat camera
    float forward[4];    // the fourth: size of a shadow point in world units
};

class View {
public:
    View(const CameraView& camera, const Daylight& daylight, double seconds, float aspect,
         int shadowPoints);

    const CameraView& camera;
    ViewNumbers numbers;

    bool sees(uint8_t layer) const { return camera.layers >> layer & 1; }
    // `place` is relative to the camera.
    bool sees(Vec3 place, float radius) const;
    bool mayShadow(Vec3 place, float radius) const;
    float shadowPoint() const { return numbers.forward[3]; }  // its size in world units
    float depth(Vec3 place) const { return dot(place, forward_); }
    // Above the lower edge of the picture, as a share of its height.
    float heightOf(Vec3 place) const {
        return 0.5f + dot(place, up_) / (2 * tallness_ * (flat() ? 1 : depth(place)));
    }
    float heightPerWidth() const { return tallness_ / width_; }
    Vec3 right() const { return right_; }
    Vec3 up() const { return up_; }
    Vec3 forward() const { return forward_; }
    bool flat() const { return camera.flatHeight > 0; }

private:
    void setShadow(float aspect, int shadowPoints);

    Vec3 right_, up_, forward_;
    float tallness_, width_;                // half the picture at distance 1, or in a flat view
    float slantTall_ = 1, slantWidth_ = 1;  // widen a sphere's radius for slanted sides
    Vec3 shadowMiddle_;
    float shadowRadius_ = 0;
    Vec3 sun_;
};

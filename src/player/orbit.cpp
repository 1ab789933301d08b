// Flight around a boss: helicopter, aim and goal turn with the object "ORBIT". Each of the easings
// begins the next one, so that within a frame all of them start from where things are.
#include <algorithm>

#include "engine/sound/source.h"
#include "player/PlayerControls.h"

void PlayerControls::flyInOrbit() {
    if (engineSounds_)
        orbitPitch_.begin(read(model_, &AudioSource::pitch), enginePitch(), 3);
    else
        followInOrbit();
}

void PlayerControls::tuneInOrbit(float pitch) {
    write(model_, &AudioSource::pitch, pitch);
    followInOrbit();
}

void PlayerControls::followInOrbit() {
    orbitWay_.begin(positionOf(helicopter_), target_, MoveLerpDelta);
}

void PlayerControls::moveInOrbit(Vec3 place) {
    setPosition(helicopter_, place);
    orbitYaw_ = anglesOf(orbit_).y;
    const Vec3 angles = anglesOf(helicopter_);
    setAngles(helicopter_, {angles.x, orbitYaw_, angles.z});
    setAngles(aim_, {0, orbitYaw_, 0});
    orbitCameraWay_.begin(localPositionOf(cameraContainer_).x,
                          std::clamp(localPositionOf(goal_).x, -100.f, 100.f), 2);
}

void PlayerControls::moveCameraInOrbit(float x) {
    cameraX_ = x;
    setLocalPosition(cameraContainer_, {x, 0, localPositionOf(cameraContainer_).z});
}

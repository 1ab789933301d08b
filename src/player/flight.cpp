// Every frame the helicopter follows its goal, banks and looks ahead; the camera follows sideways.
#include <algorithm>

#include "engine/camera.h"
#include "engine/input.h"
#include "engine/sound/source.h"
#include "interface/ScreenWide.h"
#include "player/PlayerControls.h"
#include "services/EverplayS.h"
#include "stage/_Scrolling.h"

void PlayerControls::fly() {
    const Vec2 pointer = input().pointer();
    finger_ = {std::max(read(gameCamera_, &ScreenWide::XPos),
                        std::min(pointer.x, read(gameCamera_, &ScreenWide::Width))),
               pointer.y};
    // The goal has scrolled on since the finger moved it. Only a touch that ended unseen, during a
    // pause, leaves the helicopter behind until the next one.
    if (!steering_ || input().isHeld(key::pointer)) target_ = positionOf(goalAhead_);
    orbiting() ? flyInOrbit() : flyStraight();
}

void PlayerControls::flyStraight() {
    if (engineSounds_) {
        const float pitch = read(model_, &AudioSource::pitch);
        write(model_, &AudioSource::pitch, pitch + (enginePitch() - pitch) * 0.2f);
    }
    const Vec3 place = positionOf(helicopter_);
    const float share = std::clamp(world().clock.delta() * MoveLerpDelta, 0.f, 1.f);
    setPosition(helicopter_, lerp(place, target_, share));

    const float widest = shared<EverplayS>().is_ipad ? 35 : 100;
    cameraWay_.begin(positionOf(cameraContainer_).x, std::clamp(target_.x, -widest, widest), 2);
}

void PlayerControls::moveCamera(float x) {
    cameraX_ = x;
    if (!orbiting()) setPosition(cameraContainer_, {x, 0, positionOf(frame_).z});
}

void PlayerControls::takeAttitude() {
    const Camera* camera = gameCamera();
    if (!camera) return;
    const float column = camera->toPixels(positionOf(helicopter_)).x;
    const RayResult surface = surfaceBehind({column, aimLine_ * screenHeight()}, 10000);
    if (!surface.object) return;
    setPosition(aimMark_, surface.point);
    face(aimMark_, positionOf(gameCamera_));
    face(heading_, positionOf(lookPoint_), LockAxis::y);

    const Vec3 behind = localPositionOf(goal_) + Vec3{0, 0, kAhead} - localPositionOf(helicopter_);
    HELIC_LOCAL_OFFSET = behind;
    setAngles(helicopter_, {std::clamp(behind.z, -25.f, 25.f), anglesOf(heading_).y,
                            std::clamp(-behind.x, -40.f, 40.f)});
    setAngles(aim_, {0, orbitYaw_, 0});  // the guns look ahead, however it banks
    leanSoftly();
}

// A touch far away tips the helicopter over at once; what can be seen of it leans into the turn.
void PlayerControls::leanSoftly() {
    constexpr float kRate = 12;  // per second
    if (!geometry_) return;
    seenAttitude_ =
        slerp(seenAttitude_, rotationOf(helicopter_), std::min(1.f, world().clock.delta() * kRate));
    geometry_->setRotation(seenAttitude_);
}

bool PlayerControls::orbiting() const { return read(own(), &Scrolling::ORBIT); }

const Camera* PlayerControls::gameCamera() const { return ownerOn<Camera>(gameCamera_); }

RayResult PlayerControls::surfaceBehind(Vec2 pixel, float reach) const {
    const Camera* camera = gameCamera();
    if (!camera) return {};
    const Camera::Ray sight = camera->through(pixel);
    return world().physics().ray(sight.from, sight.direction, reach, maskOf(layer::steering));
}

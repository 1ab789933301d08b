// A vehicle and a camera follow what drives along a path; space holds it.
#include "engine/input.h"
#include "engine/path_mover.h"
#include "graph/library.h"

namespace {
class UNIT_PATH_FOLOW final : public LogicGraph {
public:
    UNIT_PATH_FOLOW() {
        onStart([this] { start_.begin(2); }, On::master);
        onKeys([this] {
            PathMover* mover = ownerOn<PathMover>(carrier_);
            if (mover && input().wentDown(key::space)) mover->pause();
            if (mover && input().wasReleased(key::space)) mover->resume();
        });
        onPerFrame([this] {
            eyeAt_ = positionOf(eyeHolder_);
            angles_.begin(anglesOf(vehicle_), anglesOf(carrier_), kRate);
            place_.begin(positionOf(vehicle_), positionOf(carrier_), kRate);
        });
        onLateFrame([this] {
            if (carrier_) face(eye_, carrier_);
            eyePlace_.begin(eyeAt_, positionOf(carrier_), kRate);
        });
    }

private:
    static constexpr float kRate = 3;
    NamedObject carrier_{*this, "CarmOVER"}, eyeHolder_{*this, "CAM CONT"},
        vehicle_{*this, "HUMMER_02"}, eye_{*this, "Camera"};
    Vec3 eyeAt_;
    Delay start_{*this, [this] {
                     if (auto* mover = ownerOn<PathMover>(carrier_)) mover->startMove();
                 }};
    Ease<Vec3> eyePlace_{*this, {.changed = [this](Vec3 at) { setPosition(eyeHolder_, at); }}};
    Ease<Vec3> angles_{*this, {.changed = [this](Vec3 degrees) { setAngles(vehicle_, degrees); }}};
    Ease<Vec3> place_{*this, {.changed = [this](Vec3 at) { setPosition(vehicle_, at); }}};
};

const GraphType<UNIT_PATH_FOLOW> type{"UNIT_PATH_FOLOW"};
}  // namespace

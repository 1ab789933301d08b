#include "player/ACCELEROMETR_CONTROLS.h"

#include <algorithm>

#include "graph/library.h"

static const GraphType<ACCELEROMETR_CONTROLS> type{"ACCELEROMETR_CONTROLS"};

ACCELEROMETR_CONTROLS::ACCELEROMETR_CONTROLS() {
    onTilt([this](Vec3 reading) { feel(reading); });
    onPerFrame([this] { sway(); });
}

// The phone rests as it was held at the first reading.
void ACCELEROMETR_CONTROLS::feel(Vec3 reading) {
    if (std::exchange(restKnown_, true)) {
        reading_ = reading;
        tilted_ = true;
    } else {
        rest_ = reading;
    }
}

// The angles come from the reading itself in every frame, so that a frame without a new one goes on
// toward the same angles.
void ACCELEROMETR_CONTROLS::sway() {
    if (!tilted_) return;
    const Vec3 tilt = reading_ - rest_;
    roll_.begin(roll_.value(), std::clamp(tilt.x * 25, -25.f, 25.f), 6);
    pitch_.begin(pitch_.value(), std::clamp(tilt.z * 7, -7.f, 7.f), 4);
}

void ACCELEROMETR_CONTROLS::turn() {
    setAngles(anchor_, {pitch_.value(), anglesOf(anchor_).y, roll_.value()});
}

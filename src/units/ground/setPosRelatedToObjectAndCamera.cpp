#include "units/ground/setPosRelatedToObjectAndCamera.h"

static const GraphType<setPosRelatedToObjectAndCamera> type{"setPosRelatedToObjectAndCamera"};

setPosRelatedToObjectAndCamera::setPosRelatedToObjectAndCamera() {
    onPerFrame([this] { follow(); });
}

void setPosRelatedToObjectAndCamera::follow() {
    if (!myGun || !myGun->activeSelf()) return destroy(own());
    const auto place = sight_.from(myGun);
    if (!place) return;
    setPosition(own(), *place);
    setAngles(own(), {0, anglesOf(myGun).y, 0});
}

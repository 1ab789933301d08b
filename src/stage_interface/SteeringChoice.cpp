#include "stage_interface/SteeringChoice.h"

#include "player/steering_choice.h"
#include "services/FlurryMain.h"
#include "services/Flurry_dataCollection.h"

void SteeringChoice::apply() {
    const auto drags =
        applySteering(display_, childTagged(touch_, "active"), childTagged(drag_, "active"));
    if (drags)
        display_.world().shared<FlurryMain>().GamePlayConfigControlChoose(
            read(hub_, &Flurry_dataCollection::s_n), *drags ? 1 : 0);
}

#include "menu/HangarStrips.h"

#include "graph/library.h"

void HangarStrips::grab() {
    const RayResult hit =
        pointerRay(menu_, cameraOf(menu_, camera_), maskOf(layer::steering), 10000);
    held_ = hit.object;
    menu_.AmmoRaycast_ScrollStart_pos = hit.point;
    if (!held_) return;
    menu_.RIGHT_SCROLL_BORDER = 552;
    menu_.KRATNOE = held_ == helicopters_ ? 10 : 5;
}

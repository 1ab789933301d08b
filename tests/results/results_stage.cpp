#include "results/results_stage.h"

#include "engine/camera.h"

void ResultsStage::press(const char* button) {
    const Vec3 pixel = part("CAMERA")->component<Camera>()->toPixels(positionOf(part(button)));
    tap({pixel.x, pixel.y});
}

#include "player/FlightView.h"

#include <algorithm>

#include "engine/camera.h"
#include "engine/device.h"
#include "graph/library.h"
#include "interface/ScreenWide.h"

const Camera* FlightView::camera() const { return ownerOn<Camera>(camera_); }

// Asked anew each time: phones split their screen, and windows are resized.
float FlightView::height() const { return static_cast<float>(graph_.world().device().height); }

float FlightView::left() const { return read(camera_, &ScreenWide::XPos); }

float FlightView::right() const { return read(camera_, &ScreenWide::Width); }

Vec2 FlightView::withinSides(Vec2 pixel) const {
    return {std::max(left(), std::min(pixel.x, right())), pixel.y};
}

Vec2 FlightView::pixelOf(Vec3 place) const {
    const Camera* camera = this->camera();
    if (!camera) return {};
    const Vec3 pixel = camera->toPixels(place);
    return {pixel.x, pixel.y};
}

std::optional<Vec3> FlightView::placeAt(Vec2 pixel) const {
    const RayResult plane = rayThrough(graph_, camera(), pixel, maskOf(layer::steering));
    return plane.object ? std::optional(plane.point) : std::nullopt;
}

Vec2 FlightView::pixelInside(Vec3 place) const {
    constexpr float kReach = 45;  // from its middle to the tips of its rotor
    const Vec2 pixel = pixelOf(place);
    const float reach = std::abs(pixelOf(place + Vec3{kReach, 0, 0}).x - pixel.x);
    if (right() - left() <= 2 * reach || height() <= 2 * reach) return pixel;
    return {std::clamp(pixel.x, left() + reach, right() - reach),
            std::clamp(pixel.y, reach, height() - reach)};
}

bool FlightView::shows(Vec3 place) const { return pixelInside(place) == pixelOf(place); }

Vec3 FlightView::inside(Vec3 place) const {
    if (shows(place)) return place;
    const std::optional<Vec3> nearest = placeAt(pixelInside(place));
    return nearest ? Vec3{nearest->x, place.y, nearest->z} : place;
}

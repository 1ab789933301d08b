#include "engine/visuals/touch.h"

#include <utility>

#include "engine/camera.h"
#include "engine/event.h"
#include "engine/input.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "engine/world.h"

namespace {
constexpr EventFamily widget = EventFamily::widget;
const PlainComponent<Button> buttonType{"button"};
const PlainComponent<InputField> fieldType{"input field"};

bool takesTouches(const SceneObject& object) {
    for (const SceneObject* at = &object; at; at = at->parent())
        if (const auto* group = at->component<PanelGroup>();
            group && group->on() && !group->takesTouches)
            return false;
    return true;
}

size_t lastCharacter(std::string_view text) {  // where it begins
    size_t at = text.size();
    while (at > 0 && (text[--at] & 0xc0) == 0x80) {
    }
    return at;
}

// How far away the button lies under the pixel; negative when it doesn't.
float distanceUnder(const Button& button, const Camera& camera, Vec2 pixel) {
    const SceneObject& object = button.object();
    if (!(static_cast<uint32_t>(camera.layers) >> object.layer() & 1)) return -1;
    const Camera::Ray ray = camera.through(pixel);
    const Quat back = inverse(object.rotation());
    const Vec3 from = back * (ray.from - object.position()), way = back * ray.direction;
    if (std::abs(way.z) < 0.0001f) return -1;
    const float reach = -from.z / way.z;
    const Vec3 hit = from + way * reach, scale = object.scale();
    const bool inside = std::abs(hit.x) * 2 <= std::abs(button.size.x * scale.x) &&
                        std::abs(hit.y) * 2 <= std::abs(button.size.y * scale.y);
    return inside ? reach : -1;
}
}  // namespace

void Button::enable() { world().shared<Touches>().buttons_.push_back(this); }
void Button::disable() { std::erase(world().shared<Touches>().buttons_, this); }

void InputField::lateUpdate() {
    auto* label = object().component<Label>();
    if (!label) return;
    label->text = text.empty() ? placeholder : "";
    for (const char byte : text) {
        if (masked)
            label->text += (byte & 0xc0) != 0x80 ? "•" : "";  // one for each character
        else if (byte == '@')
            label->text += "＠";  // the plain one is drawn as a coin
        else
            label->text += byte;
    }
}

// The last camera to draw covers the others; in one picture the nearest button counts.
ObjectRef Touches::buttonUnderFinger() const {
    const Vec2 pixel = world_.input().pointer();
    ObjectRef found;
    Camera::eachOn(world_, [&](const Camera& camera) {
        float nearest = 1e9f;
        for (const Button* button : buttons_) {
            const float distance = distanceUnder(*button, camera, pixel);
            if (distance < 0 || distance >= nearest || !takesTouches(button->object())) continue;
            nearest = distance;
            found = button->object();
        }
    });
    return found;
}

void Touches::raiseClicks() {
    const Input& input = world_.input();
    const Vec2 finger = input.pointer(), before = std::exchange(finger_, finger);
    if (buttons_.empty()) return;
    if (input.cameDown(key::pointer)) {
        pressed_ = buttonUnderFinger();
        tell(pressed_, {.family = widget, .text = "onPress", .flag = true});
    } else if (pressed_ && (finger.x != before.x || finger.y != before.y)) {
        tell(pressed_, {.family = widget,
                        .text = "onDrag",
                        .vector = {finger.x - before.x, finger.y - before.y, 0}});
    }
    if (!input.wasReleased(key::pointer)) return;
    const ObjectRef left = std::exchange(pressed_, {});
    if (input.wasLifted(key::pointer))
        letGo(left);
    else
        tell(left, {.family = widget, .text = "onPress"});
}

void Touches::letGo(const ObjectRef& button) {
    if (!button) return;
    const ObjectRef under = buttonUnderFinger();
    tell(button, {.family = widget, .text = "onPress"});
    if (button != under) return tell(under, {.family = widget, .other = button, .text = "onDrop"});
    const ObjectRef before = std::exchange(chosen_, button);
    if (before != button) {
        tell(before, {.family = widget, .text = "onSelect"});
        tell(button, {.family = widget, .text = "onSelect", .flag = true});
    }
    tell(button, {.family = widget, .text = "onClick"});
    tell(button, {.family = EventFamily::click});
}

void Touches::tell(const ObjectRef& object, const Event& event) {
    if (EventSource* source = object ? object->events(event.family) : nullptr) source->raise(event);
}

InputField* Touches::chosenField() const {
    return chosen_ && chosen_->active() ? chosen_->component<InputField>() : nullptr;
}

void Touches::type(std::string_view text) {
    if (InputField* field = chosenField()) field->text += text;
}

void Touches::eraseLast() {
    if (InputField* field = chosenField()) field->text.resize(lastCharacter(field->text));
}

#include "engine/window_events.h"

#include <SDL.h>

#include <cmath>

#include "engine/device.h"
#include "engine/input.h"
#include "engine/picture/window.h"
#include "engine/visuals/touch.h"
#include "engine/world.h"

namespace {
constexpr float kGravity = 9.80665f;

int codeOf(SDL_Keycode key) {
    switch (key) {
        case SDLK_ESCAPE:
        case SDLK_AC_BACK:
            return key::escape;
        case SDLK_SPACE:
            return key::space;
        case SDLK_w:
            return key::w;
        case SDLK_a:
            return key::a;
        case SDLK_d:
            return key::d;
        default:
            return 0;
    }
}

// Phones name the common languages, whatever the country; of the others they tell the code.
std::string nameOf(const SDL_Locale& locale) {
    constexpr std::pair<const char*, const char*> kNames[] = {
        {"ar", "Arabic"},     {"de", "German"},   {"es", "Spanish"}, {"fr", "French"},
        {"it", "Italian"},    {"ja", "Japanese"}, {"ko", "Korean"},  {"nl", "Dutch"},
        {"pt", "Portuguese"}, {"ru", "Russian"}};
    const std::string language = locale.language;
    for (const auto& [code, name] : kNames)
        if (language == code) return name;
    return locale.country ? language + "-" + locale.country : language;
}
}  // namespace

WindowEvents::WindowEvents(World& world, Window& window) : world_(world), window_(window) {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // a finger would be heard twice
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");  // else it closes the game
    if (SDL_InitSubSystem(SDL_INIT_SENSOR) == 0)
        for (int i = 0; i < SDL_NumSensors() && !tilt_; ++i)
            if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_ACCEL) tilt_ = SDL_SensorOpen(i);
    Device& device = world.device();
    device.memoryMegabytes = SDL_GetSystemRAM();
    if (SDL_Locale* locales = SDL_GetPreferredLocales()) {
        if (locales->language) device.language = nameOf(*locales);
        SDL_free(locales);
    }
    device.width = width_ = window.width();
    device.height = height_ = window.height();
    followDevice();
}

WindowEvents::~WindowEvents() {
    if (tilt_) SDL_SensorClose(tilt_);
    SDL_QuitSubSystem(SDL_INIT_SENSOR);
}

bool WindowEvents::poll() {
    constexpr uint32_t kRest = 100;  // milliseconds
    wasAway_ = background_;
    if (background_) SDL_Delay(kRest);
    SDL_Event event;
    while (SDL_PollEvent(&event)) take(event);  // some phones hold the game here while it is away
    followDevice();
    return !wasAway_;
}

void WindowEvents::take(const SDL_Event& event) {
    Input& input = world_.input();
    switch (event.type) {
        case SDL_QUIT:
        case SDL_APP_TERMINATING:
            world_.device().quit();
            break;
        case SDL_APP_WILLENTERBACKGROUND:
            background_ = wasAway_ = true;
            loseFinger();
            loseSecondFinger();
            input.focus(false);
            world_.pause(true);
            break;
        case SDL_APP_DIDENTERFOREGROUND:
            background_ = false;
            world_.pause(false);
            break;
        case SDL_RENDER_DEVICE_RESET:
            pictureLost_ = true;
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) input.focus(true);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) {
                input.focus(false);
                world_.save();
            }
            break;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            if (event.key.keysym.sym == SDLK_BACKSPACE && event.type == SDL_KEYDOWN)
                world_.shared<Touches>().eraseLast();
            if (const int code = codeOf(event.key.keysym.sym); code && !event.key.repeat) {
                if (event.type == SDL_KEYDOWN)
                    input.press(code);
                else
                    input.release(code);
            }
            break;
        case SDL_TEXTINPUT:
            world_.shared<Touches>().type(event.text.text);
            break;
        case SDL_SENSORUPDATE:
            input.tilt(Vec3{event.sensor.data[0], event.sensor.data[1], event.sensor.data[2]} /
                       kGravity);
            break;
        default:
            takePointer(event);
    }
}

// Fingers, or the mouse.
void WindowEvents::takePointer(const SDL_Event& event) {
    switch (event.type) {
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            takeFinger(event.tfinger);
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                press(window_.share(event.button.x, event.button.y),
                      event.type == SDL_MOUSEBUTTONDOWN);
            break;
        case SDL_MOUSEMOTION:
            move(window_.share(event.motion.x, event.motion.y));
            break;
        default:
            break;
    }
}

// Phones don't always tell that a finger has lifted. One that gives no sign any more gives way to
// the next that comes down; should it move again, with no other there, it is back. So is a second
// one that moves on after the first has lifted, but not while it may still be tapping.
void WindowEvents::takeFinger(const SDL_TouchFingerEvent& finger) {
    constexpr uint32_t kSilence = 1000;  // milliseconds
    constexpr float kTapReach = 0.03f;   // share of the window that a tapping finger may slip
    const bool down = finger.type != SDL_FINGERUP;
    if (finger.type == SDL_FINGERDOWN &&
        (finger.fingerId == finger_ || finger.timestamp - lastSign_ > kSilence))
        loseFinger();
    const Vec2 place{finger.x, finger.y};
    const bool taps = finger.type == SDL_FINGERMOTION && finger.fingerId == secondFinger_ &&
                      std::hypot(place.x - secondPlace_.x, place.y - secondPlace_.y) < kTapReach;
    const bool begins = finger_ < 0 && down && !taps;
    if (!begins && finger.fingerId != finger_) return takeSecondFinger(finger);
    if (finger.fingerId == secondFinger_) loseSecondFinger();
    finger_ = down ? finger.fingerId : -1;
    lastSign_ = finger.timestamp;
    if (finger.type != SDL_FINGERMOTION) return press(place, down);
    move(place);
    if (begins) world_.input().findAgain(key::pointer);
}

void WindowEvents::takeSecondFinger(const SDL_TouchFingerEvent& finger) {
    const Vec2 pixels = pixelsOf({finger.x, finger.y});
    if (finger.type == SDL_FINGERDOWN) {
        loseSecondFinger();
        secondFinger_ = finger.fingerId;
        secondPlace_ = {finger.x, finger.y};
        world_.input().press(key::secondFinger, pixels);
    } else if (finger.type == SDL_FINGERUP && finger.fingerId == secondFinger_) {
        secondFinger_ = -1;
        world_.input().release(key::secondFinger, pixels);
    }
}

void WindowEvents::loseFinger() {
    if (finger_ >= 0) world_.input().lose(key::pointer);
    finger_ = -1;
}

void WindowEvents::loseSecondFinger() {
    if (secondFinger_ >= 0) world_.input().lose(key::secondFinger);
    secondFinger_ = -1;
}

void WindowEvents::press(Vec2 share, bool down) {
    move(share);
    if (down)
        world_.input().press(key::pointer);
    else
        world_.input().release(key::pointer);
}

void WindowEvents::move(Vec2 share) {
    place_ = share;
    world_.input().movePointer(pixelsOf(share));
}

Vec2 WindowEvents::pixelsOf(Vec2 share) const {
    const Device& device = world_.device();
    return {share.x * static_cast<float>(device.width),
            (1 - share.y) * static_cast<float>(device.height)};
}

// What the game has asked of the device since the last frame, and what the player did to the
// window.
void WindowEvents::followDevice() {
    Device& device = world_.device();
    if (device.width != width_ || device.height != height_)
        window_.resize(device.width, device.height);
    const bool turned = width_ != window_.width() || height_ != window_.height();
    device.width = width_ = window_.width();
    device.height = height_ = window_.height();
    if (turned) move(place_);  // a finger that rests doesn't tell it
    device.orientation = width_ < height_ ? Orientation::portrait : Orientation::landscape;
    const bool typing = world_.shared<Touches>().chosenField() != nullptr;
    const bool hasKeyboard = SDL_IsTextInputActive();  // that of the phone
    if (typing && !hasKeyboard) SDL_StartTextInput();
    if (!typing && hasKeyboard) SDL_StopTextInput();
    for (; openedAddresses_ < device.openedAddresses.size(); ++openedAddresses_) {
        const std::string& address = device.openedAddresses[openedAddresses_];
        const bool web = address.starts_with("https://") || address.starts_with("http://");
        if (!web || SDL_OpenURL(address.c_str()) != 0)
            world_.log.runtime(Log::warning, "This address could not be opened: " + address);
    }
}

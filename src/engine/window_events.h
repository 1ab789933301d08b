#pragma once
// Carries what the player and the system do with the window into the engine's input.
#include <cstddef>
#include <cstdint>

#include "engine/math.h"

class Window;
class World;
union SDL_Event;

class WindowEvents {
public:
    WindowEvents(World& world, Window& window);
    ~WindowEvents();
    WindowEvents(const WindowEvents&) = delete;
    WindowEvents& operator=(const WindowEvents&) = delete;

    // Everything that has happened since the last call. False while the game is in the background.
    bool poll();
    void take(const SDL_Event& event);

private:
    void takePointer(const SDL_Event& event);
    void takeFinger(const struct SDL_TouchFingerEvent& finger);
    void loseFinger();
    void press(Vec2 share, bool down);  // shares of the window, from its upper left corner
    void move(Vec2 share);
    void followDevice();

    World& world_;
    Window& window_;
    int64_t finger_ = -1;    // the first one down; further ones are ignored
    uint32_t lastSign_ = 0;  // of it, milliseconds
    bool background_ = false;
    int width_ = 0, height_ = 0;
    size_t openedAddresses_ = 0;
    struct _SDL_Sensor* tilt_ = nullptr;
};

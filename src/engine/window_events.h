#pragma once
// Carries what the player and the system do with the window into the engine's input.
#include <cstddef>
#include <cstdint>
#include <utility>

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

    // Everything that has happened since the last call. False while the game is in the background,
    // and once more as it comes back: the time it was away is none of the game's.
    bool poll();
    void take(const SDL_Event& event);
    // True once after the phone has thrown away all that was stored for drawing.
    bool pictureLost() { return std::exchange(pictureLost_, false); }

private:
    void takePointer(const SDL_Event& event);
    void takeFinger(const struct SDL_TouchFingerEvent& finger);
    void takeSecondFinger(const struct SDL_TouchFingerEvent& finger);
    void loseFinger();
    void loseSecondFinger();
    void press(Vec2 share, bool down);  // shares of the window, from its upper left corner
    void move(Vec2 share);
    Vec2 pixelsOf(Vec2 share) const;
    void followDevice();

    World& world_;
    Window& window_;
    int64_t finger_ = -1;        // the first one down
    uint32_t lastSign_ = 0;      // of it, milliseconds
    int64_t secondFinger_ = -1;  // the latest of the others, which can only tap
    Vec2 place_{0, 1};           // of the first one, as shares
    Vec2 secondPlace_;           // where the second came down
    bool background_ = false, wasAway_ = false, pictureLost_ = false;
    int width_ = 0, height_ = 0;
    size_t openedAddresses_ = 0;
    struct _SDL_Sensor* tilt_ = nullptr;
};

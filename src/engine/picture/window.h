#pragma once
// The game's window with its graphics context.
#include <string>

#include "engine/math.h"

struct SDL_Window;

class Window {
public:
    // A size of 0 takes the largest 9:16 window that fits the screen. Throws with the reason when
    // there is no display or no OpenGL ES 3.
    explicit Window(const std::string& title, int width = 0, int height = 0);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    int width() const;  // in pixels
    int height() const;
    void resize(int width, int height);
    int refreshRate() const;  // pictures a second that the display shows; 0 if it doesn't tell
    // Where a point of the window lies, from 0 to 1 counted from its upper left corner.
    Vec2 share(int x, int y) const;
    void show();  // the picture drawn since the last call

private:
    SDL_Window* window_ = nullptr;
    void* context_ = nullptr;
};

#pragma once
// Draws frames into the current window.
#include <memory>
#include <string>
#include <string_view>

#include "engine/picture/frame.h"

class Renderer {
public:
    Renderer();  // needs a current graphics context; throws when a shader is refused
    ~Renderer();

    void draw(const PictureFrame& frame, int width, int height);  // window size in pixels

    Vec2 measure(std::string_view text, float size);  // width and height
    int drawCalls() const { return drawCalls_; }      // of the last frame

private:
    struct Parts;
    void drawCamera(const PictureFrame& frame, const CameraView& camera, int width, int height);

    std::unique_ptr<Parts> parts_;
    int drawCalls_ = 0;
};

// Writes what the window shows; call it before the next swap. False and a line on the error
// stream when the file cannot be written.
bool saveScreenshot(const std::string& file, int width, int height);

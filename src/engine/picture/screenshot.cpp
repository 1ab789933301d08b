#include <GLES3/gl3.h>
#include <png.h>

#include <cstdio>
#include <vector>

#include "engine/picture/renderer.h"

bool saveScreenshot(const std::string& file, int width, int height) {
    std::vector<uint8_t> points(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, points.data());
    for (size_t alpha = 3; alpha < points.size(); alpha += 4) points[alpha] = 255;
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(width);
    image.height = static_cast<png_uint_32>(height);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;
    // The driver gives the lowest row first.
    if (png_image_write_to_file(&image, file.c_str(), 0, points.data(), -width * 4, nullptr))
        return true;
    std::fprintf(stderr, "%s: the picture could not be written: %s\n", file.c_str(), image.message);
    return false;
}

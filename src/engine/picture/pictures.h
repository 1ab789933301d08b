#pragma once
// Small pictures for buttons and icons, put together from flat shapes.
#include <string_view>
#include <vector>

#include "engine/picture/flat_batch.h"

// Places and sizes are shares of the whole picture, with its middle at (0, 0).
struct PicturePart {
    FlatLook look = FlatLook::panel;
    float x = 0, y = 0, width = 1, height = 1;
    float turn = 0;    // degrees, to the left
    float corner = 0;  // 0 is square, 1 fully round
    Colour colour{1, 1, 1, 1};
    float line = 0;  // width of an outline; 0 fills the shape
};

// An unknown name gives a plain square with a cross, so that it is noticed.
const std::vector<PicturePart>& pictureNamed(std::string_view name);

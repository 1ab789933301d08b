#pragma once
// Turns the picture of a glyph into distances from its outline, so that it can be drawn sharp at
// any size.
#include <cstdint>
#include <vector>

class GlyphDistance {
public:
    static constexpr int kSpread = 8;  // points around the glyph; farther away counts as this far

    // `coverage` holds width x height bytes, rows `pitch` apart. The result is kSpread larger on
    // every side; 128 is the outline, more is inside.
    void measure(const uint8_t* coverage, int pitch, int width, int height,
                 std::vector<uint8_t>& distances);

private:
    void squaredDistances(std::vector<float>& grid, int width, int height);
    void along(float* cells, int count, int apart);

    std::vector<float> outside_, inside_;  // squared distances to the outline
    std::vector<float> line_, border_;     // scratch of one row or column
    std::vector<int> lowest_;
};

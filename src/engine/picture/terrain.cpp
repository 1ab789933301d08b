/*
 * Draws each area of ground or water as a net of triangle strips without any vertex buffer: the
 * shader gets the first cell, the counts and the borders as uniforms. The public `draw` finds the
 * waterline, sets the colours of both programs, then passes each visible area to the private one.
 * That uses `covering` to choose a limited number of cells near the point looked at, so the cost
 * of an area doesn't grow with its size.
 */
#include "engine/picture/terrain.h"

#include <algorithm>

#include "engine/picture/shaders.h"
#include "engine/picture/shore.h"

namespace {
constexpr float kOverlap = 0.5f;          // areas that touch leave no gap
constexpr int kColumns = 72, kRows = 84;  // at most

struct Cells {
    int first, count;
};

// Those of the net around `middle` in which the area lies. The outermost points of the net reach to
// the border of the area, wherever that is.
Cells covering(double middle, int most, float centre, float half) {
    // With `middle` at 1000 and `most` at 72, the window runs from cell -7 to 65.
    const int first = static_cast<int>(std::floor(middle / kTerrainCell)) - most / 2;
    const int from = static_cast<int>(std::floor((centre - half) / kTerrainCell)) - 1;
    const int to = static_cast<int>(std::ceil((centre + half) / kTerrainCell)) + 1;
    // An area from -100 to 100 asks for cells -4 to 4, so 8 of them. `low` stays below the end of
    // the window, which keeps the bounds of the second clamp in order and the count at 1 or more,
    // even for an area wholly outside.
    const int low = std::clamp(from, first, first + most - 1);
    return {low, std::clamp(to, low + 1, first + most) - low};
}
}  // namespace

// The define stands before the sources that it is to affect.
Terrain::Surface::Surface(const char* define)
    : program(kTerrainVertex, kTerrainFragment, std::string(define) + kShoreFormula + kCommon),
      firstCell(program.at("firstCell")),
      firstPlace(program.at("firstPlace")),
      cells(program.at("cells")),
      cellSize(program.at("cellSize")),
      area(program.at("area")),
      level(program.at("level")),
      shore(program.at("shore")),
      waterline(program.at("waterline")),
      colour(program.at("colour")),
      patches(program.at("patches")),
      shoreColour(program.at("shoreColour")) {}

// A core profile draws only with a vertex array bound, even if it holds no attributes.
Terrain::Terrain() : ground_(""), water_("#define WATER\n") { glGenVertexArrays(1, &empty_); }

void Terrain::setLook(const Surface& surface, const Vec3 (&patches)[2], Colour shore) {
    surface.program.use();
    // Reads both patches as six floats in a row, so `Vec3` must be three floats without padding.
    glUniform3fv(surface.patches, 2, &patches[0].x);
    glUniform3f(surface.shoreColour, shore.r, shore.g, shore.b);
}

void Terrain::draw(const PictureFrame& frame, const View& view) const {
    // So low that it stands for no water. Otherwise the highest water counts for every area, even
    // if this view doesn't show its layer.
    float waterline = -1e9f;  // relative to the camera
    for (const ShapeInstance& shape : frame.shapes)
        if (shape.kind == ShapeKind::water)
            waterline = std::max(waterline, shape.position.y - view.camera.position.y);
    glBindVertexArray(empty_);
    setLook(ground_, frame.daylight.landPatches, frame.daylight.shore);
    setLook(water_, frame.daylight.waterPatches, frame.daylight.shore);
    for (const ShapeInstance& shape : frame.shapes) {
        const bool terrain = shape.kind == ShapeKind::ground || shape.kind == ShapeKind::water;
        if (!terrain || !view.sees(shape.layer)) continue;
        if (!view.sees(shape.position - view.camera.position, length(shape.scale) / 2)) continue;
        draw(shape.kind == ShapeKind::water ? water_ : ground_, shape, view, waterline);
    }
}

void Terrain::draw(const Surface& surface, const ShapeInstance& shape, const View& view,
                   float waterline) const {
    const Vec3 eye = view.camera.position, look = view.forward();
    const Vec3 centre = shape.position - eye;
    // The net lies around the point that the camera looks at, or ahead of it when it looks far.
    const float reach = std::min(look.y < -0.05f ? centre.y / look.y : 1e6f, 1000.f);
    const double x = double(eye.x) + double(look.x * reach),
                 z = double(eye.z) + double(look.z * reach);
    const float wide = std::abs(shape.scale.x) / 2 + kOverlap,
                deep = std::abs(shape.scale.z) / 2 + kOverlap;
    const Cells columns = covering(x, kColumns, shape.position.x, wide);
    const Cells rows = covering(z, kRows, shape.position.z, deep);
    surface.program.use();
    glUniform2i(surface.firstCell, columns.first, rows.first);
    // Subtracted as doubles, since far from the origin floats would lose the small difference.
    // Column 30 begins at 1020, so for an eye at 1000 it is 20.
    glUniform2f(surface.firstPlace,
                static_cast<float>(columns.first * double(kTerrainCell) - double(eye.x)),
                static_cast<float>(rows.first * double(kTerrainCell) - double(eye.z)));
    glUniform2i(surface.cells, columns.count, rows.count);
    glUniform1f(surface.cellSize, kTerrainCell);
    glUniform4f(surface.area, centre.x - wide, centre.z - deep, centre.x + wide, centre.z + deep);
    // Lands that overlap share their facets; each lies a little higher or lower than the next.
    const float lift =
        std::abs(std::fmod(shape.position.z * 0.37f + shape.position.x * 0.11f, 0.5f));
    // The lift depends on the position alone, so it is the same in each frame: x and z of 10 give
    // 4.8, which leaves 0.3.
    glUniform1f(surface.level, centre.y + lift);
    glUniform1f(surface.shore, shoreWidth(shape));
    glUniform1f(surface.waterline, waterline);
    glUniform4f(surface.colour, shape.colour.r, shape.colour.g, shape.colour.b, 1);
    // Each instance is one row with two points for each column border: 8 columns take 18 points.
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 2 * (columns.count + 1), rows.count);
}

/*
 * Declares the drawer of ground and water, which keeps one program with its uniform locations for
 * each of the two; it needs a current GL context from construction to destruction.
 */
#pragma once
// Ground and water: nets of facets around the place where the camera looks.
#include "engine/picture/gl.h"
#include "engine/picture/view.h"

class Terrain {
public:
    Terrain();
    ~Terrain() { glDeleteVertexArrays(1, &empty_); }
    Terrain(const Terrain&) = delete;
    Terrain& operator=(const Terrain&) = delete;

    void draw(const PictureFrame& frame, const View& view) const;

private:
    struct Surface {
        Surface(const char* define);
        GlProgram program;
        GLint firstCell, firstPlace, cells, cellSize, area, level, shore, waterline, colour,
            patches, shoreColour;
    };
    // Sets what all areas of a surface share in a frame; the private `draw` sets the rest for each
    // area.
    static void setLook(const Surface& surface, const Vec3 (&patches)[2], Colour shore);
    void draw(const Surface& surface, const ShapeInstance& shape, const View& view,
              float waterline) const;

    Surface ground_, water_;
    GLuint empty_ = 0;
};

#pragma once
// The solids of one camera: picked out of the frame, then one draw call for each kind.
#include <array>
#include <cstdint>
#include <vector>

#include "engine/picture/gl.h"
#include "engine/picture/meshes.h"
#include "engine/picture/view.h"

class FlatBatch;

class ShapeBatch {
public:
    ShapeBatch();
    ~ShapeBatch() { glDeleteVertexArrays(1, &layout_); }
    ShapeBatch(const ShapeBatch&) = delete;
    ShapeBatch& operator=(const ShapeBatch&) = delete;

    // Halos of shining shapes go to `flats`. Ground and water are left out.
    void collect(const PictureFrame& frame, const View& view, FlatBatch& flats);
    void collectShadows(const PictureFrame& frame, const View& view);  // what may throw one
    void drawShadows();
    void drawSolid();
    void drawClear();

private:
    struct Instance {
        Vec3 place;
        int16_t turn[4];
        Vec3 size;
        uint32_t colour;
        uint8_t look[4];
    };
    struct Group {
        std::vector<Instance> instances;
        size_t first = 0;
    };
    using Groups = std::array<Group, kMeshes>;
    static Instance instanceOf(const ShapeInstance& shape, Vec3 place, bool flashes);
    void clear();
    void upload();
    void draw(const Groups& groups) const;

    GlProgram program_, shadowProgram_;
    Meshes meshes_;
    StreamBuffer buffer_;
    GLuint layout_ = 0;
    Groups solid_, clear_;
    std::vector<Instance> all_;
};

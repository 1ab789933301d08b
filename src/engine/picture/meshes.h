#pragma once
// The few solids that everything is built of, made once at the start.
#include <GLES3/gl3.h>

#include <array>

#include "engine/picture/frame.h"

class Meshes {
public:
    struct Range {
        int first = 0, count = 0;  // in indices
    };

    Meshes();
    ~Meshes();
    Meshes(const Meshes&) = delete;
    Meshes& operator=(const Meshes&) = delete;

    // Attributes 0 (corner, each part from -0.5 to 0.5) and 1 (axes along which a bevel insets it).
    void bind() const;
    void draw(ShapeKind kind, int instances) const;

private:
    GLuint vertices_ = 0, indices_ = 0;
    std::array<Range, kSolidKinds> ranges_;
};

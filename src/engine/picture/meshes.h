#pragma once
// The few solids that everything is built of, made once at the start.
#include <GLES3/gl3.h>

#include <array>

#include "engine/picture/frame.h"

// First those of the solids, in the order of `ShapeKind`. Then what is enough for shadows: a box
// without bevels, and the outline of a sphere toward the sun.
enum class Mesh : uint8_t { box, sphere, cylinder, cone, plane, plainBox, disc, count };
inline constexpr size_t kMeshes = static_cast<size_t>(Mesh::count);

class Meshes {
public:
    Meshes();
    ~Meshes();
    Meshes(const Meshes&) = delete;
    Meshes& operator=(const Meshes&) = delete;

    // Attributes 0 (corner, each part from -0.5 to 0.5) and 1 (axes along which a bevel insets it;
    // below 0: a disc that turns toward the sun).
    void bind() const;
    void draw(Mesh mesh, int instances) const;

private:
    struct Range {
        int first = 0, count = 0;  // in indices
    };

    GLuint vertices_ = 0, indices_ = 0;
    std::array<Range, kMeshes> ranges_;
};

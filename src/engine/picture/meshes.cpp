#include "engine/picture/meshes.h"

#include <cstddef>
#include <map>
#include <span>

namespace {

struct Vertex {
    Vec3 corner, inset;
};

class Builder {
public:
    std::vector<Vertex> vertices;
    std::vector<uint16_t> indices;

    uint16_t add(Vec3 corner, Vec3 inset = {}) {
        vertices.push_back({corner, inset});
        return static_cast<uint16_t>(vertices.size() - 1);
    }

    // Turned so that its front looks away from the middle of the solid.
    void triangle(uint16_t a, uint16_t b, uint16_t c, Vec3 outward = {}) {
        const Vec3 pa = shown(a), pb = shown(b), pc = shown(c);
        if (outward == Vec3{}) outward = pa + pb + pc;
        const bool away = dot(cross(pb - pa, pc - pa), outward) < 0;
        indices.insert(indices.end(), {a, away ? b : c, away ? c : b});
    }
    void quad(uint16_t a, uint16_t b, uint16_t c, uint16_t d) {
        triangle(a, b, c);
        triangle(a, c, d);
    }
    void polygon(std::span<const uint16_t> corners, Vec3 outward) {
        for (size_t i = 2; i < corners.size(); ++i)
            triangle(corners[0], corners[i - 1], corners[i], outward);
    }

private:
    Vec3 shown(uint16_t i) const {
        const Vertex& v = vertices[i];
        return v.corner - scaled(v.corner, v.inset) * 0.2f;
    }
};

// Six faces, twelve bevelled edges and eight small corners.
void addBox(Builder& mesh) {
    uint16_t at[8][3];  // corner by sign bits; the vertex that belongs to the face across each axis
    for (int corner = 0; corner < 8; ++corner) {
        const Vec3 place{corner & 1 ? .5f : -.5f, corner & 2 ? .5f : -.5f, corner & 4 ? .5f : -.5f};
        at[corner][0] = mesh.add(place, {0, 1, 1});
        at[corner][1] = mesh.add(place, {1, 0, 1});
        at[corner][2] = mesh.add(place, {1, 1, 0});
        mesh.triangle(at[corner][0], at[corner][1], at[corner][2]);
    }
    for (int axis = 0; axis < 3; ++axis) {
        const int side = 1 << axis, u = 1 << ((axis + 1) % 3), v = 1 << ((axis + 2) % 3);
        for (const int s : {0, side})
            mesh.quad(at[s][axis], at[s | u][axis], at[s | u | v][axis], at[s | v][axis]);
        const int first = (axis + 1) % 3, second = (axis + 2) % 3;
        for (const int edge : {0, u, v, u | v})
            mesh.quad(at[edge][first], at[edge][second], at[edge | side][second],
                      at[edge | side][first]);
    }
}

void addPlainBox(Builder& mesh) {
    uint16_t at[8];
    for (int corner = 0; corner < 8; ++corner)
        at[corner] =
            mesh.add({corner & 1 ? .5f : -.5f, corner & 2 ? .5f : -.5f, corner & 4 ? .5f : -.5f});
    for (int axis = 0; axis < 3; ++axis) {
        const int side = 1 << axis, u = 1 << ((axis + 1) % 3), v = 1 << ((axis + 2) % 3);
        for (const int s : {0, side}) mesh.quad(at[s], at[s | u], at[s | u | v], at[s | v]);
    }
}

void addSphere(Builder& mesh) {
    const float t = (1 + std::sqrt(5.f)) / 2;
    std::vector<std::array<Vec3, 3>> faces;
    const Vec3 p[12] = {{-1, t, 0},  {1, t, 0},  {-1, -t, 0}, {1, -t, 0}, {0, -1, t},  {0, 1, t},
                        {0, -1, -t}, {0, 1, -t}, {t, 0, -1},  {t, 0, 1},  {-t, 0, -1}, {-t, 0, 1}};
    const int corners[20][3] = {{0, 11, 5}, {0, 5, 1},  {0, 1, 7},   {0, 7, 10}, {0, 10, 11},
                                {1, 5, 9},  {5, 11, 4}, {11, 10, 2}, {10, 7, 6}, {7, 1, 8},
                                {3, 9, 4},  {3, 4, 2},  {3, 2, 6},   {3, 6, 8},  {3, 8, 9},
                                {4, 9, 5},  {2, 4, 11}, {6, 2, 10},  {8, 6, 7},  {9, 8, 1}};
    for (const auto& f : corners)
        faces.push_back({normalized(p[f[0]]), normalized(p[f[1]]), normalized(p[f[2]])});
    for (int round = 0; round < 2; ++round) {
        std::vector<std::array<Vec3, 3>> finer;
        for (const auto& [a, b, c] : faces) {
            const Vec3 ab = normalized(a + b), bc = normalized(b + c), ca = normalized(c + a);
            finer.insert(finer.end(), {{a, ab, ca}, {b, bc, ab}, {c, ca, bc}, {ab, bc, ca}});
        }
        faces = std::move(finer);
    }
    std::map<std::array<int, 3>, uint16_t> known;
    const auto vertex = [&](Vec3 v) {
        const std::array key{int(v.x * 4096), int(v.y * 4096), int(v.z * 4096)};
        const auto [place, fresh] = known.try_emplace(key);
        if (fresh) place->second = mesh.add(v * 0.5f);
        return place->second;
    };
    for (const auto& [a, b, c] : faces) mesh.triangle(vertex(a), vertex(b), vertex(c));
}

using Circle = std::array<uint16_t, 16>;

Circle addCircle(Builder& mesh, float height) {
    Circle circle;
    for (size_t i = 0; i < circle.size(); ++i) {
        const float angle = 2 * kPi * (static_cast<float>(i) + 0.5f) / circle.size();
        circle[i] = mesh.add({std::cos(angle) / 2, height, std::sin(angle) / 2});
    }
    return circle;
}

void addCylinder(Builder& mesh) {
    const Circle low = addCircle(mesh, -.5f), high = addCircle(mesh, .5f);
    mesh.polygon(low, {0, -1, 0});
    mesh.polygon(high, {0, 1, 0});
    for (size_t i = 0; i < low.size(); ++i) {
        const size_t next = (i + 1) % low.size();
        mesh.quad(low[i], low[next], high[next], high[i]);
    }
}

void addCone(Builder& mesh) {
    const Circle low = addCircle(mesh, -.5f);
    const uint16_t top = mesh.add({0, .5f, 0});
    mesh.polygon(low, {0, -1, 0});
    for (size_t i = 0; i < low.size(); ++i) mesh.triangle(low[i], low[(i + 1) % low.size()], top);
}

void addDisc(Builder& mesh) {
    constexpr Vec3 turnsTowardSun{-1, -1, -1};
    std::array<uint16_t, 24> corners;
    for (size_t i = 0; i < corners.size(); ++i) {
        const float angle = 2 * kPi * static_cast<float>(i) / corners.size();
        corners[i] = mesh.add({std::cos(angle) / 2, 0, std::sin(angle) / 2}, turnsTowardSun);
    }
    mesh.polygon(corners, {0, -1, 0});  // shadows consist of sides that lie in them
}

void addPlane(Builder& mesh) {
    const uint16_t a = mesh.add({-.5f, 0, -.5f}), b = mesh.add({.5f, 0, -.5f}),
                   c = mesh.add({.5f, 0, .5f}), d = mesh.add({-.5f, 0, .5f});
    mesh.triangle(a, b, c, {0, 1, 0});
    mesh.triangle(a, c, d, {0, 1, 0});
}
}  // namespace

Meshes::Meshes() {
    Builder mesh;
    const auto made = [&](auto build) {
        const auto first = static_cast<int>(mesh.indices.size());
        build(mesh);
        return Range{first, static_cast<int>(mesh.indices.size()) - first};
    };
    // The lengths are compared: a mesh that nobody makes doesn't compile.
    ranges_ = std::array{made(addBox),   made(addSphere),   made(addCylinder), made(addCone),
                         made(addPlane), made(addPlainBox), made(addDisc)};

    glGenBuffers(1, &vertices_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(mesh.vertices.size() * sizeof(Vertex)),
                 mesh.vertices.data(), GL_STATIC_DRAW);
    glGenBuffers(1, &indices_);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER,
                 static_cast<GLsizeiptr>(mesh.indices.size() * sizeof(uint16_t)),
                 mesh.indices.data(), GL_STATIC_DRAW);
}

Meshes::~Meshes() {
    glDeleteBuffers(1, &vertices_);
    glDeleteBuffers(1, &indices_);
}

void Meshes::bind() const {
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
    glEnableVertexAttribArray(0);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), nullptr);
    glEnableVertexAttribArray(1);
    glVertexAttribPointer(1, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex),
                          reinterpret_cast<const void*>(offsetof(Vertex, inset)));
}

void Meshes::draw(Mesh mesh, int instances) const {
    const Range& range = ranges_[static_cast<size_t>(mesh)];
    glDrawElementsInstanced(GL_TRIANGLES, range.count, GL_UNSIGNED_SHORT,
                            reinterpret_cast<const void*>(range.first * sizeof(uint16_t)),
                            instances);
}

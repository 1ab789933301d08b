/*
 * Turns the shapes of a frame into small records and draws them with one instanced call for each
 * mesh. `collectShadows` or `collect` sorts the records into groups, `upload` joins the groups in
 * one buffer and notes where each begins, and the draw methods read them from there. Both
 * collecting methods empty and refill the same groups, so what one has gathered must be drawn
 * before the other runs. All places are relative to the camera.
 */
#include "engine/picture/shape_batch.h"

#include <algorithm>

#include "engine/picture/flat_batch.h"
#include "engine/picture/shaders.h"

namespace {
// Clamped first, as a cast of a number that the type can't hold is undefined. 0.5 becomes 16383,
// which the shader reads as about 0.5 again.
int16_t fraction(float v) { return static_cast<int16_t>(std::clamp(v, -1.f, 1.f) * 32767); }
uint8_t share(float v) { return static_cast<uint8_t>(std::clamp(v, 0.f, 1.f) * 255); }

// What hides what, for the shader: it takes a shape for nearer or farther than it is.
enum Order : uint8_t { inItsPlace = 0, belowMarks = 64, asOutline = 128, aboveSmoke = 255 };
}  // namespace

ShapeBatch::ShapeBatch()
    : program_(kShapeVertex, kShapeFragment, kCommon),
      shadowProgram_(kShapeVertex, kShadowFragment, "#define SHADOW\n" + std::string(kCommon)) {
    glGenVertexArrays(1, &layout_);
    // The layout keeps the bindings made while it is bound. Those for the instances are missing
    // here, since `draw` sets them anew for each group.
    glBindVertexArray(layout_);
    meshes_.bind();
    glBindVertexArray(0);
}

// The signs of the scale are dropped, so a mirrored shape has the same size as its original.
// `look[3]` is only a first choice: `collect` may overwrite it.
ShapeBatch::Instance ShapeBatch::instanceOf(const ShapeInstance& shape, Vec3 place, bool flashes) {
    const Quat q = shape.rotation;
    return {place,
            {fraction(q.x), fraction(q.y), fraction(q.z), fraction(q.w)},
            {std::abs(shape.scale.x), std::abs(shape.scale.y), std::abs(shape.scale.z)},
            packed(shape.colour),
            {share(shape.glow), share(shape.taper), static_cast<uint8_t>(flashes ? 255 : 0),
             shape.aboveSmoke ? aboveSmoke : inItsPlace}};
}

// Health bars have a camera of their own, which comes last. Over them it draws once more what must
// always be seen.
static bool seesAgain(const ShapeInstance& shape, const PictureFrame& frame, const View& view) {
    // True only in a camera with perspective that leaves out layer 0 but shows a mark layer, and
    // only if some camera of the frame shows the shape's own layer.
    return shape.aboveSmoke && !view.flat() && !view.sees(0) &&
           (view.camera.layers & frame.markLayers) &&
           std::any_of(frame.cameras.begin(), frame.cameras.end(), [&](const CameraView& camera) {
               return camera.layers >> shape.layer & 1;  // what is spent is on a hidden layer
           });
}

// The player's helicopter is hit among fire and shots: a white line around it keeps it readable.
// It lies behind all of it, as its state between 0 and 1 tells the shader.
static ShapeInstance outlineOf(ShapeInstance shape) {
    constexpr float kLine = 2.6f;
    // The line is added on both sides: a width of 10 becomes 15.2.
    shape.scale = {std::abs(shape.scale.x) + 2 * kLine, std::abs(shape.scale.y) + 2 * kLine,
                   std::abs(shape.scale.z) + 2 * kLine};
    shape.colour = {1, 1, 1, 1};
    shape.glow = 1;
    return shape;
}

// Its upper side toward the viewer; its front keeps the direction that it has in the picture.
static ShapeInstance turnedToViewer(ShapeInstance shape, Vec3 place, const View& view) {
    // With perspective, `place` runs from the camera to the shape, so its opposite points at the
    // viewer. In a flat view all rays run along `forward`.
    const Vec3 up = normalized(view.flat() ? view.forward() : place) * -1;
    // Taking away the part along `up` leaves the front as seen across the view. If it points
    // almost at the viewer, nothing with a direction is left, and the view's own up replaces it.
    const Vec3 front = shape.rotation * Vec3{0, 0, 1}, seen = front - up * dot(front, up);
    shape.rotation = looking(length(seen) > 0.01f ? seen : view.up(), up);
    return shape;
}

// Visits each solid that the camera shows, with its place relative to it.
template <class Visit>
static void eachSolid(const PictureFrame& frame, const View& view, Visit&& visit) {
    // Kinds from `kSolidKinds` on must stay out, because the callers use the kind as an index into
    // the groups of meshes.
    for (const ShapeInstance& shape : frame.shapes)
        if ((view.sees(shape.layer) || seesAgain(shape, frame, view)) && shape.colour.a > 0 &&
            static_cast<int>(shape.kind) < kSolidKinds) {
            const Vec3 place = shape.position - view.camera.position;
            // Half the diagonal of the box encloses the shape however it is turned: a scale of 6,
            // 8, 0 gives 5.
            const float radius = length(shape.scale) / 2;
            if (shape.facesCamera)
                visit(turnedToViewer(shape, place, view), place, radius);
            else
                visit(shape, place, radius);
        }
}

static bool isOn(uint32_t layers, const ShapeInstance& shape) { return layers >> shape.layer & 1; }

static bool isClear(const ShapeInstance& shape) { return shape.colour.a < 0.995f; }

// Bevels of less than half a shadow point can't be seen in it.
static Mesh shadowOf(const ShapeInstance& shape, float point) {
    if (shape.kind == ShapeKind::sphere) return Mesh::disc;
    const Vec3 size = shape.scale;
    // With a shadow point of 0.5, a box 1.5 thick falls below the limit of 2 and loses its bevels;
    // one 2 thick keeps them.
    const float thickness = std::min({std::abs(size.x), std::abs(size.y), std::abs(size.z)});
    if (shape.kind == ShapeKind::box && thickness < 4 * point) return Mesh::plainBox;
    return static_cast<Mesh>(shape.kind);
}

void ShapeBatch::collectShadows(const PictureFrame& frame, const View& view) {
    clear();
    eachSolid(frame, view, [&](const ShapeInstance& shape, Vec3 place, float radius) {
        // Clear shapes, marks and whatever glows by more than half throw no shadow. Only `solid_`
        // is filled, which is all that `drawShadows` draws.
        if (shape.shadow && !isClear(shape) && shape.glow <= 0.5f &&
            !isOn(frame.markLayers, shape) && view.mayShadow(place, radius))
            solid_[static_cast<size_t>(shadowOf(shape, view.shadowPoint()))].instances.push_back(
                instanceOf(shape, place, false));
    });
    upload();
}

void ShapeBatch::collect(const PictureFrame& frame, const View& view, FlatBatch& flats) {
    clear();
    eachSolid(frame, view, [&](const ShapeInstance& shape, Vec3 place, float radius) {
        if (!view.sees(place, radius)) return;
        const bool again = seesAgain(shape, frame, view);
        if (again && isClear(shape)) return;
        Instance& shown = (isClear(shape) ? clear_ : solid_)[static_cast<size_t>(shape.kind)]
                              .instances.emplace_back(
                                  instanceOf(shape, place, isOn(frame.flashingLayers, shape)));
        // Must come before the outline is added: that goes into the same vector, which may move
        // its contents and leave `shown` dangling.
        if (again && shape.belowMarks) shown.look[3] = belowMarks;
        if (again && isOn(frame.flashingLayers, shape)) {
            Instance& line = solid_[static_cast<size_t>(shape.kind)].instances.emplace_back(
                instanceOf(outlineOf(shape), place, false));
            line.look[3] = asOutline;
        }
        // Not when the shape is drawn again, or this camera would add a halo of its own.
        if (shape.glow > 0 && !view.flat() && !again) flats.addGlow(shape, place, view);
    });
    upload();
}

void ShapeBatch::clear() {
    for (auto* groups : {&solid_, &clear_})
        for (Group& group : *groups) group.instances.clear();
}

void ShapeBatch::upload() {
    all_.clear();
    for (auto* groups : {&solid_, &clear_})
        for (Group& group : *groups) {
            // Counted in instances, not bytes: groups of 3 and 2 begin at 0 and 3, and the next
            // one at 5.
            group.first = all_.size();
            all_.insert(all_.end(), group.instances.begin(), group.instances.end());
        }
    if (!all_.empty()) buffer_.fill(all_.data(), all_.size() * sizeof(Instance));
}

void ShapeBatch::draw(const Groups& groups) const {
    glBindVertexArray(layout_);
    buffer_.bind();
    for (size_t mesh = 0; mesh < kMeshes; ++mesh) {
        const Group& group = groups[mesh];
        if (group.instances.empty()) continue;
        constexpr size_t size = sizeof(Instance);
        // The attributes are moved to the start of the group, so that its instance 0 is the first
        // one read. An instance takes 40 bytes, so a group whose `first` is 3 starts at byte 120.
        const size_t start = group.first * size;
        instanceAttribute(2, 3, GL_FLOAT, false, size, start + offsetof(Instance, place));
        instanceAttribute(3, 4, GL_SHORT, true, size, start + offsetof(Instance, turn));
        instanceAttribute(4, 3, GL_FLOAT, false, size, start + offsetof(Instance, size));
        instanceAttribute(5, 4, GL_UNSIGNED_BYTE, true, size, start + offsetof(Instance, colour));
        // Normalized, so the shader gets 0 to 1: `asOutline`, 128, arrives as about 0.5.
        instanceAttribute(6, 4, GL_UNSIGNED_BYTE, true, size, start + offsetof(Instance, look));
        meshes_.draw(static_cast<Mesh>(mesh), static_cast<int>(group.instances.size()));
    }
}

void ShapeBatch::drawShadows() {
    shadowProgram_.use();
    draw(solid_);
}
void ShapeBatch::drawSolid() {
    program_.use();
    draw(solid_);
}
void ShapeBatch::drawClear() {
    program_.use();
    draw(clear_);
}

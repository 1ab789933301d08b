#pragma once
// Particles, glyphs, sprites and glows of one camera: sorted from back to front, one draw call.
#include <cstdint>
#include <vector>

#include "engine/picture/gl.h"
#include "engine/picture/glyph_sheet.h"
#include "engine/picture/text_shaper.h"
#include "engine/picture/view.h"

enum class FlatLook : uint8_t { panel, glyph, puff, spark, ring, coin, triangle, star, fire };

struct Flat {
    Vec3 place, across, upward;  // relative to the camera; half of the square
    float corner = 0, softness = 0, line = 0;
    uint16_t cut[4] = {};
    uint32_t colour = ~0u, second = 0;
    FlatLook look = FlatLook::panel;
    uint8_t addsLight = 0, random = 0, unused = 0;
};

class FlatBatch {
public:
    FlatBatch();
    ~FlatBatch() { glDeleteVertexArrays(1, &layout_); }
    FlatBatch(const FlatBatch&) = delete;
    FlatBatch& operator=(const FlatBatch&) = delete;

    void startFrame(std::string_view language);
    void collect(const PictureFrame& frame, const View& view);
    void addGlow(const ShapeInstance& shape, Vec3 place, const View& view);
    void prepare();  // sorts what was collected
    void draw();     // and empties the batch

private:
    struct Ordered {
        uint64_t key;
        uint32_t index;
    };
    void add(const Flat& flat, int depth, float distance);
    void addText(const TextInstance& text, const View& view);
    Rect showGlyph(Flat& flat, const PlacedGlyph& glyph);  // where it lies, seen from the pen
    void addSprite(const SpriteInstance& sprite, const View& view);
    void addMark(SpriteInstance mark, const ClearSpot& spot, const View& view);
    void addPicture(const SpriteInstance& sprite, Vec3 place, Vec3 x, Vec3 y, float distance);
    void addParticle(const ParticleInstance& particle, const View& view);
    void addRibbon(const RibbonInstance& ribbon, const View& view);

    GlProgram program_;
    StreamBuffer buffer_;
    GLuint layout_ = 0;
    GlyphSheet sheet_;
    TextShaper shaper_;
    std::vector<Flat> flats_, sorted_;
    std::vector<Ordered> order_;
};

uint32_t packed(Colour colour);

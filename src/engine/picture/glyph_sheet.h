#pragma once
// One texture with every glyph drawn so far.
#include <GLES3/gl3.h>

#include <cstdint>
#include <unordered_map>

class Fonts;

class GlyphSheet {
public:
    struct Slot {
        uint16_t cut[4] = {};  // left, top, right, bottom: shares of 65535
        float left = 0, top = 0, width = 0, height = 0;  // from the pen, shares of the text size
    };

    GlyphSheet();
    ~GlyphSheet() { glDeleteTextures(1, &texture_); }
    GlyphSheet(const GlyphSheet&) = delete;
    GlyphSheet& operator=(const GlyphSheet&) = delete;

    // A glyph that no longer fits stays empty for this frame; the next one begins a new sheet.
    const Slot& find(Fonts& fonts, int font, uint32_t glyph);
    void startFrame();
    void bind() const { glBindTexture(GL_TEXTURE_2D, texture_); }

private:
    static constexpr int kSide = 2048;

    GLuint texture_ = 0;
    std::unordered_map<uint64_t, Slot> slots_;
    int x_ = 0, y_ = 0, rowHeight_ = 0;
    bool full_ = false;
};

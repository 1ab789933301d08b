#include "engine/picture/glyph_sheet.h"

#include <algorithm>

#include "engine/picture/fonts.h"

GlyphSheet::GlyphSheet() {
    glGenTextures(1, &texture_);
    bind();
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, kSide, kSide);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

void GlyphSheet::startFrame() {
    if (!full_) return;
    slots_.clear();
    x_ = y_ = rowHeight_ = 0;
    full_ = false;
}

const GlyphSheet::Slot& GlyphSheet::find(Fonts& fonts, int font, uint32_t glyph) {
    const uint64_t key = static_cast<uint64_t>(font) << 32 | glyph;
    const auto [entry, fresh] = slots_.try_emplace(key);
    Slot& slot = entry->second;
    if (!fresh) return slot;
    const GlyphPicture picture = fonts.draw(font, glyph);
    if (picture.distance.empty()) return slot;
    if (x_ + picture.width + 1 > kSide) {
        x_ = 0;
        y_ += rowHeight_ + 1;
        rowHeight_ = 0;
    }
    if (y_ + picture.height > kSide) {
        full_ = true;
        return slot;
    }
    bind();
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x_, y_, picture.width, picture.height, GL_RED,
                    GL_UNSIGNED_BYTE, picture.distance.data());
    const auto share = [](int at) { return static_cast<uint16_t>(at * 65535 / kSide); };
    const float em = Fonts::kEm;
    slot = {{share(x_), share(y_), share(x_ + picture.width), share(y_ + picture.height)},
            static_cast<float>(picture.left) / em,
            static_cast<float>(picture.top) / em,
            static_cast<float>(picture.width) / em,
            static_cast<float>(picture.height) / em};
    x_ += picture.width + 1;
    rowHeight_ = std::max(rowHeight_, picture.height);
    return slot;
}

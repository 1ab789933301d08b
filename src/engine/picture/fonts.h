#pragma once
// The fonts of the system and of the game. Each file is opened when the first character needs it.
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/picture/glyph_distance.h"

struct hb_font_t;

// Chinese, Japanese and Korean write some of the same characters differently.
enum class HanStyle : uint8_t { chinese, traditional, japanese, korean };

struct GlyphPicture {
    int width = 0, height = 0;
    int left = 0, top = 0;  // from the pen to the upper left corner, in points of the picture
    std::vector<uint8_t> distance;  // 128 on the outline, more inside
};

class Fonts {
public:
    static constexpr int kEm = 48;  // glyphs are drawn at this size and scaled

    Fonts();
    ~Fonts();

    // All of them, each with the package that it is from: an installed game takes them along.
    std::map<std::string, std::string> files() const;

    // The first font that has the character; the first of all when none has it.
    int fontFor(char32_t character, HanStyle style);
    hb_font_t* shaperOf(int font);
    GlyphPicture draw(int font, uint32_t glyph);

private:
    struct Face;
    Face& opened(int font);

    struct Library;
    std::unique_ptr<Library> library_;
    std::vector<std::unique_ptr<Face>> faces_;
    GlyphDistance distance_;
};

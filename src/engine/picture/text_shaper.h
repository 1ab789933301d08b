#pragma once
// Turns a text into placed glyphs: letters are joined, right-to-left parts run to the left, and
// "@" becomes a coin. Results are kept, since labels change rarely.
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/math.h"
#include "engine/picture/fonts.h"

struct PlacedGlyph {
    static constexpr int kCoin = -1;
    int font = 0;
    uint32_t glyph = 0;
    Vec2 pen;  // from the left end of its line's baseline
};

// All lengths are shares of the text size.
struct ShapedText {
    struct Line {
        std::vector<PlacedGlyph> glyphs;
        float width = 0;
    };
    std::vector<Line> lines;
    float width = 0;  // of the longest line
};

class TextShaper {
public:
    static constexpr float kLineHeight = 1.2f;

    const ShapedText& shape(std::string_view text);
    Fonts& fonts() { return fonts_; }
    void startFrame();  // forgets texts that have not been asked for in a while

private:
    struct Kept {
        ShapedText shaped;
        int lastFrame = 0;
    };
    struct TextHash {
        using is_transparent = void;
        size_t operator()(std::string_view text) const {
            return std::hash<std::string_view>()(text);
        }
    };
    ShapedText::Line shapeLine(const std::u32string& line, HanStyle style);

    Fonts fonts_;
    std::unordered_map<std::string, Kept, TextHash, std::equal_to<>> kept_;
    int frame_ = 0;
};

#pragma once
// Turns a text into placed glyphs: letters are joined, right-to-left parts run to the left, long
// numbers get gaps between their thousands, and "@" becomes a coin. Results are kept, since labels
// change rarely.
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
    bool digit = false;
};

// All lengths are shares of the text size.
struct ShapedText {
    struct Line {
        std::vector<PlacedGlyph> glyphs;
        float width = 0;
        bool fromRight = false;  // it is read from the right
    };
    std::vector<Line> lines;
    float width = 0;  // of the longest line
};

class TextShaper {
public:
    static constexpr float kLineHeight = 1.2f;

    // Lines that are wider break where their language allows it; a width of 0 breaks none.
    const ShapedText& shape(std::string_view text, float width = 0);
    Fonts& fonts() { return fonts_; }
    // Forgets texts that have not been asked for in a while. The language ("Japanese", "ja-JP")
    // says how characters look that several languages share.
    void startFrame(std::string_view language = {});

private:
    struct Kept {
        ShapedText shaped;
        int lastFrame = 0;
    };
    struct Asked {
        std::string_view text;
        float width;
    };
    struct Key {
        std::string text;
        float width;
        operator Asked() const { return {text, width}; }
    };
    struct Hash {
        using is_transparent = void;
        size_t operator()(Asked asked) const {
            return std::hash<std::string_view>()(asked.text) ^ std::hash<float>()(asked.width);
        }
    };
    struct Same {
        using is_transparent = void;
        bool operator()(Asked a, Asked b) const { return a.width == b.width && a.text == b.text; }
    };

    HanStyle styleOf(const std::u32string& text) const;
    void addLine(ShapedText& shaped, ShapedText::Line line);
    void addBroken(ShapedText& shaped, const std::u32string& line, HanStyle style, float width);
    std::vector<ShapedText::Line> broken(const std::u32string& text,
                                         const std::vector<char>& breaks, HanStyle style,
                                         float width);
    ShapedText::Line shapeLine(const std::u32string& line, HanStyle style);

    Fonts fonts_;
    std::unordered_map<Key, Kept, Hash, Same> kept_;
    HanStyle usualStyle_ = HanStyle::chinese;
    int frame_ = 0;
};

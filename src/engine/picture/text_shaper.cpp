/*
 * Turns UTF-8 text into lines of placed glyphs, measured in ems, and keeps the results by text and
 * width. `shape` decodes the text, cuts it at line feeds and, if a width is given, breaks each
 * line to fit. `shapeLine` then finds the writing directions, cuts the line into runs, puts these
 * in visual order and lets HarfBuzz shape each one. The sign `@` stands for a coin and goes around
 * HarfBuzz. `startFrame` advances the clock by which kept texts age; it may discard them, so a
 * reference from `shape` shouldn't be held across it.
 */
#include "engine/picture/text_shaper.h"

#include <fribidi.h>
#include <hb.h>
#include <linebreak.h>

#include <algorithm>

namespace {
// Checked only in `startFrame`, so one frame may go beyond it.
constexpr size_t kMostKept = 2000;
constexpr float kEm = Fonts::kEm;
constexpr float kGroupGap = 0.17f;  // between the thousands of a long number

// Bad bytes become the replacement character.
std::u32string decoded(std::string_view text) {
    std::u32string all;
    for (size_t i = 0; i < text.size();) {
        const auto lead = static_cast<unsigned char>(text[i++]);
        const int more = lead < 0x80       ? 0
                         : lead >> 5 == 6  ? 1
                         : lead >> 4 == 14 ? 2
                         : lead >> 3 == 30 ? 3
                                           : -1;
        // The mask leaves the payload of the first byte. For C3 A9 that is 3, and the loop makes
        // it 3 << 6 | 0x29, which is E9. A bad first byte has -1 here, skips the loop and fails
        // the test below.
        char32_t c = more <= 0 ? lead : lead & (0x3f >> more);
        int left = more;
        for (; left > 0 && i < text.size() && (text[i] & 0xc0) == 0x80; --left)
            c = c << 6 | (text[i++] & 0x3f);
        // If a sequence breaks off, `left` stays above 0. The byte that broke it hasn't been
        // consumed and is read next as a first byte.
        all += left == 0 && c < 0x110000 ? c : U'\ufffd';
    }
    return all;
}

// A stretch of a line with one font, one direction and one script.
struct Run {
    // Counted in the line as it is stored, also after the runs have changed places.
    size_t first, count;
    int font;
    FriBidiLevel level;
    hb_script_t script;
};

// Right-to-left stretches are turned around, from the innermost outwards.
void toVisualOrder(std::vector<Run>& runs) {
    // Levels 0, 1, 2, 1 for runs A, B, C, D end as A, D, C, B. Only whole runs move; the glyphs
    // within a run get their order from HarfBuzz.
    int highest = 0;
    for (const Run& run : runs) highest = std::max<int>(highest, run.level);
    for (int level = highest; level > 0; --level)
        for (size_t i = 0; i < runs.size(); ++i) {
            size_t end = i;
            while (end < runs.size() && runs[end].level >= level) ++end;
            std::reverse(runs.begin() + static_cast<long>(i),
                         runs.begin() + static_cast<long>(end));
            // `end` is the first run below this level, so the loop may step over it too.
            i = std::max(i, end);
        }
}

std::vector<FriBidiLevel> levelsOf(const std::u32string& line, bool& fromRight) {
    const auto count = static_cast<FriBidiStrIndex>(line.size());
    const std::vector<FriBidiChar> characters(line.begin(), line.end());
    std::vector<FriBidiCharType> types(line.size());
    std::vector<FriBidiBracketType> brackets(line.size());
    std::vector<FriBidiLevel> levels(line.size());
    fribidi_get_bidi_types(characters.data(), count, types.data());
    fribidi_get_bracket_types(characters.data(), count, types.data(), brackets.data());
    // Leaves the direction open, so that the text decides; the call writes its finding back. It
    // returns 0 on failure, and then the whole line counts as left to right.
    FriBidiParType base = FRIBIDI_PAR_ON;
    if (!fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &base,
                                             levels.data()))
        levels.assign(line.size(), 0);
    fromRight = FRIBIDI_IS_RTL(base);
    return levels;
}

std::vector<Run> runsOf(const std::u32string& line, const std::vector<FriBidiLevel>& levels,
                        Fonts& fonts, HanStyle style) {
    std::vector<Run> runs;
    for (size_t i = 0; i < line.size(); ++i) {
        int font = line[i] == U'@' ? PlacedGlyph::kCoin : fonts.fontFor(line[i], style);
        hb_script_t script = hb_unicode_script(hb_unicode_funcs_get_default(), line[i]);
        const bool neutral = script == HB_SCRIPT_COMMON || script == HB_SCRIPT_INHERITED;
        // Commas, digits and the like take the script before them, or each would start a run and
        // cut the shaping there. At the start of a line they keep their own.
        if (!runs.empty() && neutral && font != PlacedGlyph::kCoin) script = runs.back().script;
        if (!runs.empty() && line[i] == U' ' && runs.back().font != PlacedGlyph::kCoin)
            font = runs.back().font;  // spaces do not cut a text into pieces
        if (runs.empty() || runs.back().font != font || runs.back().level != levels[i] ||
            runs.back().script != script)
            runs.push_back({i, 0, font, levels[i], script});
        ++runs.back().count;
    }
    return runs;
}

bool isDigit(char32_t c) { return c >= U'0' && c <= U'9'; }

// 14000 reads as 14 000, but short numbers, decimals and names such as pilot14000 stay as they are.
bool endsGroup(const std::u32string& line, size_t at) {
    const auto isLetter = [](char32_t c) {
        return (c >= U'a' && c <= U'z') || (c >= U'A' && c <= U'Z') || c == U'.' || c == U'_';
    };
    size_t first = at, end = at;
    while (end < line.size() && isDigit(line[end])) ++end;
    while (first > 0 && isDigit(line[first - 1])) --first;
    // Counts the digits after this one. In 14000 the 4 has three after it and gets the gap; the 1
    // has four and the last 0 none. A character that isn't a digit also comes to 0.
    const size_t after = end - at - (end > at ? 1 : 0);
    return after > 0 && after % 3 == 0 && end - first > 4 &&
           (first == 0 || !isLetter(line[first - 1]));
}

// The width so far is where the next glyph goes.
void addCoins(ShapedText::Line& shaped, size_t count) {
    // Each coin moves the next by 0.92 em, so two coins are 1.84 wide.
    for (size_t i = 0; i < count; ++i, shaped.width += 0.92f)
        shaped.glyphs.push_back({PlacedGlyph::kCoin, 0, {shaped.width, 0}});
}

void addGlyphs(ShapedText::Line& shaped, const std::u32string& line, const Run& run,
               hb_font_t* font, hb_buffer_t* buffer) {
    hb_buffer_reset(buffer);
    // HarfBuzz gets the whole line and the part to shape, so letters at the edge of a run still
    // join by their neighbours. It also makes `cluster` an index into the line, which the digit
    // tests below rely on.
    hb_buffer_add_utf32(buffer, reinterpret_cast<const uint32_t*>(line.data()),
                        static_cast<int>(line.size()), static_cast<unsigned>(run.first),
                        static_cast<int>(run.count));
    // Odd levels run from right to left.
    hb_buffer_set_direction(buffer, run.level & 1 ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
    hb_buffer_set_script(buffer, run.script);
    hb_shape(font, buffer, nullptr, 0);
    unsigned count = 0;
    const hb_glyph_info_t* info = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* place = hb_buffer_get_glyph_positions(buffer, nullptr);
    for (unsigned i = 0; i < count; ++i) {
        // Positions come in 64ths of a unit at the size `kEm`, so an advance of 64 * `kEm` is 1
        // em.
        const float unit = 1 / (64 * kEm);
        shaped.glyphs.push_back({run.font,
                                 info[i].codepoint,
                                 {shaped.width + static_cast<float>(place[i].x_offset) * unit,
                                  static_cast<float>(place[i].y_offset) * unit},
                                 isDigit(line[info[i].cluster])});
        shaped.width += static_cast<float>(place[i].x_advance) * unit;
        if (endsGroup(line, info[i].cluster)) shaped.width += kGroupGap;
    }
}
}  // namespace

ShapedText::Line TextShaper::shapeLine(const std::u32string& line, HanStyle style) {
    ShapedText::Line shaped;
    if (line.empty()) return shaped;
    std::vector<Run> runs = runsOf(line, levelsOf(line, shaped.fromRight), fonts_, style);
    toVisualOrder(runs);
    hb_buffer_t* buffer = hb_buffer_create();
    // A run whose font has no shaper is left out and takes no width.
    for (const Run& run : runs) {
        if (run.font == PlacedGlyph::kCoin)
            addCoins(shaped, run.count);
        else if (hb_font_t* font = fonts_.shaperOf(run.font))
            addGlyphs(shaped, line, run, font, buffer);
    }
    hb_buffer_destroy(buffer);
    return shaped;
}

// Kana and Hangul tell their language; the characters that all share don't.
HanStyle TextShaper::styleOf(const std::u32string& text) const {
    // The first kana or Hangul decides for the whole text; shared characters before it are passed
    // over.
    for (const char32_t c : text) {
        if (c >= 0x3040 && c < 0x3100) return HanStyle::japanese;
        if ((c >= 0xac00 && c < 0xd7b0) || (c >= 0x1100 && c < 0x1200)) return HanStyle::korean;
    }
    return usualStyle_;
}

void TextShaper::addLine(ShapedText& shaped, ShapedText::Line line) {
    shaped.lines.push_back(std::move(line));
    // Read from the stored line, since `line` has been moved from.
    shaped.width = std::max(shaped.width, shaped.lines.back().width);
}

void TextShaper::addBroken(ShapedText& shaped, const std::u32string& text, HanStyle style,
                           float width) {
    std::vector<char> breaks(text.size());
    set_linebreaks_utf32(reinterpret_cast<const uint32_t*>(text.data()), text.size(), nullptr,
                         breaks.data());
    // `breaks[i]` tells whether the line may end after character i. A blank before a coin may
    // still end it, so only a coin written directly against its sum is held.
    for (size_t i = 0; i + 1 < text.size(); ++i)  // a coin stays with its sum
        if ((text[i] == U'@' || text[i + 1] == U'@') && text[i] != U' ')
            breaks[i] = LINEBREAK_NOBREAK;
    std::vector<ShapedText::Line> lines = broken(text, breaks, style, width);
    // Titles of two or three lines get lines of like length, so that no word is left alone.
    constexpr size_t kMostEven = 3;
    if (lines.size() > 1 && lines.size() <= kMostEven) {
        // Searches by halves for the least width that keeps the number of lines. From 100 it tries
        // 75, then 62.5 if that fits or 87.5 if not; four steps narrow the gap from 50 to about 3.
        float tooNarrow = width / 2;
        for (int step = 0; step < 4; ++step) {
            const float tried = (tooNarrow + width) / 2;
            std::vector<ShapedText::Line> even = broken(text, breaks, style, tried);
            // The count alone isn't enough: `broken` lets a word that is too long stick out.
            const bool fits = even.size() == lines.size() &&
                              std::ranges::all_of(even, [&](const ShapedText::Line& line) {
                                  return line.width <= tried;
                              });
            (fits ? width : tooNarrow) = tried;
            if (fits) lines = std::move(even);
        }
    }
    for (ShapedText::Line& line : lines) addLine(shaped, std::move(line));
}

// The lines that come of filling each as far as it goes.
std::vector<ShapedText::Line> TextShaper::broken(const std::u32string& text,
                                                 const std::vector<char>& breaks, HanStyle style,
                                                 float width) {
    std::vector<ShapedText::Line> lines;
    const auto withoutBlanks = [&text](size_t start, size_t end) {
        while (end > start && text[end - 1] == U' ') --end;
        return text.substr(start, end - start);
    };
    size_t start = 0, fits = 0;  // of the line, and how far it can go
    for (size_t i = 0; i < text.size(); ++i) {
        if (breaks[i] != LINEBREAK_ALLOWBREAK && i + 1 < text.size()) continue;
        // The line is shaped anew up to each possible break, because joins and kerning make widths
        // that can't just be added up. Blanks at its end don't count. Without an earlier break,
        // when `fits` equals `start`, a word that is too wide stays whole.
        if (fits > start && shapeLine(withoutBlanks(start, i + 1), style).width > width) {
            lines.push_back(shapeLine(withoutBlanks(start, fits), style));
            start = fits;
        }
        fits = i + 1;
    }
    // What remains; an empty text gives one empty line.
    lines.push_back(shapeLine(withoutBlanks(start, text.size()), style));
    return lines;
}

const ShapedText& TextShaper::shape(std::string_view text, float width) {
    if (const auto known = kept_.find(Asked{text, width}); known != kept_.end()) {
        // Marks the entry as in use, which keeps it from being dropped.
        known->second.lastFrame = frame_;
        return known->second.shaped;
    }
    const std::u32string all = decoded(text);
    // Chosen for the whole text, so that a line without kana still matches the others.
    const HanStyle style = styleOf(all);
    ShapedText shaped;
    // The `<=` gives a text that ends in a line feed a last empty line, and an empty text one
    // line.
    for (size_t start = 0; start <= all.size();) {
        const size_t end = std::min(all.find(U'\n', start), all.size());
        std::u32string line = all.substr(start, end - start);
        std::erase(line, U'\r');
        if (width > 0)
            addBroken(shaped, line, style, width);
        else
            addLine(shaped, shapeLine(line, style));
        start = end + 1;
    }
    Kept& kept = kept_[{std::string(text), width}];
    kept = {std::move(shaped), frame_};
    return kept.shaped;
}

void TextShaper::startFrame(std::string_view language) {
    ++frame_;
    const HanStyle style = language.starts_with("ja") || language == "Japanese" ? HanStyle::japanese
                                                                                : HanStyle::chinese;
    // Kept texts may have been shaped in the former style, so they all go, however few.
    if (style != usualStyle_) kept_.clear();
    usualStyle_ = style;
    if (kept_.size() <= kMostKept) return;
    // In frame 100, an entry last used in frame 39 goes and one from 40 stays. More than
    // `kMostKept` can remain if all are in recent use.
    std::erase_if(kept_,
                  [this](const auto& entry) { return entry.second.lastFrame < frame_ - 60; });
}

#include "engine/picture/text_shaper.h"

#include <algorithm>
#include <cstdlib>

#include "check.h"

namespace {
std::vector<uint32_t> glyphsOf(TextShaper& shaper, std::string_view text) {
    std::vector<uint32_t> glyphs;
    for (const PlacedGlyph& glyph : shaper.shape(text).lines.at(0).glyphs)
        glyphs.push_back(glyph.glyph);
    return glyphs;
}
}  // namespace

TEST_CASE("Texts of every script find a font that has their characters, on a bare phone too") {
    SUBCASE("the system has fonts") {}
    SUBCASE("there are only those that came with the game") {
        setenv("FONTCONFIG_FILE", "/nothing", 1);
    }
    TextShaper shaper;
    unsetenv("FONTCONFIG_FILE");
    for (const char* text : {"CHOOSE YOUR BOOSTS", "ВЫБЕРИ УСИЛЕНИЯ", "ÉTÉ ŒUVRE", "GRÖßE", "¿QUÉ?",
                             "İĞÜŞÖÇ", "ŁĄKA ŻÓŁĆ", "اختر", "选择你的强化道具", "選擇你的強化道具",
                             "ブーストを選んで", "부스트를 선택하세요"}) {
        CAPTURE(text);
        const std::vector<uint32_t> glyphs = glyphsOf(shaper, text);
        CHECK(!glyphs.empty());
        CHECK(std::find(glyphs.begin(), glyphs.end(), 0u) == glyphs.end());  // 0 is the empty box
    }
}

TEST_CASE("Arabic letters join, and right-to-left texts run to the left") {
    TextShaper shaper;
    const std::vector<uint32_t> alone = glyphsOf(shaper, "ب"), joined = glyphsOf(shaper, "ببب");
    REQUIRE(joined.size() >= 3);
    CHECK(joined.front() != alone.front());
    CHECK(joined.front() != joined.back());

    // The number stands first in the text, so it is on the right.
    const ShapedText::Line& line = shaper.shape("ا @").lines.at(0);
    CHECK(line.glyphs.front().font == PlacedGlyph::kCoin);
    CHECK(line.fromRight);
    CHECK_FALSE(shaper.shape("A ا").lines.at(0).fromRight);
}

TEST_CASE("Lines break where the text does, and a coin takes its place") {
    TextShaper shaper;
    const ShapedText& text = shaper.shape("AA\nAAAA\n");
    REQUIRE(text.lines.size() == 3);
    CHECK(text.width == doctest::Approx(text.lines[1].width));
    CHECK(text.lines[1].width == doctest::Approx(2 * text.lines[0].width));
    CHECK(text.lines[2].width == 0);
    CHECK(shaper.shape("@400").width > shaper.shape("400").width + 0.5f);
}

TEST_CASE("Long numbers show their thousands") {
    struct {
        const char* text;
        int gaps;
    } const cases[] = {{"11111", 1}, {"@1111111", 2},   {"收集11111枚", 1},
                       {"1111", 0},  {"pilot11111", 0}, {"0.11111", 0}};
    TextShaper shaper;
    const uint32_t one = glyphsOf(shaper, "1").at(0);
    const float width = shaper.shape("1").width;
    for (const auto& [text, expected] : cases) {
        CAPTURE(text);
        int gaps = 0;
        const PlacedGlyph* before = nullptr;
        for (const PlacedGlyph& glyph : shaper.shape(text).lines.at(0).glyphs) {
            if (glyph.glyph != one) continue;
            if (before && glyph.pen.x - before->pen.x > 1.1f * width) ++gaps;
            before = &glyph;
        }
        CHECK(gaps == expected);
    }
}

TEST_CASE("Long lines break where their language allows it") {
    struct {
        const char* text;
        float width;
        size_t lines;
    } const cases[] = {
        {"AAAA AAAA AAAA", 4, 3},    {"AAAA AAAA AAAA", 7, 2},        {"AAAAAAAA", 2, 1},
        {"飞行员给它评分", 4.1f, 2}, {"パイロット、楽しい", 5.1f, 2}, {"@+1234567", 2, 1},
        {"-@1234567", 2, 1},         {"AAAA @1234567", 4, 2},
    };
    TextShaper shaper;
    for (const auto& [text, width, lines] : cases) {
        CAPTURE(text);
        CHECK(shaper.shape(text).lines.size() == 1);
        CHECK(shaper.shape(text, width).lines.size() == lines);
    }
    // No line begins with a comma.
    CHECK(shaper.shape("パイロット、楽しい", 5.1f).lines[0].glyphs.size() == 4);
}

TEST_CASE("The player's language decides how shared characters look") {
    TextShaper shaper;
    const auto fontOf = [&](const char* text) {
        return shaper.shape(text).lines[0].glyphs[0].font;
    };
    const int chinese = fontOf("再開"), japanese = fontOf("再開する");
    CHECK(chinese != japanese);
    shaper.startFrame("ja-JP");
    CHECK(fontOf("再開") == japanese);
}

TEST_CASE("Bytes that are no text become replacement characters") {
    TextShaper shaper;
    for (const std::string_view text : {"\xff", "\xc3", "\xe2\x82", "\xf0\x9f\x98", "\x80"}) {
        const size_t pieces = shaper.shape(text).lines.at(0).glyphs.size();
        CHECK(pieces == 1);
    }
}

#include "engine/picture/fonts.h"

#include <fontconfig/fontconfig.h>
#include <hb-ft.h>

#include <cstdio>

#include "engine/folders.h"

#include FT_FREETYPE_H

namespace {
// One use of fonts: the families that serve it, best first, and the Debian package of the best.
struct Choice {
    const char* what;
    const char* fonts;
    const char* package;
};
const Choice kChoices[] = {
    {"letters", "Lato,Noto Sans,DejaVu Sans:black", "fonts-lato"},
    {"further letters", "Noto Sans,DejaVu Sans:bold", "fonts-noto-core"},
    {"Arabic", "Noto Sans Arabic,Noto Kufi Arabic,DejaVu Sans:bold", "fonts-noto-core"},
    {"Chinese", "Noto Sans CJK SC,Droid Sans Fallback:bold", "fonts-noto-cjk"},
    {"traditional Chinese", "Noto Sans CJK TC,Droid Sans Fallback:bold", "fonts-noto-cjk"},
    {"Japanese", "Noto Sans CJK JP,Droid Sans Fallback:bold", "fonts-noto-cjk"},
    {"Korean", "Noto Sans CJK KR,Droid Sans Fallback:bold", "fonts-noto-cjk"},
};
enum { kLetters, kFurtherLetters, kArabic, kHan };

struct FoundFont {
    std::string file;  // none: there is no font at all
    int member = 0;    // of a font collection
    bool isBest = false;
};

FoundFont find(const Choice& choice) {
    FoundFont font;
    FcPattern* const wanted = FcNameParse(reinterpret_cast<const FcChar8*>(choice.fonts));
    FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
    FcDefaultSubstitute(wanted);
    FcResult result{};
    FcPattern* const found = FcFontMatch(nullptr, wanted, &result);
    FcChar8 *best = nullptr, *family = nullptr, *file = nullptr;
    FcPatternGetString(wanted, FC_FAMILY, 0, &best);
    if (found) {
        FcPatternGetString(found, FC_FAMILY, 0, &family);
        FcPatternGetString(found, FC_FILE, 0, &file);
        FcPatternGetInteger(found, FC_INDEX, 0, &font.member);
    }
    font.isBest = family && FcStrCmpIgnoreCase(best, family) == 0;
    if (!font.isBest)
        std::fprintf(stderr, "Font for %s not found: install the package %s\n", choice.what,
                     choice.package);
    if (file) font.file = reinterpret_cast<const char*>(file);
    if (found) FcPatternDestroy(found);
    FcPatternDestroy(wanted);
    return font;
}

bool isArabic(char32_t c) {
    return (c >= 0x600 && c < 0x780) || (c >= 0x8a0 && c < 0x900) || (c >= 0xfb50 && c < 0xff00);
}
bool isEastAsian(char32_t c) {
    return (c >= 0x1100 && c < 0x1200) || (c >= 0x2e80 && c < 0xd7b0) ||
           (c >= 0xf900 && c < 0xfb00) || (c >= 0xff00 && c < 0xfff0) || c >= 0x20000;
}

// Else Fontconfig complains on systems that haven't set it up, and reads the large fonts each time.
const auto* const kKeepsCache = reinterpret_cast<const FcChar8*>(
    R"(<fontconfig><cachedir prefix="xdg">fontconfig</cachedir></fontconfig>)");
}  // namespace

struct Fonts::Library {
    FT_Library handle = nullptr;
    Library() {
        FT_Init_FreeType(&handle);
        // Beside the system's fonts, of which a phone may have none, those that came with the game.
        const std::string own = fontsFolder();
        FcConfig* const fonts = FcConfigCreate();
        FcConfigParseAndLoad(fonts, nullptr, FcFalse);
        FcConfigParseAndLoadFromMemory(fonts, kKeepsCache, FcFalse);
        FcConfigAppFontAddDir(fonts, reinterpret_cast<const FcChar8*>(own.c_str()));
        FcConfigSetCurrent(fonts);
        FcConfigDestroy(fonts);
    }
    ~Library() {
        FT_Done_FreeType(handle);
        FcFini();  // it begins anew when it is asked again
    }
};

struct Fonts::Face {
    FT_Face face = nullptr;
    hb_font_t* shaper = nullptr;

    Face(FT_Library library, const Choice& choice) {
        const FoundFont font = find(choice);
        if (FT_New_Face(library, font.file.c_str(), font.member, &face) != 0) face = nullptr;
        if (!face) return;
        FT_Set_Pixel_Sizes(face, 0, kEm);
        shaper = hb_ft_font_create_referenced(face);
        hb_ft_font_set_load_flags(shaper, FT_LOAD_NO_HINTING);
    }
    ~Face() {
        hb_font_destroy(shaper);
        if (face) FT_Done_Face(face);
    }
    bool has(char32_t c) const { return face && FT_Get_Char_Index(face, c) != 0; }
};

std::map<std::string, std::string> Fonts::files() const {
    std::map<std::string, std::string> files;
    for (const Choice& choice : kChoices)
        if (const FoundFont font = find(choice); font.isBest) files[font.file] = choice.package;
    return files;
}

Fonts::Fonts() : library_(std::make_unique<Library>()), faces_(std::size(kChoices)) {}
Fonts::~Fonts() = default;

Fonts::Face& Fonts::opened(int font) {
    auto& face = faces_[static_cast<size_t>(font)];
    if (!face) face = std::make_unique<Face>(library_->handle, kChoices[font]);
    return *face;
}

int Fonts::fontFor(char32_t c, HanStyle style) {
    const int han = kHan + static_cast<int>(style);
    if (isArabic(c) && opened(kArabic).has(c)) return kArabic;
    if (isEastAsian(c) && opened(han).has(c)) return han;
    for (const int font : {int(kLetters), int(kFurtherLetters), int(kArabic), han})
        if (opened(font).has(c)) return font;
    return kLetters;
}

hb_font_t* Fonts::shaperOf(int font) { return opened(font).shaper; }

GlyphPicture Fonts::draw(int font, uint32_t glyph) {
    GlyphPicture picture;
    const FT_Face face = opened(font).face;
    if (!face || FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING) != 0) return picture;
    const FT_GlyphSlot slot = face->glyph;
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0 || slot->bitmap.width == 0)
        return picture;
    const FT_Bitmap& bitmap = slot->bitmap;
    constexpr int kAround = GlyphDistance::kSpread;
    picture.width = static_cast<int>(bitmap.width) + 2 * kAround;
    picture.height = static_cast<int>(bitmap.rows) + 2 * kAround;
    picture.left = slot->bitmap_left - kAround;
    picture.top = slot->bitmap_top + kAround;
    distance_.measure(bitmap.buffer, bitmap.pitch, static_cast<int>(bitmap.width),
                      static_cast<int>(bitmap.rows), picture.distance);
    return picture;
}

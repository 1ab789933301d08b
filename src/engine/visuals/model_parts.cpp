#include "engine/visuals/model_parts.h"

#include <algorithm>

#include "engine/data.h"
#include "engine/visuals/line_words.h"

static constexpr std::string_view kKinds[] = {"box",   "sphere", "cylinder", "cone",
                                              "plane", "ground", "water",    "ribbon"};

ModelPart readModelPart(std::string_view line) {
    LineWords words(line);
    ModelPart part;
    const std::string_view kind = words.next();
    const auto* const known = std::find(std::begin(kKinds), std::end(kKinds), kind);
    if (known == std::end(kKinds)) words.fail("unknown shape \"" + std::string(kind) + "\"");
    part.kind = static_cast<ShapeKind>(known - std::begin(kKinds));
    part.size = words.vector();
    while (!words.over()) {
        const std::string_view word = words.next();
        if (word == "at")
            part.place = words.vector();
        else if (word == "turn")
            part.turn = rotation(words.vector());
        else if (word == "taper")
            part.taper = words.number();
        else if (word == "glow")
            part.glow = words.number();
        else if (word == "sway")
            part.sway = words.number();
        else if (word == "wet")
            part.wet = true;
        else if (word.starts_with('#'))
            part.colour = words.colour(word);
        else
            words.fail("unknown word \"" + std::string(word) +
                       "\"; known: at, turn, taper, glow, sway, wet, #colour");
    }
    return part;
}

ModelParts readModelParts(const std::vector<std::string>& lines) {
    ModelParts parts;
    for (const std::string& line : lines) parts.push_back(readModelPart(line));
    return parts;
}

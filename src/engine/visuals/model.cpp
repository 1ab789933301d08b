#include "engine/visuals/model.h"

#include <algorithm>
#include <charconv>
#include <filesystem>
#include <map>
#include <mutex>
#include <stdexcept>

#include "engine/camera.h"
#include "engine/data.h"
#include "engine/world.h"

namespace {
const PlainComponent<Model> type{"model"};

constexpr std::string_view kKinds[] = {"box",   "sphere", "cylinder", "cone",
                                       "plane", "ground", "water",    "ribbon"};

// The words of one line, taken from left to right.
class Words {
public:
    explicit Words(std::string_view line) : line_(line), rest_(line) {}

    bool over() {
        rest_.remove_prefix(std::min(rest_.find_first_not_of(' '), rest_.size()));
        return rest_.empty();
    }
    std::string_view next() {
        over();
        const std::string_view word = rest_.substr(0, rest_.find(' '));
        rest_.remove_prefix(word.size());
        return word;
    }
    float number() {
        const std::string_view word = next();
        float value = 0;
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
        if (word.empty() || error != std::errc() || end != word.data() + word.size())
            fail("a number is missing before \"" + std::string(word) + "\"");
        return value;
    }
    Vec3 vector() {
        const float x = number(), y = number(), z = number();
        return {x, y, z};
    }
    [[noreturn]] void fail(const std::string& what) const {
        throw std::invalid_argument("\"" + std::string(line_) + "\": " + what);
    }

private:
    std::string_view line_, rest_;
};

Colour readColour(std::string_view word, const Words& words) {
    uint32_t value = 0;
    const auto [end, error] =
        std::from_chars(word.data() + 1, word.data() + word.size(), value, 16);
    if (error != std::errc() || end != word.data() + word.size() ||
        (word.size() != 7 && word.size() != 9))
        words.fail("a colour is written #rrggbb or #rrggbbaa");
    if (word.size() == 7) value = value << 8 | 0xff;
    const auto part = [value](int shift) {
        return static_cast<float>(value >> shift & 0xff) / 255;
    };
    return {part(24), part(16), part(8), part(0)};
}

using Shapes = std::vector<ModelPart>;
using Library = std::map<std::string, std::shared_ptr<const Shapes>, std::less<>>;

Shapes readParts(const std::vector<std::string>& lines) {
    Shapes shapes;
    for (const std::string& line : lines) shapes.push_back(readModelPart(line));
    return shapes;
}

// All models of a folder, read once and shared by all worlds.
const Library& libraryIn(const std::string& assets, Log& log) {
    static std::mutex mutex;
    static std::map<std::string, Library> libraries;
    const std::scoped_lock lock(mutex);
    const auto [place, fresh] = libraries.try_emplace(assets);
    if (!fresh) return place->second;
    std::error_code none;
    for (const auto& file : std::filesystem::directory_iterator(assets + "/models", none)) try {
            for (const auto& [name, lines] : readData(file.path().string()).fields) {
                std::vector<std::string> texts;
                for (const Data& line : lines.items) texts.push_back(line.string);
                try {
                    place->second[name] = std::make_shared<const Shapes>(readParts(texts));
                } catch (const std::invalid_argument& error) {
                    log.runtime(Log::error,
                                file.path().string() + ", \"" + name + "\", " + error.what());
                }
            }
        } catch (const DataError& error) {
            log.runtime(Log::error, error.what());
        }
    return place->second;
}
}  // namespace

ModelPart readModelPart(std::string_view line) {
    Words words(line);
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
        else if (word.starts_with('#'))
            part.colour = readColour(word, words);
        else
            words.fail("unknown word \"" + std::string(word) +
                       "\"; known: at, turn, taper, glow, #colour");
    }
    return part;
}

const Model::Shapes& Model::prepared() const {
    shapes_ = std::make_shared<const Shapes>();
    try {
        if (name.empty()) {
            shapes_ = std::make_shared<const Shapes>(readParts(parts));
        } else {
            const Library& library = libraryIn(world().options().assets, world().log);
            const auto found = library.find(name);
            if (found == library.end())
                throw std::invalid_argument("no model \"" + name + "\" in assets/models");
            shapes_ = found->second;
        }
    } catch (const std::invalid_argument& error) {
        world().log.runtime(Log::error, "Model of \"" + object().name() + "\": " + error.what());
    }
    for (const ModelPart& part : *shapes_)
        radius_ = std::max(radius_, length(part.place) + length(part.size) / 2);
    return *shapes_;
}

bool Model::isSeenBy(const std::vector<Camera*>& cameras) const {
    const Vec3 scale = object().scale();
    const float reach =
        radius() * std::max({std::abs(scale.x), std::abs(scale.y), std::abs(scale.z)});
    return std::any_of(cameras.begin(), cameras.end(), [&](const Camera* camera) {
        return (static_cast<uint32_t>(camera->layers) >> object().layer() & 1) &&
               camera->sees(object().position(), reach);
    });
}

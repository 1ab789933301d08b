#include "engine/visuals/model.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <mutex>
#include <stdexcept>

#include "engine/camera.h"
#include "engine/data.h"
#include "engine/visuals/line_words.h"
#include "engine/world.h"

namespace {
const PlainComponent<Model> type{"model"};

constexpr std::string_view kKinds[] = {"box",   "sphere", "cylinder", "cone",
                                       "plane", "ground", "water",    "ribbon"};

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
                    const auto shapes = std::make_shared<const Shapes>(readParts(texts));
                    if (!place->second.emplace(name, shapes).second)
                        throw std::invalid_argument("another file has a model of this name");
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
        else if (word.starts_with('#'))
            part.colour = words.colour(word);
        else
            words.fail("unknown word \"" + std::string(word) +
                       "\"; known: at, turn, taper, glow, #colour");
    }
    return part;
}

std::shared_ptr<const Shapes> modelNamed(World& world, std::string_view name) {
    const Library& library = libraryIn(world.options().assets, world.log);
    const auto found = library.find(name);
    if (found == library.end())
        throw std::invalid_argument("no model " + inQuotes(name) + " in assets/models");
    return found->second;
}

// The size of a turned part, stretched by the scale of its object.
static Vec3 stretched(const ModelPart& part, Vec3 scale) {
    if (scale.x == scale.y && scale.y == scale.z) return part.size * scale.x;
    const Vec3 along = inverse(part.turn) * scale;
    return {part.size.x * std::abs(along.x), part.size.y * std::abs(along.y),
            part.size.z * std::abs(along.z)};
}

static Colour tinted(Colour colour, Colour with) {
    return {colour.r * with.r, colour.g * with.g, colour.b * with.b, colour.a * with.a};
}

ShapeInstance solidAt(const ModelPlace& place, const ModelPart& part) {
    ShapeInstance shape;
    shape.position = place.position + place.rotation * scaled(part.place, place.scale);
    shape.rotation = place.rotation * part.turn;
    shape.scale = stretched(part, place.scale);
    shape.colour = tinted(part.colour, place.colour);
    shape.glow = part.glow;
    shape.taper = part.taper;
    shape.kind = part.kind;
    shape.layer = place.layer;
    return shape;
}

RibbonInstance ribbonAt(const ModelPlace& place, const ModelPart& part) {
    const Vec3 half = part.turn * Vec3{0, 0, part.size.z / 2};
    RibbonInstance ribbon;
    ribbon.from = place.position + place.rotation * scaled(part.place - half, place.scale);
    ribbon.to = place.position + place.rotation * scaled(part.place + half, place.scale);
    ribbon.width = part.size.x * std::abs(place.scale.x);
    ribbon.colour = tinted(part.colour, place.colour);
    ribbon.additive = part.glow > 0;
    ribbon.layer = place.layer;
    return ribbon;
}

const Model::Shapes& Model::prepared() const {
    shapes_ = std::make_shared<const Shapes>();
    try {
        shapes_ = name.empty() ? std::make_shared<const Shapes>(readParts(parts))
                               : modelNamed(world(), name);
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

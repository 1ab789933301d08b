#include "engine/asset_values.h"

#include <charconv>
#include <limits>
#include <sstream>

namespace {

bool take(const Data& data, bool& value) {
    value = data.flag;
    return data.kind == Data::boolean;
}

bool take(const Data& data, int& value) {
    using Limits = std::numeric_limits<int>;
    if (!data.whole || data.value < Limits::min() || data.value > Limits::max()) return false;
    value = static_cast<int>(data.value);
    return true;
}

bool take(const Data& data, float& value) {
    value = static_cast<float>(data.value);
    return data.kind == Data::number;
}

bool take(const Data& data, std::string& value) {
    value = data.string;
    return data.kind == Data::text;
}

// A list of exactly so many numbers.
template <class... Numbers>
bool takeAll(const Data& data, Numbers&... numbers) {
    size_t place = 0;
    return data.items.size() == sizeof...(numbers) && (take(data.items[place++], numbers) && ...);
}

bool take(const Data& data, Vec2& value) { return takeAll(data, value.x, value.y); }
bool take(const Data& data, Vec3& value) { return takeAll(data, value.x, value.y, value.z); }
bool take(const Data& data, Rect& value) {
    return takeAll(data, value.x, value.y, value.width, value.height);
}

bool take(const Data& data, Colour& value) {
    if (data.kind == Data::text) return readColour(data.string, value);
    return takeAll(data, value.r, value.g, value.b) ||
           takeAll(data, value.r, value.g, value.b, value.a);
}

template <class T>
bool take(const Data& data, std::vector<T>& values) {
    for (const Data& item : data.items) {
        T value{};
        if (!take(item, value)) return false;
        values.push_back(std::move(value));
    }
    return data.kind == Data::list;
}

struct Reading {
    bool (*take)(const Data& data, ReadyValue& value);
    const char* expected;
};

template <class T>
constexpr Reading as(const char* expected) {
    return {[](const Data& data, ReadyValue& value) { return take(data, value.emplace<T>()); },
            expected};
}

constexpr Reading readings[] = {
    // in the order of ValueKind
    as<bool>("true or false"),
    as<int>("a whole number"),
    as<float>("a number"),
    as<std::string>("a text"),
    as<Vec2>("[x, y]"),
    as<Vec3>("[x, y, z]"),
    as<Colour>("[r, g, b, a] or \"#rrggbb\""),
    as<Rect>("[x, y, width, height]"),
    {nullptr, "the id of an object or null"},
    as<std::vector<int>>("a list of whole numbers"),
    as<std::vector<float>>("a list of numbers"),
    as<std::vector<std::string>>("a list of texts"),
    as<std::vector<Vec3>>("a list of [x, y, z]"),
    {nullptr, "a list of ids of objects"},
    as<std::vector<bool>>("a list of true and false"),
    as<std::vector<Colour>>("a list of colours"),
};
static_assert(std::size(readings) == static_cast<size_t>(ValueKind::count));

const Reading& readingOf(ValueKind kind) { return readings[static_cast<size_t>(kind)]; }

std::string shown(const Data& data) {
    std::ostringstream text;
    if (data.kind == Data::number)
        text << data.value;
    else if (data.kind == Data::text)
        text << inQuotes(data.string);
    else
        text << data.kindName();
    if (data.kind == Data::list) text << " of " << data.items.size();
    return text.str();
}

}  // namespace

bool readColour(std::string_view text, Colour& colour) {
    if ((text.size() != 7 && text.size() != 9) || text[0] != '#') return false;
    float* const parts[] = {&colour.r, &colour.g, &colour.b, &colour.a};
    for (size_t i = 0; i < text.size() / 2; i++) {
        const char* digits = text.data() + 1 + 2 * i;
        uint8_t part = 0;
        if (std::from_chars(digits, digits + 2, part, 16).ptr != digits + 2) return false;
        *parts[i] = static_cast<float>(part) / 255;
    }
    return true;
}

const char* expectedFor(ValueKind kind) { return readingOf(kind).expected; }

std::string mustBe(const std::string& name, const char* expected, const Data& found) {
    return name + " must be " + expected + ", not " + shown(found);
}

ReadyValue readyValue(ValueKind kind, const std::string& name, const Data& data) {
    const Reading& reading = readingOf(kind);
    ReadyValue value;
    if (!reading.take(data, value)) throw DataError(mustBe(name, reading.expected, data));
    return value;
}

std::string unknownValue(const std::string& name, const Variables& variables) {
    std::vector<std::string_view> known;
    for (const auto& variable : variables.all) known.push_back(variable->name);
    return "unknown value " + inQuotes(name) + knownInstead(name, std::move(known));
}

void store(const ReadyValue& value, void* variable) {
    std::visit([&](const auto& v) { *static_cast<std::decay_t<decltype(v)>*>(variable) = v; },
               value);
}

#include "engine/asset_values.h"

#include <charconv>
#include <limits>

#include "engine/data.h"
#include "engine/variables.h"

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
    if (data.kind == Data::list)
        return takeAll(data, value.r, value.g, value.b) ||
               takeAll(data, value.r, value.g, value.b, value.a);
    const std::string& text = data.string;
    if ((text.size() != 7 && text.size() != 9) || text[0] != '#') return false;
    float* const parts[] = {&value.r, &value.g, &value.b, &value.a};
    for (size_t i = 0; i < text.size() / 2; i++) {
        const char* digits = text.data() + 1 + 2 * i;
        uint8_t part = 0;
        if (std::from_chars(digits, digits + 2, part, 16).ptr != digits + 2) return false;
        *parts[i] = static_cast<float>(part) / 255;
    }
    return true;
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

template <class T>
std::optional<ReadyValue> taken(const Data& data) {
    T value{};
    if (!take(data, value)) return {};
    return value;
}

}  // namespace

std::optional<ReadyValue> readyValue(ValueKind kind, const Data& data) {
    switch (kind) {
        case ValueKind::boolean:
            return taken<bool>(data);
        case ValueKind::integer:
            return taken<int>(data);
        case ValueKind::number:
            return taken<float>(data);
        case ValueKind::text:
            return taken<std::string>(data);
        case ValueKind::vector2:
            return taken<Vec2>(data);
        case ValueKind::vector3:
            return taken<Vec3>(data);
        case ValueKind::colour:
            return taken<Colour>(data);
        case ValueKind::rectangle:
            return taken<Rect>(data);
        case ValueKind::integers:
            return taken<std::vector<int>>(data);
        case ValueKind::numbers:
            return taken<std::vector<float>>(data);
        case ValueKind::texts:
            return taken<std::vector<std::string>>(data);
        case ValueKind::vectors:
            return taken<std::vector<Vec3>>(data);
        case ValueKind::flags:
            return taken<std::vector<bool>>(data);
        case ValueKind::object:
        case ValueKind::objects:
            break;
    }
    return {};
}

const char* expectedFor(ValueKind kind) {
    switch (kind) {
        case ValueKind::boolean:
            return "true or false";
        case ValueKind::integer:
            return "a whole number";
        case ValueKind::number:
            return "a number";
        case ValueKind::text:
            return "a text";
        case ValueKind::vector2:
            return "[x, y]";
        case ValueKind::vector3:
            return "[x, y, z]";
        case ValueKind::colour:
            return "[r, g, b, a] or \"#rrggbb\"";
        case ValueKind::rectangle:
            return "[x, y, width, height]";
        case ValueKind::integers:
            return "a list of whole numbers";
        case ValueKind::numbers:
            return "a list of numbers";
        case ValueKind::texts:
            return "a list of texts";
        case ValueKind::vectors:
            return "a list of [x, y, z]";
        case ValueKind::flags:
            return "a list of true and false";
        case ValueKind::object:
            return "the id of an object or null";
        case ValueKind::objects:
            return "a list of ids of objects";
    }
    return "";
}

#include "engine/visuals/line_words.h"

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <stdexcept>

#include "engine/data.h"

bool LineWords::over() {
    rest_.remove_prefix(std::min(rest_.find_first_not_of(' '), rest_.size()));
    return rest_.empty();
}

std::string_view LineWords::next() {
    over();
    const std::string_view word = rest_.substr(0, rest_.find(' '));
    rest_.remove_prefix(word.size());
    return word;
}

std::string_view LineWords::until(std::string_view word) {
    over();
    const std::string_view text = rest_;
    while (!over()) {
        const size_t length = text.size() - rest_.size();
        if (next() == word) return text.substr(0, length - (length > 0 ? 1 : 0));
    }
    fail(inQuotes(word) + " is missing");
}

float LineWords::number() {
    const std::string_view word = next();
    float value = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
    if (word.empty() || error != std::errc() || end != word.data() + word.size())
        fail("a number is missing before " + inQuotes(word));
    return value;
}

Vec3 LineWords::vector() {
    const float x = number(), y = number(), z = number();
    return {x, y, z};
}

Colour LineWords::colour(std::string_view word) const {
    uint32_t value = 0;
    const auto [end, error] =
        std::from_chars(word.data() + 1, word.data() + word.size(), value, 16);
    if (error != std::errc() || end != word.data() + word.size() ||
        (word.size() != 7 && word.size() != 9))
        fail("a colour is written #rrggbb or #rrggbbaa");
    if (word.size() == 7) value = value << 8 | 0xff;
    const auto part = [value](int shift) {
        return static_cast<float>(value >> shift & 0xff) / 255;
    };
    return {part(24), part(16), part(8), part(0)};
}

void LineWords::fail(const std::string& what) const {
    throw std::invalid_argument(inQuotes(line_) + ": " + what);
}

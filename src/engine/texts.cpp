#include "engine/texts.h"

#include <charconv>

namespace {

constexpr std::string_view spaces[] = {
    " ",      "\t",     "\n",     "\v",     "\f",     "\r",     "\u0085", "\u00a0", "\u1680",
    "\u2000", "\u2001", "\u2002", "\u2003", "\u2004", "\u2005", "\u2006", "\u2007", "\u2008",
    "\u2009", "\u200a", "\u2028", "\u2029", "\u202f", "\u205f", "\u3000"};

size_t spaceAtStart(std::string_view text) {
    for (const std::string_view space : spaces)
        if (text.starts_with(space)) return space.size();
    return 0;
}

size_t spaceAtEnd(std::string_view text) {
    for (const std::string_view space : spaces)
        if (text.ends_with(space)) return space.size();
    return 0;
}

}  // namespace

std::string_view trimmed(std::string_view text) {
    while (const size_t size = spaceAtStart(text)) text.remove_prefix(size);
    while (const size_t size = spaceAtEnd(text)) text.remove_suffix(size);
    return text;
}

std::optional<int> wholeNumber(std::string_view text) {
    text = trimmed(text);
    if (text.starts_with('+')) {
        text.remove_prefix(1);
        if (text.starts_with('-')) return {};
    }
    int number = 0;
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    if (error != std::errc() || stop != end) return {};
    return number;
}

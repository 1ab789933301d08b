#include "language/text_format.h"

#include "engine/texts.h"
#include "language/AbstractLang.h"

namespace {

// The same in every locale, for the scripts of the game's languages.
char32_t small(char32_t letter) {
    const auto within = [letter](char32_t first, char32_t last) {
        return letter >= first && letter <= last;
    };
    const bool even = letter % 2 == 0;
    if (within('A', 'Z') || (within(0xc0, 0xde) && letter != 0xd7)) return letter + 32;
    if (letter == 0x130) return 'i';
    if (letter == 0x178) return 0xff;
    if (within(0x100, 0x137) || within(0x14a, 0x177)) return even ? letter + 1 : letter;
    if (within(0x139, 0x148) || within(0x179, 0x17e)) return even ? letter : letter + 1;
    if (within(0x400, 0x40f)) return letter + 80;
    if (within(0x410, 0x42f)) return letter + 32;
    return letter;
}

}  // namespace

std::vector<std::string_view> wordsOf(std::string_view text) {
    std::vector<std::string_view> words;
    for (size_t blank; (blank = text.find(' ')) != text.npos; text.remove_prefix(blank + 1))
        words.push_back(text.substr(0, blank));
    words.push_back(text);
    return words;
}

int lettersIn(std::string_view text) {
    int letters = 0;
    for (const unsigned char byte : text) {
        const bool continues = (byte & 0xc0) == 0x80;
        if (!continues) letters += byte >= 0xf0 ? 2 : 1;
    }
    return letters;
}

std::string withNumber(std::string_view text, int number) {
    constexpr std::string_view placeholder = AbstractLang::COST_DELIMITER;
    std::string result;
    for (size_t at; (at = text.find(placeholder)) != text.npos;) {
        result += text.substr(0, at);
        result += std::to_string(number);
        text.remove_prefix(at + placeholder.size());
    }
    return result += text;
}

std::string wrapped(std::string_view text, int lettersPerLine) {
    std::string result;
    int letters = 0;
    for (const std::string_view word : wordsOf(text)) {
        result += word;
        letters += lettersIn(word);
        const bool full = letters > lettersPerLine;
        result += full ? '\n' : ' ';
        if (full) letters = 0;
    }
    return std::string(trimmed(result));
}

std::string withSmallFirstLetter(std::string_view text) {
    std::string result(text);
    if (text.empty()) return result;
    const unsigned char first = text[0];
    if (first < 0x80) {
        result[0] = static_cast<char>(small(first));
    } else if ((first & 0xe0) == 0xc0 && text.size() > 1) {  // two bytes: all accented and Cyrillic
        const char32_t letter = small((first & 0x1fu) << 6 | (text[1] & 0x3fu));
        if (letter < 0x80) return static_cast<char>(letter) + result.substr(2);
        result[0] = static_cast<char>(0xc0 | letter >> 6);
        result[1] = static_cast<char>(0x80 | (letter & 0x3f));
    }
    return result;
}

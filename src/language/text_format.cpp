#include "language/text_format.h"

#include "engine/texts.h"
#include "language/AbstractLang.h"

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

#include "accounts/entries.h"

#include <nettle/md5.h>

#include <algorithm>
#include <array>

#include "language/text_format.h"

namespace {
bool isLetterOrDigit(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9');
}
bool isLocal(char c) {
    return isLetterOrDigit(c) ||
           std::string_view("!#$%&'*+/=?^_{|}~-`").find(c) != std::string_view::npos;
}

// Every part between two dots passes; there is at least one.
template <class Test>
bool allParts(std::string_view text, Test passes) {
    for (;;) {
        const size_t dot = text.find('.');
        if (!passes(text.substr(0, dot))) return false;
        if (dot == std::string_view::npos) return true;
        text.remove_prefix(dot + 1);
    }
}

// The capital letter of a small one in the Latin, Greek and Cyrillic alphabets.
char32_t capital(char32_t c) {
    if ((c >= 'a' && c <= 'z') || (c >= 0xe0 && c <= 0xfe && c != 0xf7)) return c - 0x20;
    if (c == 0xff) return 0x178;
    if (c == 0x131) return 'I';
    if ((c >= 0x139 && c <= 0x148) || (c >= 0x179 && c <= 0x17e)) return c % 2 ? c : c - 1;
    if (c >= 0x100 && c <= 0x177 && c != 0x138 && c != 0x149) return c % 2 ? c - 1 : c;
    if (c >= 0x3b1 && c <= 0x3c9 && c != 0x3c2) return c - 0x20;
    if (c >= 0x430 && c <= 0x44f) return c - 0x20;
    if (c >= 0x450 && c <= 0x45f) return c - 0x50;
    return c;
}
}  // namespace

bool isAddress(std::string_view email) {
    const size_t at = email.find('@');
    if (at == std::string_view::npos) return false;
    const std::string_view host = email.substr(at + 1);
    return allParts(email.substr(0, at),
                    [](std::string_view part) {
                        return !part.empty() && std::all_of(part.begin(), part.end(), isLocal);
                    }) &&
           host.find('.') != std::string_view::npos && allParts(host, [](std::string_view label) {
               return !label.empty() && isLetterOrDigit(label.front()) &&
                      isLetterOrDigit(label.back()) &&
                      std::all_of(label.begin(), label.end(),
                                  [](char c) { return isLetterOrDigit(c) || c == '-'; });
           });
}

// Keyboards have several blanks.
static bool isBlank(std::string_view text) {
    constexpr std::string_view blanks[] = {" ", "\u00a0", "\u3000"};
    while (!text.empty()) {
        const auto* first = std::ranges::find_if(
            blanks, [&](std::string_view blank) { return text.starts_with(blank); });
        if (first == std::end(blanks)) return false;
        text.remove_prefix(first->size());
    }
    return true;
}

bool isPlayerName(std::string_view name) {
    const int letters = lettersIn(name);
    return !isBlank(name) && letters <= 16 && std::none_of(name.begin(), name.end(), [](char c) {
        return static_cast<unsigned char>(c) < ' ' || c == 0x7f;
    });
}

bool isPassword(std::string_view password) {
    const int letters = lettersIn(password);
    return letters >= 1 && letters <= 30;
}

// All these letters and their capitals take two bytes, but for those of English.
std::string inCapitals(std::string_view text) {
    std::string result(text);
    for (size_t i = 0; i < result.size(); ++i) {
        const auto lead = static_cast<unsigned char>(result[i]);
        if (lead < 0x80) {
            result[i] = static_cast<char>(capital(lead));
        } else if (lead >= 0xc0 && lead < 0xe0 && i + 1 < result.size()) {
            const char32_t letter = capital((lead & 0x1f) << 6 | (result[i + 1] & 0x3f));
            if (letter < 0x80) {
                result.replace(i, 2, 1, static_cast<char>(letter));
                continue;
            }
            result[i] = static_cast<char>(0xc0 | letter >> 6);
            result[++i] = static_cast<char>(0x80 | (letter & 0x3f));
        }
    }
    return result;
}

std::string GetMd5Hash(std::string_view input) {
    md5_ctx digest;
    md5_init(&digest);
    md5_update(&digest, input.size(), reinterpret_cast<const uint8_t*>(input.data()));
    std::array<uint8_t, MD5_DIGEST_SIZE> bytes;
    md5_digest(&digest, bytes.size(), bytes.data());
    std::string text;
    for (const uint8_t byte : bytes) {
        text += "0123456789abcdef"[byte >> 4];
        text += "0123456789abcdef"[byte & 15];
    }
    return text;
}

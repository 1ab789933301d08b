#include "engine/preferences.h"

#include <charconv>
#include <exception>
#include <utility>

#include "engine/log.h"

// The file has a line for each key: i, f or t for the type, the key, the value, with tabs between.
namespace {

constexpr const char* kFile = "preferences.txt";
constexpr const char* kDamagedFile = "preferences.damaged.txt";
constexpr float kLongestWait = 0.5f;  // seconds; leaves room for a slow frame

constexpr std::pair<char, char> kEscapes[] = {{'\\', '\\'}, {'\t', 't'}, {'\n', 'n'}};

std::string escaped(std::string_view text) {
    std::string result;
    for (const char c : text) {
        char letter = 0;
        for (const auto& [plain, name] : kEscapes)
            if (c == plain) letter = name;
        if (letter) result += '\\';
        result += letter ? letter : c;
    }
    return result;
}

std::string unescaped(std::string_view text) {
    std::string result;
    for (size_t i = 0; i < text.size(); i++) {
        char c = text[i];
        if (c == '\\' && i + 1 < text.size()) {
            i++;
            for (const auto& [plain, name] : kEscapes)
                if (text[i] == name) c = plain;
        }
        result += c;
    }
    return result;
}

template <class Number>
std::string digits(Number value) {
    char text[32];
    return {text, std::to_chars(text, text + sizeof text, value).ptr};  // floats read back exactly
}

template <class Number>
bool readDigits(std::string_view text, Number& value) {
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, value);
    return error == std::errc() && stop == end;
}

template <class Type, class Value, class Default>
Type valueOr(const Value* value, Default otherwise) {
    const Type* held = value ? std::get_if<Type>(value) : nullptr;
    return held ? *held : Type(otherwise);
}

template <class Values>
const typename Values::mapped_type* find(const Values& values, std::string_view key) {
    const auto found = values.find(key);
    return found == values.end() ? nullptr : &found->second;
}

}  // namespace

Preferences::Preferences(std::string folder, Log& log) : folder_(std::move(folder)), log_(log) {
    try {
        load();
    } catch (const std::exception& error) {
        log_.runtime(Log::error, std::string("Preferences can't be read, so nothing is saved: ") +
                                     error.what());
        folder_ = DataFolder("");  // what lies on disk may still be whole
    }
}

int Preferences::integer(std::string_view key, int otherwise) const {
    return valueOr<int>(find(values_, key), otherwise);
}

float Preferences::number(std::string_view key, float otherwise) const {
    return valueOr<float>(find(values_, key), otherwise);
}

std::string Preferences::text(std::string_view key, std::string_view otherwise) const {
    return valueOr<std::string>(find(values_, key), otherwise);
}

bool Preferences::flag(std::string_view key, bool otherwise) const {
    return integer(key, otherwise) != 0;
}

void Preferences::store(std::string_view key, Value value) {
    if (key.empty()) return;
    const auto [place, isNew] = values_.try_emplace(std::string(key));
    if (!isNew && place->second == value) return;
    place->second = std::move(value);
    changed_ = true;
}

void Preferences::remove(std::string_view key) {
    const auto found = values_.find(key);
    if (found == values_.end()) return;
    values_.erase(found);
    changed_ = true;
}

void Preferences::clear() {
    values_.clear();
    changed_ = true;
}

void Preferences::saveIfDue(float realSeconds) {
    if (!changed_) return;
    waited_ += realSeconds;
    if (waited_ >= kLongestWait) save();
}

void Preferences::save() {
    waited_ = 0;
    if (!changed_) return;
    try {
        folder_.replace(kFile, written());
        changed_ = failing_ = false;
    } catch (const std::exception& error) {
        if (!std::exchange(failing_, true))
            log_.runtime(Log::error, std::string("Preferences can't be saved: ") + error.what());
    }
}

std::string Preferences::written() const {
    std::string file;
    for (const auto& [key, value] : values_) {
        file += "ift"[value.index()];
        file += '\t' + escaped(key) + '\t';
        if (const auto* text = std::get_if<std::string>(&value))
            file += escaped(*text);
        else if (const auto* integer = std::get_if<int>(&value))
            file += digits(*integer);
        else
            file += digits(std::get<float>(value));
        file += '\n';
    }
    return file;
}

void Preferences::load() {
    const auto file = folder_.read(kFile);
    if (!file) return;
    bool damaged = false;
    for (std::string_view rest = *file; !rest.empty();) {
        const size_t end = rest.find('\n');
        damaged |= end == rest.npos || !readLine(rest.substr(0, end));
        rest.remove_prefix(end == rest.npos ? rest.size() : end + 1);
    }
    if (!damaged) return;
    log_.runtime(Log::error, std::string("Preferences are damaged; lines that can't be read are "
                                         "left out, the file is kept as ") +
                                 kDamagedFile);
    folder_.replace(kDamagedFile, *file);
}

bool Preferences::readLine(std::string_view line) {
    const size_t first = line.find('\t'), second = line.find('\t', first + 1);
    if (first != 1 || second == line.npos) return false;
    const std::string key = unescaped(line.substr(2, second - 2));
    const std::string_view value = line.substr(second + 1);
    int integer = 0;
    float number = 0;
    if (key.empty()) return false;
    if (line[0] == 't')
        values_[key] = unescaped(value);
    else if (line[0] == 'i' && readDigits(value, integer))
        values_[key] = integer;
    else if (line[0] == 'f' && readDigits(value, number))
        values_[key] = number;
    else
        return false;
    return true;
}

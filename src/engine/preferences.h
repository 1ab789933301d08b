#pragma once
// What the game remembers between runs: integers, numbers and texts by key.
#include <map>
#include <string>
#include <string_view>
#include <variant>

class Log;
class SavedFiles;

class Preferences {
public:
    explicit Preferences(SavedFiles& files);
    ~Preferences() { writeDown(); }
    Preferences(const Preferences&) = delete;

    // A missing key, or one with a value of another type, reads as the given default.
    bool has(std::string_view key) const { return values_.find(key) != values_.end(); }
    int integer(std::string_view key, int otherwise = 0) const;
    float number(std::string_view key, float otherwise = 0) const;
    std::string text(std::string_view key, std::string_view otherwise = "") const;
    bool flag(std::string_view key, bool otherwise = false) const;  // any integer but 0

    // A write under an empty key is skipped.
    void set(std::string_view key, int value) { store(key, value); }
    void set(std::string_view key, float value) { store(key, value); }
    void set(std::string_view key, bool value) { store(key, value ? 1 : 0); }
    void set(std::string_view key, std::string_view value) { store(key, std::string(value)); }
    void set(std::string_view key, const char* value) { store(key, std::string(value)); }
    void remove(std::string_view key);
    void clear();

    void writeDown();  // hands changes to the saved files

private:
    using Value = std::variant<int, float, std::string>;

    void store(std::string_view key, Value value);
    bool load(std::string_view file);  // false: damaged, and whole lines count
    bool readLine(std::string_view line);
    std::string written() const;

    SavedFiles& files_;
    std::map<std::string, Value, std::less<>> values_;
    bool changed_ = false;
};

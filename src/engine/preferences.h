#pragma once
// What the game remembers between runs: integers, numbers and texts by key.
#include <map>
#include <string>
#include <string_view>
#include <variant>

#include "engine/files.h"

class Log;

class Preferences {
public:
    Preferences(std::string folder, Log& log);  // an empty folder: in memory only
    ~Preferences() { save(); }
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

    // Puts changes on disk: the first within a second of them, the other at once (pause, scene
    // change, quit). A failure is logged once and the save tried again.
    void saveIfDue(float realSeconds);
    void save();

private:
    using Value = std::variant<int, float, std::string>;

    void store(std::string_view key, Value value);
    void load();
    std::string written() const;
    bool readLine(std::string_view line);  // false: damaged

    DataFolder folder_;
    Log& log_;
    std::map<std::string, Value, std::less<>> values_;
    bool changed_ = false, failing_ = false;
    float waited_ = 0;  // real seconds since the first change that isn't on disk
};

#pragma once
// Files that outlive the game's run. A file is always replaced whole: whoever is killed on the way
// leaves the old text or the new one.
#include <map>
#include <optional>
#include <string>
#include <string_view>

// Both throw std::system_error when the disk refuses.
std::optional<std::string> readFile(const std::string& path);  // nothing when there is none
void replaceFile(const std::string& path, std::string_view text);

// The folder for preferences and INI files. Without a path its files are kept in memory.
class DataFolder {
public:
    explicit DataFolder(std::string path);

    const std::string& path() const { return path_; }
    std::optional<std::string> read(const std::string& file) const;
    void replace(const std::string& file, std::string_view text);
    bool remove(const std::string& file);  // false when there was none

private:
    std::string pathOf(const std::string& file) const { return path_ + "/" + file; }

    std::string path_;
    std::map<std::string, std::string> memory_;
};

#pragma once
// Small files of "key=value" lines in the data folder. A file is always read and written whole.
#include <string>

#include "core/Dictionary.h"

class Log;
class SavedFiles;
class World;

class IniFile {
public:
    explicit IniFile(World& world);

    std::string GetFullPath(const std::string& localPath) const;

    // Empty without a file. One with a doubled key or a line that makes no sense is damaged.
    Dictionary<std::string> Load(const std::string& fileName) const;
    Dictionary<std::string> LoadCopy(const std::string& fileName) const;  // as the last run left it

    // Each of these throws, and leaves the file as it was, when a new key or value could not be
    // read back.
    void Save(const std::string& fileName, const Dictionary<std::string>& data);
    void Append(const std::string& fileName, const Dictionary<std::string>& mydata);
    int IncreaseVal(const std::string& fileName, const std::string& param_name);
    bool DeleteFile(const std::string& fileName);  // false when there was none

private:
    void write(const std::string& fileName, const Dictionary<std::string>& data) const;

    SavedFiles& files_;
    Log& log_;
};

#include "core/IniFile.h"

#include <algorithm>
#include <stdexcept>

#include "engine/texts.h"
#include "engine/world.h"

namespace {

std::string nameIn(std::string_view localPath) {
    localPath = trimmed(localPath);
    if (localPath.starts_with('/') || localPath.starts_with('\\')) localPath.remove_prefix(1);
    return std::string(localPath);
}

void refuseUnreadable(const Dictionary<std::string>& data) {
    constexpr std::string_view kLineBreaks = "\r\n";
    for (const auto& [key, value] : data)
        if (key.starts_with(';') || key.find('=') != key.npos || trimmed(key) != key ||
            key.find_first_of(kLineBreaks) != key.npos ||
            value.find_first_of(kLineBreaks) != value.npos)
            throw std::invalid_argument("An INI file can't hold the key \"" + key + "\"");
}

}  // namespace

IniFile::IniFile(World& world) : folder_(world.options().dataFolder), log_(world.log) {}

std::string IniFile::GetFullPath(const std::string& localPath) const {
    return folder_.path() + "/" + nameIn(localPath);
}

Dictionary<std::string> IniFile::Load(const std::string& fileName) const {
    Dictionary<std::string> data;
    const std::string text = folder_.read(nameIn(fileName)).value_or("");
    std::string_view rest = text;
    if (rest.starts_with("\xEF\xBB\xBF")) rest.remove_prefix(3);  // byte-order mark
    while (!rest.empty()) {
        const size_t end = std::min(rest.find_first_of("\r\n"), rest.size());
        const std::string_view line = trimmed(rest.substr(0, end));
        rest.remove_prefix(std::min(end + 1, rest.size()));
        const size_t equals = line.find('=');
        if (line.starts_with(';') || equals == line.npos) continue;
        const std::string_view key = trimmed(line.substr(0, equals));
        if (data.has(key))
            throw std::runtime_error(fileName + " holds the key \"" + std::string(key) +
                                     "\" twice");
        data.set(key, std::string(trimmed(line.substr(equals + 1))));
    }
    return data;
}

void IniFile::Save(const std::string& fileName, const Dictionary<std::string>& data) {
    refuseUnreadable(data);
    write(fileName, data);
}

void IniFile::Append(const std::string& fileName, const Dictionary<std::string>& mydata) {
    refuseUnreadable(mydata);
    Dictionary<std::string> merged = mydata;
    for (const auto& [key, value] : Load(fileName))
        if (!merged.has(key)) merged.set(key, value);
    write(fileName, merged);
}

int IniFile::IncreaseVal(const std::string& fileName, const std::string& param_name) {
    const Dictionary<std::string> data = Load(fileName);
    int value = 1;
    if (const std::string* old = data.find(param_name)) {
        const auto number = wholeNumber(*old);
        if (!number || *number == INT32_MAX)
            throw std::runtime_error(fileName + ": \"" + param_name + "\" can't be counted up");
        value = *number + 1;
    }
    Append(fileName, {{param_name, std::to_string(value)}});
    return value;
}

bool IniFile::DeleteFile(const std::string& fileName) { return folder_.remove(nameIn(fileName)); }

void IniFile::write(const std::string& fileName, const Dictionary<std::string>& data) {
    std::string text;
    for (const auto& [key, value] : data) text.append(key).append("=").append(value).append("\n");
    log_.info("PATH:" + GetFullPath(fileName));
    folder_.replace(nameIn(fileName), text);
}

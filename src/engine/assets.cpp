#include "engine/assets.h"

#include <algorithm>
#include <filesystem>

#include "engine/asset_reader.h"

namespace fs = std::filesystem;

namespace {

struct File {
    std::string path;
    fs::file_time_type written;
    uintmax_t size;
    bool operator==(const File&) const = default;
};

std::vector<File> filesBelow(const std::string& folder) {
    std::vector<File> files;
    if (!fs::exists(folder)) return files;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == ".json" && entry.is_regular_file())
            files.push_back({entry.path().string(), entry.last_write_time(), entry.file_size()});
    std::sort(files.begin(), files.end(), [](auto& a, auto& b) { return a.path < b.path; });
    return files;
}

std::vector<std::string> pathsOf(const std::vector<File>& files) {
    std::vector<std::string> paths;
    for (const File& file : files) paths.push_back(file.path);
    return paths;
}

struct Loaded {
    std::vector<File> templates, scenes;
    std::shared_ptr<const Assets> assets;
};

template <class Made>
std::string tellMissing(const char* kind, std::string_view name, const Made& made,
                        const std::set<std::string, std::less<>>& faulty) {
    const std::string text = std::string("There is no ") + kind + " " + inQuotes(name);
    if (faulty.contains(name)) return text + ": it is left out for its faults";
    std::vector<std::string_view> known;
    for (const auto& [other, thing] : made) known.push_back(other);
    return text + knownInstead(name, std::move(known));
}

}  // namespace

std::shared_ptr<const Assets> Assets::load(const std::string& folder) {
    static std::map<std::string, Loaded> all;
    Loaded& loaded = all[folder];
    std::vector<File> templates = filesBelow(folder + "/templates");
    std::vector<File> scenes = filesBelow(folder + "/scenes");
    if (loaded.assets && templates == loaded.templates && scenes == loaded.scenes)
        return loaded.assets;

    const auto assets = std::make_shared<Assets>();
    AssetReader reader(*assets);
    reader.readTemplates(pathsOf(templates));
    reader.readScenes(pathsOf(scenes), folder + "/scenes/order.json");
    loaded = {std::move(templates), std::move(scenes), assets};
    return assets;
}

const Template* Assets::find(std::string_view key) const {
    const auto found = templates_.find(key);
    return found == templates_.end() ? nullptr : &found->second;
}

const Template* Assets::findScene(std::string_view name) const {
    const auto found = scenes_.find(name);
    return found == scenes_.end() ? nullptr : found->second.get();
}

std::vector<std::string_view> Assets::sceneNames() const {
    std::vector<std::string_view> names;
    for (const auto& [name, scene] : scenes_) names.push_back(name);
    return names;
}

std::string Assets::missing(std::string_view key) const {
    return tellMissing("object template", key, templates_, faultyTemplates_);
}

std::string Assets::missingScene(std::string_view name) const {
    return tellMissing("scene", name, scenes_, faultyScenes_);
}

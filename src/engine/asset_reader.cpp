#include "engine/asset_reader.h"

#include <algorithm>
#include <filesystem>

#include "engine/template_builder.h"

namespace {
std::vector<std::string> textsOf(const std::string& place, const Data& data) {
    std::vector<std::string> texts;
    for (const Data& item : data.items)
        if (item.kind == Data::text) texts.push_back(item.string);
    if (texts.empty() || texts.size() != data.items.size())
        throw DataError(place + ": must be a list of texts");
    return texts;
}
}  // namespace

template <class Call>
void AssetReader::noting(Call&& call) {
    try {
        call();
    } catch (const DataError& error) {
        assets_.problems_.push_back(error.what());
    }
}

void AssetReader::readTemplates(const std::vector<std::string>& files) {
    for (const std::string& file : files)
        noting([&] { list(shownName(file), templateFiles_.emplace_back(readData(file))); });
    for (auto& [key, source] : sources_) make(key, source);
}

void AssetReader::list(const std::string& file, const Data& records) {
    if (records.kind != Data::record) throw DataError(file + ": must be a record of templates");
    for (const auto& [key, record] : records.fields) {
        const auto [known, fresh] = sources_.try_emplace(key, Source{file, &record});
        if (!fresh)
            assets_.problems_.push_back(file + ", " + inQuotes(key) + ": is in " +
                                        known->second.file + " already");
    }
}

void AssetReader::make(const std::string& key, Source& source) {
    if (source.state != State::waiting) return;
    source.state = State::inWork;
    TemplateBuilder builder(
        source.file + ", " + inQuotes(key),
        [this](const std::string& other) -> const Template& { return finished(other); },
        assets_.problems_);
    const std::string_view name = std::string_view(key).substr(key.rfind('/') + 1);
    source.state = builder.makeTemplate(*source.record, name) ? State::made : State::faulty;
    if (source.state == State::made) assets_.templates_.emplace(key, std::move(builder.made));
}

const Template& AssetReader::finished(const std::string& key) {
    const auto found = sources_.find(key);
    if (found == sources_.end()) {
        std::vector<std::string_view> known;
        for (const auto& [other, source] : sources_) known.push_back(other);
        throw DataError("unknown template " + inQuotes(key) + knownInstead(key, std::move(known)));
    }
    make(key, found->second);
    if (found->second.state == State::inWork)
        throw DataError("template " + inQuotes(key) + " would contain itself");
    if (found->second.state == State::faulty)
        throw DataError("template " + inQuotes(key) + " is left out for faults of its own");
    return assets_.templates_.find(key)->second;
}

void AssetReader::readScenes(const std::vector<std::string>& files, const std::string& orderFile) {
    const size_t faults = assets_.problems_.size();
    std::vector<std::string> names;
    for (const std::string& file : files)
        if (file != orderFile) noting([&] { names.push_back(readScene(file)); });
    const bool complete = assets_.problems_.size() == faults;

    auto& order = assets_.sceneOrder_;
    noting([&] {
        if (std::count(files.begin(), files.end(), orderFile) > 0)
            order = textsOf(shownName(orderFile), readData(orderFile));
        for (const std::string& name : names)
            if (std::count(order.begin(), order.end(), name) == 0) order.push_back(name);
    });
    if (!complete) return;  // the missing ones have their messages
    for (const std::string& name : order)
        if (!assets_.findScene(name))
            assets_.problems_.push_back(shownName(orderFile) + ": there is no scene " +
                                        inQuotes(name));
}

std::string AssetReader::readScene(const std::string& path) {
    const std::string file = shownName(path);
    const Data scene = readData(path);
    std::vector<std::string> names{std::filesystem::path(path).stem().string()};
    const Data* objects = nullptr;
    for (const auto& [key, data] : scene.fields) {
        if (key == "names")
            names = textsOf(file + ", \"names\"", data);
        else if (key == "objects")
            objects = &data;
        else
            throw DataError(file + ": unknown key " + inQuotes(key) + "; known: names, objects");
    }
    if (!objects) throw DataError(file + ": \"objects\" is missing");

    TemplateBuilder builder(
        file, [this](const std::string& key) -> const Template& { return finished(key); },
        assets_.problems_);
    if (builder.makeScene(*objects)) {
        const auto made = std::make_shared<const Template>(std::move(builder.made));
        for (const std::string& name : names)
            if (!assets_.scenes_.emplace(name, made).second)
                throw DataError(file + ": there is another scene " + inQuotes(name));
    }
    return names.front();
}

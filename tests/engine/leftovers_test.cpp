// What is left over in assets/ after something else has gone or is called otherwise.
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>

#include "check.h"
#include "engine/assets.h"
#include "engine/data.h"

namespace {
// All texts in quotes that are no keys; "snow fir every 26" names the model that grows.
void addNames(std::set<std::string>& names, const std::string& line) {
    for (size_t from = line.find('"'); from != line.npos;) {
        const size_t to = line.find('"', from + 1);
        if (to == line.npos) return;
        const std::string text = line.substr(from + 1, to - from - 1);
        if (line[to + 1] != ':') names.insert(text.substr(0, text.find(" every ")));
        from = line.find('"', to + 1);
    }
}

std::set<std::string> namesInDataAndCode() {
    std::set<std::string> names;
    for (const char* folder : {"", "/../src"})
        for (const auto& entry :
             std::filesystem::recursive_directory_iterator(assetsFolder() + folder)) {
            if (!entry.is_regular_file()) continue;
            std::ifstream file(entry.path());
            for (std::string line; std::getline(file, line);) addNames(names, line);
        }
    return names;
}

std::vector<std::string> keysIn(const std::string& folder) {
    std::vector<std::string> keys;
    for (const auto& file : std::filesystem::directory_iterator(assetsFolder() + folder))
        for (const DataField& field : readData(file.path()).fields) keys.push_back(field.key);
    return keys;
}

struct Player {
    const std::vector<ObjectRecord>& objects;
    int place;

    bool isAbove(int object) const {
        while (object > place) object = objects[static_cast<size_t>(object)].parent;
        return object == place;
    }
    // As the clip's player looks for it (engine/clips.h).
    bool moves(const std::string& path) const {
        if (path == ".") return true;
        const size_t end = path.find('/');
        for (int i = place + 1; i < std::ssize(objects); i++) {
            const ObjectRecord& object = objects[static_cast<size_t>(i)];
            if (object.name != path.substr(0, end)) continue;
            if (end == path.npos
                    ? isAbove(i)
                    : object.parent == place && Player{objects, i}.moves(path.substr(end + 1)))
                return true;
        }
        return false;
    }
};

using Players = std::map<std::string, std::vector<Player>>;  // by the clip

void addPlayers(Players& players, const std::vector<ObjectRecord>& objects) {
    for (int i = 0; i < std::ssize(objects); i++)
        for (const ComponentRecord& component : objects[static_cast<size_t>(i)].components)
            for (const auto& [variable, value] : component.values)
                if (variable->name == "clips")
                    for (const auto& clip : std::get<std::vector<std::string>>(value))
                        players[clip].push_back({objects, i});
}
}  // namespace

TEST_CASE("No clip and no model is left over") {
    const std::set<std::string> names = namesInDataAndCode();
    for (const char* folder : {"/clips", "/models"})
        for (const std::string& key : keysIn(folder))
            CHECK_MESSAGE((names.contains(key) || key == "slab"),  // which tests plant
                          "Nothing uses \"" << key << "\" of assets" << folder);
}

TEST_CASE("Whatever a clip moves is there, below somebody who plays it") {
    const auto assets = Assets::load(assetsFolder());
    Players all;
    for (const auto& [key, made] : assets->templates()) addPlayers(all, made.objects);
    for (const auto scene : assets->sceneNames())
        addPlayers(all, assets->findScene(scene)->objects);
    for (const auto& [clip, players] : all)
        for (const ClipTrack& track : assets->clip(clip)->tracks) {
            const auto moves = [&](const Player& player) { return player.moves(track.target); };
            const bool comesInPlay = track.target.ends_with(" copy");
            CHECK_MESSAGE(
                (comesInPlay || std::ranges::any_of(players, moves)),
                "No player of the clip \"" << clip << "\" has a \"" << track.target << "\"");
        }
}

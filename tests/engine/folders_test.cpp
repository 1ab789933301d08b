#include "engine/folders.h"

#include <doctest/doctest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <regex>
#include <sstream>

static std::string contentOf(const std::filesystem::path& file) {
    std::stringstream text;
    text << std::ifstream(file).rdbuf();
    return text.str();
}

// A folder builds on those before it. Headers of graphs may come from anywhere, for their
// variables.
TEST_CASE("Folders include only what stands before them") {
    const std::vector<std::string> order{"engine",   "graph",    "language",  "core",
                                         "services", "combat",   "interface", "progress",
                                         "hub",      "player",   "stage",     "projectiles",
                                         "units",    "bosses",   "boosts",    "stage_interface",
                                         "results",  "menu",     "hangar",    "store",
                                         "settings", "tutorial", "utility",   "accounts"};
    const auto place = [&](const std::string& folder) {
        return std::find(order.begin(), order.end(), folder) - order.begin();
    };
    const std::filesystem::path source = assetsFolder() + "/../src";
    const std::regex include(R"re(#include "((\w+)/[^"]+)")re");
    const std::regex variables("EXPOSE\\(|void expose\\(");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(source)) {
        const std::string file = entry.path().lexically_relative(source).string();
        if (!entry.is_regular_file() || entry.path().parent_path() == source) continue;
        const std::string text = contentOf(entry), folder = file.substr(0, file.find('/'));
        REQUIRE_MESSAGE(place(folder) < std::ssize(order), "no place in the order for ", folder);
        for (std::sregex_iterator found(text.begin(), text.end(), include), end; found != end;
             ++found) {
            const std::string header = (*found)[1];
            if (place((*found)[2]) > place(folder) &&
                !std::regex_search(contentOf(source / header), variables))
                FAIL_CHECK(file << " includes " << header << ", which stands higher");
        }
    }
}

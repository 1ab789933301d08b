#include "engine/folders.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <sstream>

#include "check.h"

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
                                         "settings", "tutorial", "trials",    "accounts"};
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

// What other files can collide with.
static std::string withoutUnnamedNamespaces(std::string text) {
    const std::string opens = "\nnamespace {\n", closes = "\n}  // namespace\n";
    for (size_t from; (from = text.find(opens)) != std::string::npos;) {
        const size_t to = text.find(closes, from);
        text.erase(from, to == std::string::npos ? to : to + closes.size() - 1 - from);
    }
    return text;
}

// The linker takes two classes of one name for the same one, and the game crashes somewhere else.
TEST_CASE("Outside unnamed namespaces no two types have the same name") {
    const std::regex type(
        R"re(\n(?:class|struct|union|enum|enum class) (\w+)(?: final)?\s*(?::[^:;{][^;{]*)?\{)re");
    const std::filesystem::path project = assetsFolder() + "/..";
    std::map<std::string, std::string> files;  // by the names of their types
    for (const char* folder : {"src", "tests"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(project / folder)) {
            const std::string extension = entry.path().extension();
            if (extension != ".h" && extension != ".cpp") continue;
            const std::string file = entry.path().lexically_relative(project),
                              text = withoutUnnamedNamespaces(contentOf(entry));
            for (std::sregex_iterator found(text.begin(), text.end(), type), end; found != end;
                 ++found) {
                const auto [known, isNew] = files.try_emplace((*found)[1], file);
                CHECK_MESSAGE(isNew, known->first, " is a type of ", known->second, " and of ",
                              file);
            }
        }
    CHECK(files.size() > 300);
}

// What the pages in docs/ say about graphs and data: that it works, and leaves no file out.
#include <cctype>
#include <filesystem>
#include <fstream>
#include <regex>

#include "battlefield.h"
#include "engine/files.h"
#include "support/temporary_folder.h"

namespace {
std::string page(const std::string& name) {
    return readFile(assetsFolder() + "/../docs/" + name + ".md").value_or("");
}

// The game's assets and what the pages add to them.
struct PageAssets {
    PageAssets() {
        std::filesystem::copy(assetsFolder(), path, std::filesystem::copy_options::recursive);
        for (const std::string& text : {page("engine"), page("content")}) {
            const std::string begin = "```json\n\"", end = "\n```";
            for (size_t at = text.find(begin); at != text.npos; at = text.find(begin, at + 1)) {
                const size_t from = at + begin.size() - 1;
                std::ofstream(path + "/templates/page " + std::to_string(files++) + ".json")
                    << '{' << text.substr(from, text.find(end, from) - from) << '}';
            }
        }
    }
    TemporaryFolder folder;
    std::string path = folder / "assets";
    int files = 0;
};
}  // namespace

TEST_CASE("What the pages show works as it stands there") {
    const PageAssets assets;
    REQUIRE(assets.files == 3);
    Battlefield field{{.assets = assets.path}};
    CHECK(field.world.assets().problems() == nothing);

    const ObjectRef flare = field.spawn("Bullets/FLARE");
    field.run(2.9f);
    CHECK(flare);
    CHECK(isActive(childNamed(flare, "Glow")));
    field.run(0.2f);
    CHECK_FALSE(flare);

    const ObjectRef balloon = field.place("BALLOON"), tank = field.place("FLAK", {90, -150, 300});
    field.run(0.1f);
    field.wake(balloon, "Unit_Balloon_Component");
    field.wake(tank, "Unit_ForwardMove_Component");
    field.hit(balloon, 29);
    CHECK(balloon);
    field.hit(balloon, 1);
    field.run(0.1f);
    CHECK_FALSE(balloon);
    field.run(5);
    CHECK(field.shots() > 0);
    CHECK(field.world.log.errors() == nothing);
}

TEST_CASE("docs/assets.md tells of each data file what it holds") {
    const std::string text = page("assets");
    const std::filesystem::path folder = assetsFolder();
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
        const std::string name = file.path().lexically_relative(folder).string();
        const bool stage = name.starts_with("scenes/") && std::isdigit(name[7]);  // all in one line
        if (file.is_regular_file() && !stage)
            CHECK_MESSAGE(text.find('`' + name + '`') != text.npos, name << " lacks a line");
    }
}

TEST_CASE("The files that the pages name are there") {
    namespace fs = std::filesystem;
    const fs::path home = assetsFolder() + "/..";
    std::string files;
    for (const char* folder : {"src", "tests", "tools", "assets", "docs"})
        for (const auto& entry : fs::recursive_directory_iterator(home / folder))
            files += '/' + entry.path().lexically_relative(home).string() + '\n';
    std::vector<fs::path> pages{home / "README.md"};
    for (const auto& entry : fs::directory_iterator(home / "docs")) pages.push_back(entry.path());
    const std::regex named("`([^`\\s*]+\\.(cpp|h|json|md))`");
    for (const fs::path& page : pages) {
        const std::string text = readFile(page.string()).value_or("");
        for (std::sregex_iterator at(text.begin(), text.end(), named), end; at != end; ++at)
            CHECK_MESSAGE(files.find('/' + (*at)[1].str() + '\n') != files.npos,
                          page.filename().string() << " names " << (*at)[1] << ", which is gone");
    }
}

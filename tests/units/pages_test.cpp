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
    const std::regex named("`([a-z0-9_/A-Z]+\\.json)`");
    for (std::sregex_iterator at(text.begin(), text.end(), named), end; at != end; ++at)
        CHECK_MESSAGE(std::filesystem::exists(folder / (*at)[1].str()), (*at)[1] << " is gone");
}

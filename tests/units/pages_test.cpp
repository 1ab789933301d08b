// The graphs that docs/engine.md and docs/content.md show, with the templates of these pages.
#include <filesystem>
#include <fstream>

#include "battlefield.h"
#include "engine/files.h"
#include "support/temporary_folder.h"

namespace {
// The game's assets and what the pages add to them.
struct PageAssets {
    PageAssets() {
        std::filesystem::copy(assetsFolder(), path, std::filesystem::copy_options::recursive);
        for (const std::string page : {"engine", "content"}) {
            const std::string text =
                readFile(assetsFolder() + "/../docs/" + page + ".md").value_or("");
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
    CHECK_FALSE(balloon);
    field.run(5);
    CHECK(field.shots() > 0);
    CHECK(field.world.log.errors() == nothing);
}

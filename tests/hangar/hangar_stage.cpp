#include "hangar/hangar_stage.h"

#include "engine/camera.h"

HangarStage::HangarStage(int coins, int rank) {
    world.shared<CoinFile>().save(coins);
    kept().set("PLAYER_LEVEL", rank);
    kept().set("GO_TO", "TO HANGAR");
}

void HangarStage::enter() {
    world.loadScene("MainMenu");
    step();
    hub = &add<Ear>("_GlobalDATA");
    run(2);
    REQUIRE(menu().screen == MainMenu::hangar);
}

void HangarStage::openWeapons() {
    tap(world.find("to_AMMO"), "TopPanel_Camera");
    run(1.5f);
}

Vec2 HangarStage::pixelOf(ObjectRef button, std::string_view camera) {
    REQUIRE(button);
    const Vec3 pixel = world.find(camera)->component<Camera>()->toPixels(button->position());
    return {pixel.x, pixel.y};
}

void HangarStage::tap(ObjectRef button, std::string_view camera) {
    TestStage::tap(pixelOf(button, camera));
}

ObjectRef HangarStage::helicopter(int place) {
    return childNamed(world.find("HelicsBar"), std::to_string(place));
}

ObjectRef HangarStage::button(ObjectRef item, std::string_view name) {
    for (const ObjectRef& found : childrenNamed(item, name, Depth::withDescendants))
        if (isActive(found) && found->component<Collider>()) return found;
    return {};
}

std::vector<std::string> HangarStage::weapons(const std::string& kind) {
    std::vector<std::string> names;
    for (const ObjectRef& lot : childrenOf(world.find(kind == "G" ? "GUNS_SCROLL" : "MISS_SCROLL")))
        names.push_back(kind + nameOf(lot));
    REQUIRE(names.size() > 1);
    return names;
}

// Every scene that can be flown.
#include <algorithm>
#include <cctype>

#include "engine/assets.h"
#include "engine/camera.h"
#include "player/PlayerControls.h"
#include "stage.h"
#include "stage/ActionZone.h"

template <class Check>
static void beginEach(Check&& check) {
    for (const std::string_view scene : TestStage().world.assets().sceneNames()) {
        if (!std::isdigit(scene.front())) continue;
        CAPTURE(scene);
        TestStage stage;
        REQUIRE(stage.world.loadScene(scene));
        stage.run(1);
        check(stage);
    }
}

TEST_CASE("Every stage begins without a complaint") {
    beginEach([](TestStage& stage) { CHECK(stage.world.log.errors() == nothing); });
}

TEST_CASE("Every unit that waits for the player is woken by the zones of its stage") {
    beginEach([](TestStage& stage) {
        const ObjectRef zones = stage.world.find("ZONES");
        REQUIRE(graphOn<ActionZone>(zones));
        const auto& woken = graphOn<ActionZone>(zones)->UNITS_COMPONENTS;
        int units = 0;
        stage.world.eachObject([&](const SceneObject& marker) {
            if (marker.tag() != "spawner") return;
            ObjectRef unit = marker.parent();
            if (!contains(nameOf(unit), "3Turrets")) unit = parentOf(unit);
            if (contains(nameOf(unit), "AnimContainer")) unit = parentOf(unit);
            if (!unit || contains(nameOf(unit), "Kamikazy")) return;
            const std::string home = nameOf(parentOf(unit));
            if (home != "" && !contains(home, "UNITS") && !contains(home, "SECTOR"))
                return;  // a boss does
            bool wakes = false;
            for (const auto& component : unit->components())
                if (dynamic_cast<HolderBase*>(component.get()))
                    wakes |= component->on() || std::ranges::any_of(woken, [&](const auto& name) {
                                 return &component->type() == ComponentType::find(name);
                             });
            CHECK_MESSAGE(wakes, nameOf(unit)
                                     << " never wakes: its component isn't in UNITS_COMPONENTS of "
                                        "the stage's \"ZONES\"");
            units++;
        });
        CHECK(units > 5);
    });
}

TEST_CASE("No shot flies at a player who still chooses boosts") {
    int fights = 0;
    beginEach([&](TestStage& stage) {
        stage.world.preferences().set("tut_gc", true);  // not the first flight
        const auto* player = graphOn<PlayerControls>(stage.world.master());
        REQUIRE(player);
        const auto shots = [&] {  // in the picture
            const auto* eye = stage.world.find("GameCamera")->component<Camera>();
            const auto top = static_cast<float>(stage.world.device().height);
            int seen = 0;
            stage.world.eachObject([&](const SceneObject& object) {
                if (object.layer() != 13 || !object.active() || object.tag() == "bonus") return;
                const float y = eye->toPixels(object.position()).y;
                seen += y > 0 && y < top;
            });
            return seen;
        };
        int early = 0, seconds = 1;
        for (; !player->StartCheksDone && seconds < 15; seconds++) {
            early += shots();
            stage.run(1);
        }
        CHECK(seconds > 8);  // the panel has stayed its full time
        CHECK(early == 0);
        for (int later = 0; later < 4; later++) {
            stage.run(1);
            fights += shots() > 0;
        }
    });
    CHECK(fights > 10);  // the same look finds shots once play has begun
}

// Groups that come from the side or from behind, in a stage from which all others are gone.

#include <algorithm>
#include <array>
#include <cmath>
#include <set>

#include "check.h"
#include "graph/library.h"
#include "pilot/flight.h"

TEST_CASE("Whoever lies in ambush gets into the picture, and the wall behind it takes nobody") {
    Flight flight("9_1", Pilot::careful);
    World& world = flight.world;
    flight.playUntil([&] { return flight.controls()->StartCheksDone; }, 60);
    flight.controls()->BLOCK_DAMAGE = true;
    for (const char* others : {"UNITS", "LOADING DOCK"}) destroy(world.find(others));
    const ObjectRef frame = world.find("_PlayerControls");
    const auto inPicture = [&](ObjectRef part) {
        const Vec3 place = frame->toLocal(positionOf(part));
        return isActive(part) && std::abs(place.x) < 120 && place.z > -230 && place.z < 250;
    };
    for (const std::string name : {"JETS FROM BOTH SIDES",  "JETS FROM BEHIND",
                                   "CARS FROM BEHIND",      "BOATS FROM BEHIND",
                                   "BOATS FROM BOTH SIDES", "GUNSHIPS FROM BOTH SIDES",
                                   "DRONES ACROSS",         "DRONES FROM BEHIND",
                                   "CARS FROM BOTH SIDES",  "TRUCKS FROM BEHIND",
                                   "JETS FROM THE LEFT",    "LASERS FROM BEHIND",
                                   "SPEEDBOATS FAN OUT",    "MINE RUNNERS",
                                   "HELICOPTER RISES",      "BOMBER BEHIND ITS SHADOW",
                                   "DRONES IN A RING",      "JETS CROSS",
                                   "SUBMARINE SURFACES",    "LORRY UNCOVERS ITS GUNS"}) {
        CAPTURE(name);
        const bool below = std::ranges::any_of(
            std::array{"CARS", "BOATS", "SUBMARINE", "LORRY"},
            [&](const char* kind) { return name.find(kind) != std::string::npos; });
        const float height = below ? -150 : 0;
        const ObjectRef ambush =
            world.spawn("FORMATIONS/" + name, {0, height, positionOf(frame).z + 160});
        const ObjectList units = childrenOf(childNamed(ambush, "Units"));
        REQUIRE(units.size() >= 1);
        std::set<size_t> seen;
        for (int frames = 0; frames < 64 * 8 && seen.size() < units.size(); frames++) {
            world.step(1 / 64.f);
            for (size_t i = 0; i < units.size(); i++) {
                const ObjectRef body = childNamed(units[i], "Model");  // what flies of a jet
                if (inPicture(body ? body : units[i])) seen.insert(i);
            }
        }
        CHECK(seen.size() == units.size());
        destroy(ambush);
    }
    CHECK(world.log.errors() == nothing);
}

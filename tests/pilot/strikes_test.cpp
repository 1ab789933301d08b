// Boosts can fell any of a stage's enemies in one moment, out of turn: all of a boss, or only what
// was to open its next phase.

#include "check.h"
#include "core/GlobalVariables.h"
#include "engine/physics.h"
#include "graph/library.h"
#include "pilot/flight.h"

static void strike(World& world, Random& chance) {
    constexpr int kPlayersWeapons = 11;
    const ObjectRef frame = world.find("_PlayerControls"), blow = world.create("blow");
    setPosition(blow, positionOf(frame) + Vec3{chance.between(-150.f, 150.f), -80, 300});
    blow->setLayer(kPlayersWeapons);
    world.add<Collider>(*blow).size = {chance.between(50.f, 500.f), 500,
                                       chance.between(50.f, 1600.f)};
    world.add<Body>(*blow);
    world.add<GraphHolder<GlobalVariables>>(*blow).ExposedVariables->Damage = 1000000;
    world.destroy(*blow, 0.06f);
}

TEST_CASE("Every stage is won, whatever falls at once") {
    Random chance(3);
    for (const std::string& scene : stageScenes()) {
        CAPTURE(scene);
        Flight flight(scene, Pilot::careful, 1, 8);
        PlayerControls* controls = flight.controls();
        REQUIRE(controls);
        double next = 20;
        CHECK(flight.playUntil(
            [&] {
                if (flight.resultsCamera()) return true;
                controls->PlayerHealth = controls->DEFAULT_HEALTH;
                if (controls->StartCheksDone && flight.world.clock.time() > next) {
                    strike(flight.world, chance);
                    next += chance.between(0.1f, 20.f);
                }
                return false;
            },
            400));
        CHECK(flight.won());
        CHECK(flight.world.log.errors() == nothing);
    }
}

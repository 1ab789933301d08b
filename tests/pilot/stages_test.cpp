// Every other stage from its first frame to the results, with what a player has by then.
#include <doctest/doctest.h>

#include "pilot/flight.h"

TEST_CASE("Every stage can be won, and ends") {
    for (const char* scene : {"2_1", "3_1", "5_1", "13"}) {
        CAPTURE(scene);
        Flight flight(scene, Pilot::careful);
        CHECK(flight.play());
        CHECK(flight.won());
        for (const std::string& error : flight.world.log.errors()) CHECK(error == "");
    }
}

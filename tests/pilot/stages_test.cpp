// Every other stage from its first frame to the results, with what a player has by then.
#include <doctest/doctest.h>

#include "pilot/flight.h"

TEST_CASE("Every stage ends, and can be won") {
    for (const std::string scene :
         {"2_1", "3_1", "5_1", "6_1", "7_1", "8_1", "9_1", "10_1", "11", "12", "13", "14", "15"}) {
        CAPTURE(scene);
        bool won = false;  // by chance a careful pilot may lose a flight, but not three
        for (uint32_t seed = 1; seed <= 3 && !won; seed++) {
            Flight flight(scene, Pilot::careful, seed, 8);
            CHECK(flight.play());
            won = flight.won();
            for (const std::string& error : flight.world.log.errors()) CHECK(error == "");
        }
        CHECK(won);
    }
}

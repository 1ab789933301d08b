#pragma once
// What a player remembers of a career, whatever happens to the app.
#include <string>
#include <vector>

struct Diary {
    struct Flight {
        int stage = 0;
        bool won = false;
        double ended = 0;                    // seconds of play until then
        float seconds = 0;                   // in the air
        int earned = 0, spent = 0;           // coins since the flight before
        int coins = 0, rank = 0;             // when it ended
        int metres = 0, units = 0, pay = 0;  // as the missions count them
        std::string equipment;               // flown: "H01 G4 M1"
        std::string news;                    // bought and opened since the flight before
    };
    struct Stage {
        int flights = 0, won = 0, lostInARow = 0;
        int missions = 3;       // still offered
        size_t lastFlight = 0;  // its place in the list, from 1
    };

    std::vector<Flight> flights;  // those that came to an end
    std::vector<Stage> stages;    // by number, so that the first is no stage
    double seconds = 0;           // of play
    int starts = 0;               // of the app
    Flight next;                  // what is known of it already

    int lastStage() const { return static_cast<int>(stages.size()) - 1; }
    bool hasWon(int stage) const { return stages.at(static_cast<size_t>(stage)).won > 0; }
};

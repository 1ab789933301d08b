#pragma once
// A career from the first start of the app on, played through touches alone:
//     Career career({.dataFolder = folder, .seed = 3});
//     while (!career.diary().hasWon(2)) career.step();
// The app may be ended between any two steps, also without a word to it: `quit()`, or whatever else
// a phone does; `start()` begins it anew on the same folder. The player remembers.
#include <functional>
#include <memory>

#include "career/player.h"

class Career {
public:
    struct Plan {
        std::string dataFolder = {};
        uint32_t seed = 1;
        Habits habits = {};
        int flightsBetweenStarts = 0;              // then the player quits, somewhere; 0: never
        std::function<void(World&)> connect = {};  // services, at each start
    };
    static constexpr float kFrame = 1 / 64.f;  // exact in binary

    explicit Career(const Plan& plan);

    void step();  // a frame of the game
    void quit();
    void start();

    World& world() { return *world_; }
    const Diary& diary() const { return diary_; }
    // Where, and what the log tells, when no flight has ended for 15 minutes; else empty.
    std::string stuck() const;

private:
    void takeBreak();

    Plan plan_;
    Diary diary_;
    Random chance_;
    std::unique_ptr<World> world_;
    std::unique_ptr<CareerPlayer> player_;
    int flightsAtStart_ = 0;
    float untilBreak_ = -1;  // seconds; below 0: none is planned
};

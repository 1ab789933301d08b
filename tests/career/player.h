#pragma once
// Plays the game as somebody does who sees only the screen: flies, looks at the results, buys,
// chooses a stage, flies on. Each step follows from what is seen, so the app may end at any moment.
#include "career/diary.h"
#include "career/finger.h"
#include "career/shopper.h"
#include "pilot/pilot.h"

class MainMenu;
class PlayerControls;

struct Habits {
    Taste taste = Taste::sensible;
    int framesToReact = 8;    // in flight; 64 make a second
    float distracted = 0;     // share of the flight without dodging
    float secondsToRead = 1;  // before each tap elsewhere
};

class CareerPlayer {
public:
    CareerPlayer(World& world, Diary& diary, const Habits& habits)
        : world_(world), diary_(diary), habits_(habits) {}
    void act();  // once a frame, before it

private:
    bool hasRead();
    void noteCoins();

    // --- in flight (flight.cpp)
    void fly(const PlayerControls& controls);
    bool takesRevive(ObjectRef offer) const;
    void buyBoost();
    bool useBoost(const PlayerControls& controls);
    void payAttention();

    // --- after it
    void noteFlight();
    void leaveResults(ObjectRef results);

    // --- in the menu (menu.cpp)
    void useMenu(const MainMenu& menu);
    bool closeWindow();
    std::optional<Wish> wished() const;
    void buy(const Wish& wish);
    void walkTo(std::initializer_list<const char*> buttons);
    void depart(const MainMenu& menu);
    int wantedStage() const;

    World& world_;
    Diary& diary_;
    const Habits habits_;
    Finger finger_{world_};
    Pilot pilot_{world_};
    int frame_ = 0, rest_ = 0;  // frames
    double boostUsed_ = 0;      // when, in seconds of play
    int noted_ = 0;             // the scene whose flight stands in the diary
    int coins_ = -1;            // as last seen; below 0: not yet
};

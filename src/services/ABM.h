#pragma once
// The achievements that a player has unlocked, kept in "abm.ini".
#include <string>

#include "core/Dictionary.h"

class World;

struct Achievement {
    std::string_view number;
    int goal = 0;  // 0: reached at once
};

class ABM {
public:
    static constexpr Achievement FIRST_BLOOD{"001"}, VETERAN{"002", 10}, EAGLE{"003", 500},
        SHARK{"004", 500}, ANT_BEAR{"005", 1000}, TRUCKER{"006", 1000000}, COLLECTOR{"007"},
        ARMORER{"008"}, BROTHERS_IN_ARMS{"009"}, SCROOGE_MCDUCK{"011", 500000},
        CHEER_UP{"012", 100}, FAN{"013", 36000}, ONE_MILLION_CLUB{"014", 1000000},
        TRAIN_DRIVER{"015"}, CAPTAIN{"016"}, IMPATIENT{"017", 10}, HIGHLANDER{"018", 10},
        HELICALYPSE_NOW{"019"}, HELINATOR{"020"}, HELI_TUMLAK{"021"}, TROPIC_COPTER{"022"},
        RUSH_HELI{"023"}, RAMBO{"024", 10};

    explicit ABM(World& world) : world_(world) {}

    bool isAch(const Achievement& achievement);
    // With a goal it is unlocked once the count is there, rounded to whole percents.
    void setAch(const Achievement& achievement, int count = 0);

    static int getRoundVal(int myval, int maxval);  // percent, 100 at most

private:
    World& world_;
    Dictionary<std::string> unlocked_;
};

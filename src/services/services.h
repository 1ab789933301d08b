#pragma once
// What the core asks of the accounts, the leaderboard and the achievements. Nothing
// stands behind the first two yet.
#include <string>
#include <vector>

#include "core/Announcement.h"
#include "core/Dictionary.h"

class World;

struct LoginMailManager {
    std::string key_serv_pass;  // of the player's account; empty: not logged in
};

struct TopScores {
    Announcement<int, bool> onsendGetTopScoresServer;        // score, cheated
    Announcement<int, bool> onsendGetTopScoresServerNoPass;  // the same without an account
    void getScoress(int scores, bool is_false) { onsendGetTopScoresServer.raise(scores, is_false); }
    void getScoressNopPass(int scores, bool is_false) {
        onsendGetTopScoresServerNoPass.raise(scores, is_false);
    }
};

// The achievements a player has unlocked, kept in "abm.ini". So far only that for playing long.
class ABM {
public:
    explicit ABM(World& world) : world_(world) {}
    bool isAchFan();
    void setAchFan(int myval);  // seconds of play

private:
    World& world_;
    Dictionary<std::string> unlocked_;
};

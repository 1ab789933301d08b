#pragma once
// What the game asks of the accounts and the leaderboard. Nothing stands behind them yet.
#include <string>
#include <vector>

#include "core/Announcement.h"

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

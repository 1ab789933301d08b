#pragma once
// What the game asks of the leaderboard. Nothing stands behind it yet.
#include "core/Announcement.h"

struct TopScores {
    Announcement<int, bool> onsendGetTopScoresServer;        // score, cheated
    Announcement<int, bool> onsendGetTopScoresServerNoPass;  // the same without an account
    void getScoress(int scores, bool is_false) { onsendGetTopScoresServer.raise(scores, is_false); }
    void getScoressNopPass(int scores, bool is_false) {
        onsendGetTopScoresServerNoPass.raise(scores, is_false);
    }
};

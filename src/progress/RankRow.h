#pragma once
// The player's rank and the way to the next: five points, one for each finished mission. A new rank
// is shown with all marks full and a notice of what it opens; in the menu all that waits for a rank
// looks again.
#include "progress/CHALANGES.h"

class RankRow {
public:
    explicit RankRow(CHALANGES& missions);

    static constexpr const char *RANK = "PLAYER_LEVEL", *POINTS = "PLAYER_XP";  // preferences
    static constexpr int kPointsToRise = 5;

    void recall();
    void load();  // and rises, when there are enough points

private:
    void show();
    void refreshMenu();
    void drawMark(ObjectRef mark, bool full);
    void celebrate();
    std::string openedBy(int rank) const;

    CHALANGES& missions_;
    NamedObject profile_{missions_, "_PlayerDATA"}, hub_{missions_, "_GlobalDATA"},
        menuRank_{missions_, "RANG_TP"}, total_{missions_, "chalangesTotal"},
        done_{missions_, "completedChalanges"}, helicopters_{missions_, "HelicsBar"};
    bool rose_ = false;   // and this is still to be shown
    bool drawn_ = false;  // from then on each new point flashes

    ForEach<ObjectRef> stages_, markers_, items_, marks_;
    Delay celebration_;
};

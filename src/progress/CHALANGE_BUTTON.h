#pragma once
// One small mission in its slot: what to do, how far it is, and what it costs to skip it. It
// measures itself during the flight; a finished one leaves its slot to the next.
#include <string>

#include "core/Purse.h"
#include "graph/holder.h"
#include "graph/steps.h"

class CHALANGE_BUTTON final : public LogicGraph {
public:
    CHALANGE_BUTTON();

    std::string MISSION_TYPE;  // AA, AX, BB, BX, CC or CX
    int mission_index = 0;     // in the lists of that kind
    std::string MISSION_NAME;
    std::string taskGoal_TEXT;         // in the player's language
    float MISSION_PROGRESS = 0;        // 0 to 1
    float SAVED_MISSION_PROGRESS = 0;  // from earlier flights
    bool COMPLETED = false;
    NamedObject taskGoal{*this, "MISSION TASK"};
    NamedObject MISSION_PROGRESS_BAR{*this, "proggres"};
    NamedObject skipMenu{*this, "skipMenu"};
    ObjectRef skipPriceObj;
    ObjectList X;  // keep their width in the skip menu
    ObjectRef COMPLETED_obj;
    std::string completeSound;

    EXPOSE(MISSION_TYPE, mission_index, MISSION_NAME, taskGoal_TEXT, MISSION_PROGRESS,
           SAVED_MISSION_PROGRESS, COMPLETED, taskGoal, MISSION_PROGRESS_BAR, skipMenu,
           skipPriceObj, X, COMPLETED_obj, completeSound)

    // The stage has ended: from now on what the flight has done counts, also when the game is left
    // before the results come to it.
    void keepResult();
    void closeSkipMenu();

private:
    // --- set up
    void awaitTask();
    void readTask();
    void recallProgress();
    void showProgress(float share);
    bool inOneGo() const { return MISSION_TYPE.find('X') != MISSION_TYPE.npos; }

    // --- the flight
    void measure();
    bool goalReached();
    float reached() const;
    void complete();
    void announce();
    void showDone();
    void settle();

    // --- skipped or done
    void turnSkipMenu();
    void stretchSkipMenu(Vec3 scale);
    void buySkip();
    void commit();
    void noteInProfile();
    void makeRoom();

    NamedObject profile_{*this, "_PlayerDATA"}, window_{*this, "Chalanges"},
        settings_{*this, "CHALANGES_SETTINGS"};
    Purse purse_{*this};
    ObjectRef missions_;  // of the stage
    float goal_ = 0;
    int skipPrice_ = 0;
    std::string progressKey_;  // of a mission over several flights
    bool skipOpen_ = false, kept_ = false, noted_ = false, committed_ = false;
    SoundPlay done_{*this};

    Delay taskPause_;
    Interpolate<Vec3> slideIn_;
    Delay measurePause_, noticePause_{*this, [this] { announce(); }};
    Interpolate<Vec3> emptying_, opening_, closing_;
    ForEach<std::string> storing_;
    Interpolate<Vec3> collapse_;
};

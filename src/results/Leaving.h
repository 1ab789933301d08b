#pragma once
// The ways out of the results: into the menu, or into the stage again. The first one taken counts;
// the end of advertising leads out as well.
#include "results/WayOn.h"
#include "stage_interface/WayIntoStage.h"

class Leaving {
public:
    Leaving(FINAL_STATISTIC& results, const WayOn& wayOn) : results_(results), wayOn_(wayOn) {}

    void toMenu(const char* place);  // where it opens: "TO MAP", "TO HANGAR"
    void toStage();
    void afterFilm();

    // What follows the signals that these send.
    void loadMenu();
    void loadStage();

private:
    FINAL_STATISTIC& results_;
    const WayOn& wayOn_;
    WayIntoStage wayIn_{results_};
    bool again_ = false;  // the stage was chosen
    bool left_ = false;
};

#pragma once
// The buttons of the results: what a tap on each of them does.
#include "interface/Tap.h"
#include "results/DoubledCoins.h"
#include "results/Leaving.h"
#include "results/SharedFilm.h"

class ResultButtons {
public:
    ResultButtons(FINAL_STATISTIC& results, WayOn& wayOn, DoubledCoins& doubled, SharedFilm& film,
                  Leaving& leaving)
        : results_(results), wayOn_(wayOn), doubled_(doubled), film_(film), leaving_(leaving) {}

    void comeIn() { comeIn_.begin(parentOf(results_.Z_TO_MAP), "RESULT_BUTTONS"); }
    void feel();

private:
    void press(ObjectRef button);
    bool pressWayOut(ObjectRef button);
    void logIn();
    void skipMission(ObjectRef mission);
    void skipForCoins(ObjectRef mission);

    FINAL_STATISTIC& results_;
    WayOn& wayOn_;
    DoubledCoins& doubled_;
    SharedFilm& film_;
    Leaving& leaving_;
    Tap tap_{results_, results_.Z_CAMERA, layer::interface, Tap::anyFinger};
    ClipPlay comeIn_{results_};
    Delay loginPause_{results_, [this] { results_.takesTaps = true; }};
};

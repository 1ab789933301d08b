#pragma once
// The parts of a stage's display, in the order in which they change things within a frame.
#include "stage_interface/BoostChoice.h"
#include "stage_interface/BoostSlots.h"
#include "stage_interface/FlightFilm.h"
#include "stage_interface/FlightLabels.h"
#include "stage_interface/PauseMissions.h"
#include "stage_interface/PauseWindow.h"
#include "stage_interface/ScreenLayout.h"
#include "stage_interface/SteeringChoice.h"

struct DisplayParts {
    explicit DisplayParts(INGAME_GUI_PREPARE& display) : display(display) {}

    INGAME_GUI_PREPARE& display;
    ScreenLayout layout{display};
    BoostSlots slots{display};
    FlightLabels flightLabels{display};
    FlightFilm film{display};
    BoostChoice boosts{display, flightLabels, film};
    PauseWindow pause{display, film};
    PauseMissions missions{display};
    SteeringChoice steering{display};
};

#include "stage_interface/FlightLabels.h"

#include "core/_PlayerDATA.h"
#include "engine/visuals/growth.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

void FlightLabels::takeScore() {
    Preferences& preferences = display_.world().preferences();
    if (preferences.has("SCORES"))
        write(profile_, &PlayerDATA::SCORES, preferences.integer("SCORES"));
    else
        preferences.set("SCORES", read(profile_, &PlayerDATA::SCORES));
    const int total = read(profile_, &PlayerDATA::SCORES);
    write(score_, &Label::text, toText(total));
    write(score_, &Growth::from, total);  // seen is what this flight adds
}

void FlightLabels::show() { fade_.begin(read(ruler_, &PanelAlpha::alpha), 1, 1, {.smooth = true}); }

void FlightLabels::fade(float alpha) {
    write(ruler_, &PanelAlpha::alpha, alpha);
    write(pauseButton_, &PanelAlpha::alpha, alpha);
    setAlpha<Label>(score_, alpha);
    write(childNamed(score_, "PLATE"), &PanelAlpha::alpha, alpha);
    setAlpha<Label>(balance_, 1 - alpha);
    setAlpha<Label>(flightCoins_, alpha);
}

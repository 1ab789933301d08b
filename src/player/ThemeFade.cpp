#include "player/ThemeFade.h"

#include "engine/sound/source.h"

void ThemeFade::begin() {
    find();
    if (theme_) volume_.begin(1, 0, 0.5f);
}

void ThemeFade::undo() {
    volume_.stop();
    find();
    setVolume(1);
    switchOn(theme_, Depth::withDescendants);
}

// The one that began last: a boss brings its own, even while a revive is offered.
void ThemeFade::find() {
    const ObjectList themes = findObjects(graph_, "mainThemeMusic");
    if (!themes.empty()) theme_ = themes.back();
}

void ThemeFade::setVolume(float volume) { write(theme_, &AudioSource::volume, volume); }

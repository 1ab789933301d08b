#include "stage_interface/LevelLoader.h"

#include "engine/visuals/panels.h"
#include "graph/library.h"

static const GraphType<LevelLoader> type{"LevelLoader"};

LevelLoader::LevelLoader()
    : uncovering_(*this, {.bound = [this](float alpha) { cover(alpha); },
                          .finished = [this] { destroy(own()); }}) {
    onStart([this] { close(); });
}

void LevelLoader::cover(float alpha) { write(panel_, &PanelAlpha::alpha, alpha); }

void LevelLoader::close() {
    setPosition(own(), {99999, 99999, 99999});
    panel_ = childNamed(own(), "Panel");
    doors_ = childTagged(own(), "animationContainer");
    closing_.begin(doors_, "fade", {.speed = 3});
    covering_.begin(0, 1, 1);
    crossing_.fadeSoundOut();
    if (!closing_.running()) crossing_.enter(LevelName);  // without doors
}

void LevelLoader::open() {
    opening_.begin(doors_, "fade", {.speed = -3, .fade = 0.2f});
    uncovering_.begin(1, 0, 1);
    crossing_.fadeSoundIn();
}

#include "stage_interface/loadingRing.h"

#include "graph/library.h"

static const GraphType<loadingRing> type{"loadingRing"};

loadingRing::loadingRing() {
    onStart([this] { open(); });
    onAnySignal([this](const std::string&) { close(); });
}

void loadingRing::open() {
    if (closing_) return;
    switchOn({panel, load}, Depth::withDescendants);
    opening_.begin(own(), "loadBarFade");
    switchOn(LL_Camera, Depth::withDescendants);
}

void loadingRing::close() {
    closing_ = true;
    leaving_.begin(own(), "loadBarFade", {.speed = -1});
    if (!leaving_.running()) end();  // it has no clip
}

void loadingRing::end() {
    switchOff({panel, load, LL_Camera}, Depth::withDescendants);
    destroy(own());
}

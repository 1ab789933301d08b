#include "results/MissionReview.h"

#include "graph/library.h"
#include "progress/CHALANGES.h"
#include "progress/CHALANGE_BUTTON.h"

void MissionReview::book() {
    for (const ObjectRef& slot : read(results_.Z_Chalanges, &CHALANGES::taskSlots))
        if (auto* mission = graphOn<CHALANGE_BUTTON>(firstChild(slot))) mission->keepResult();
}

ObjectList MissionReview::finished() const {
    ObjectList finished;
    for (const ObjectRef& slot : read(results_.Z_Chalanges, &CHALANGES::taskSlots))
        if (const ObjectRef mission = firstChild(slot); read(mission, &CHALANGE_BUTTON::COMPLETED))
            finished.push_back(mission);
    return finished;
}

void MissionReview::hideTicks() {
    for (const ObjectRef& mission : finished())
        switchOff(read(mission, &CHALANGE_BUTTON::COMPLETED_obj));
}

void MissionReview::begin() {
    readingPause_.begin(1.5f);
    toTick_ = finished();
    tick();
}

void MissionReview::tick() {
    if (toTick_.empty()) return;
    const ObjectRef mission = toTick_.front();
    toTick_.erase(toTick_.begin());
    switchOn(read(mission, &CHALANGE_BUTTON::COMPLETED_obj), Depth::withDescendants);
    switchOn(childNamed(mission, "TICK"), Depth::withDescendants);
    tickPause_.begin(0.4f);
}

void MissionReview::review() {
    destroy(finish_);  // nothing measures the way to it any more
    slots_ = read(results_.Z_Chalanges, &CHALANGES::taskSlots);
    reviewNext();
}

// A finished mission gets a moment of its own.
void MissionReview::reviewNext() {
    while (!slots_.empty()) {
        const ObjectRef mission = firstChild(slots_.front());
        slots_.erase(slots_.begin());
        if (!mission) continue;
        sendSignal(results_, "STAT CHECK", mission);
        if (read(mission, &CHALANGE_BUTTON::COMPLETED))
            return slotPause_.begin(hastened_ ? 0 : 0.7f);
    }
    over_();
}

void MissionReview::hasten() {
    hastened_ = true;
    tickPause_.stop();
    (slotPause_.running() ? slotPause_ : readingPause_).begin(0);
}

#include "engine/visuals/visual.h"

#include "engine/visuals/panels.h"
#include "engine/world.h"

void Visual::enable() {
    auto& roster = world().shared<Visuals>().on_[kind_];
    if (placeOn < 0) roster.join(*this);
    roster.switchTo(*this, true);
}

void Visual::disable() { world().shared<Visuals>().on_[kind_].switchTo(*this, false); }

void Visual::destroyed() { world().shared<Visuals>().on_[kind_].leave(*this); }

void Visuals::startFrame() {
    for (auto& roster : on_) roster.tidy();
    on_[Visual::model].walk([](Visual& visual) { visual.fade = 1; });
    on_[Visual::label].walk([](Visual& visual) { visual.fade = 1; });
    on_[Visual::sprite].walk([](Visual& visual) { visual.fade = 1; });
    for (const Panel* panel : panels_) {
        const float left = panel->object().active() ? panel->opacity() : 1;
        if (left == 1) continue;
        const auto fade = [left](SceneObject& object) {
            for (const auto& component : object.components())
                if (auto* visual = dynamic_cast<Visual*>(component.get())) visual->fade *= left;
        };
        fade(panel->object());
        panel->object().eachBelow(fade);
    }
}

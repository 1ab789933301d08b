// Plays the sound of its object once, at the listener's place, so that it outlives the object.
#include "engine/sound/source.h"
#include "engine/world.h"

namespace {
SceneObject* listenerIn(World& world) {
    SceneObject* found = nullptr;
    world.eachObject([&](SceneObject& object) {
        if (!found && object.active() && object.component("listener")) found = &object;
    });
    return found;
}

class PlaySound final : public Component {
    void start() override {
        auto* own = object().component<AudioSource>();
        SceneObject* listener = own && own->on() ? listenerIn(world()) : nullptr;
        if (listener) {
            auto& source = world().add<AudioSource>(*listener, false);
            source.clip = own->clip;
            source.volume = own->volume;
            source.loop = own->loop;
            source.playAtWake = own->playAtWake;
            source.setOn(true);
            source.play();
            world().remove(*own);
        }
        world().remove(*this);
    }
};

const PlainComponent<PlaySound> type{"PlaySound"};
}  // namespace

// Plays the sound of its object once, where the game is heard from, so that it outlives the object.
#include "engine/camera.h"
#include "engine/sound/source.h"
#include "engine/world.h"

namespace {
class PlaySound final : public Component {
    void start() override {
        const auto cameras = Camera::allOn(world());  // the first one is the ear
        if (auto* own = object().component<AudioSource>(); own && own->on() && !cameras.empty()) {
            auto& source = world().add<AudioSource>(cameras.front()->object());
            source.clip = own->clip;
            source.volume = own->volume;
            source.loop = own->loop;
            source.playAtWake = own->playAtWake;
            source.play();
            world().remove(*own);
        }
        world().remove(*this);
    }
};

const PlainComponent<PlaySound> type{"PlaySound"};
}  // namespace

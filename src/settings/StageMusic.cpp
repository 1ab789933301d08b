// Beside a source of music: silent when the player has switched music off.
#include "engine/preferences.h"
#include "engine/sound/source.h"
#include "engine/world.h"

class StageMusic final : public Component {
    void enable() override {
        AudioSource* music = object().component<AudioSource>();
        if (music && !world().preferences().flag("MUSIC", true)) music->setOn(false);
    }
};

static const PlainComponent<StageMusic> type{"stage music"};

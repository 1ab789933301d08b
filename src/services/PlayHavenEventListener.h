#pragma once
// An advertising network with a page of more games. It isn't connected yet: the page closes in the
// frame after it was asked for.
#include "engine/component.h"

class PlayHavenEventListener final : public Component {
public:
    bool is_close = false;

    void showAds() {}
    void showMoreGames() {
        is_close = false;
        wantUpdates(true);
    }

private:
    void update() override {
        is_close = true;
        wantUpdates(false);
    }
};

#pragma once
// What the results ask of advertising networks. None is connected yet.
#include "engine/component.h"
#include "services/PlayHavenEventListener.h"

// On the button that doubles the coins for watching a film.
class VungleButton final : public Component {
public:
    ObjectRef v_fon_name;  // covers the game while the film runs
    bool isVungleShow() const { return false; }
    void showAd() {}
};

class CharBoostEventListener final : public Component {
public:
    bool is_close = false;  // the advertisement was closed
    void showAds() {}
};

// Clicks and swishes of the main menu, in the key of its music.
#include "instruments.h"
#include "recipes.h"

namespace {

// A small switch: a bright click on a short wooden knock.
Sound click(float hz, float seconds = 0.1f) {
    Noise noise(70);
    Filter edge;
    Oscillator knock;
    Sound sound = render(seconds, [&](float t) {
        return 1.6f * edge.band(noise(), 4 * hz, 1.5f) * decay(t, 0.004f) +
               knock.triangle(hz * (1 + decay(t, 0.004f))) * decay(t, seconds * 0.16f);
    });
    fadeOut(sound, seconds * 0.3f);
    return sound;
}

// Something big passes: air that swells and dies while its pitch glides.
Sound swish(float from, float to, float seconds) {
    Noise noise(71);
    Filter air, breath;
    Sound sound = render(seconds, [&](float t) {
        const float swell = std::sin(3.1415927f * rise(t, seconds));
        const float hiss = noise(), hz = glide(from, to, t, seconds);
        return (1.5f * air.band(hiss, hz, 4) + 0.3f * breath.band(hiss, 2.3f * hz, 2)) * swell *
               swell;
    });
    return sound;
}

Sound with(Sound sound, const Sound& other, float at, float volume) {
    add(sound, other, at, volume);
    fadeOut(sound, 0.03f);
    return sound;
}

// Metal slides in and locks: a note, the fourth below it, and a bell above.
Sound lock(float hz) {
    Sound sound = with(click(hz, 0.3f), click(hz * 0.749f, 0.2f), 0.09f, 1.3f);
    add(sound, bell(hz * 3, 0.18f), 0.09f, 0.35f);
    sound = inRoom(sound, 0.15f, 0.7f);
    fadeOut(sound, 0.1f);
    return sound;
}

}  // namespace

Recipes menu() {
    return {
        {"menu_scroll", -18, [] { return click(587); }},
        {"menu_weapon_scroll", -18, [] { return click(784); }},
        {"menu_helic_scroll", -18,
         [] { return with(swish(700, 1900, 0.2f), click(440), 0.1f, 0.4f); }},
        {"menu_press", -16, [] { return click(494); }},
        {"menu_hangar_in", -16,
         [] { return with(swish(350, 2200, 0.3f), click(330), 0.2f, 0.5f); }},
        {"menu_hangar_out", -16, [] { return swish(2200, 350, 0.3f); }},
        {"menu_equip", -15, [] { return lock(392); }},
        {"menu_helic_equip", -15, [] { return lock(294); }},
        {"menu_stage", -15,
         [] {
             return with(with(click(523, 0.3f), bell(784, 0.25f), 0, 0.6f), bell(1175, 0.22f),
                         0.07f, 0.6f);
         }},
    };
}

// What enemies fire. All of it sings and rises, while the player's own shots are noise and fall;
// each kind has its own pitch and rhythm, so that it can be told without looking.
#include "instruments.h"
#include "recipes.h"

namespace {

Sound incoming(float from, float to, float seconds) {
    Oscillator tone, fifth, tremble;
    Sound sound = render(seconds, [&](float t) {
        const float hz = glide(from, to, t, seconds) * (1 + 0.01f * tremble.sine(28));
        return (tone.triangle(hz) + 0.3f * fifth.sine(1.5f * hz)) * rise(t, 0.01f) *
               decay(t, seconds * 0.6f);
    });
    fadeOut(sound, seconds * 0.3f);
    return sound;
}

// A heavy barrel: the charge knocks, then the shell hums its way.
Sound cannon() {
    Noise noise(110);
    Filter charge;
    Oscillator knock;
    Sound sound = render(0.42f, [&](float t) {
        return 1.6f * charge.band(noise(), 620, 1.1f) * decay(t, 0.035f) +
               knock.triangle(glide(520, 260, t, 0.08f)) * decay(t, 0.05f);
    });
    add(sound, incoming(294, 440, 0.36f), 0.05f, 0.6f);
    return inRoom(sound, 0.12f);
}

// The motor catches, and the tone climbs over its breath.
Sound rocket() {
    Noise noise(111);
    Filter motor;
    Sound sound = incoming(392, 1175, 0.6f);
    for (size_t i = 0; i < sound.size(); ++i) {
        const float t = static_cast<float>(i) / rate;
        sound[i] = 0.8f * sound[i] + 1.8f * motor.band(noise(), glide(700, 2100, t, 0.6f), 1.5f) *
                                         rise(t, 0.05f) * rise(0.6f - t, 0.35f);
    }
    return sound;
}

// It has seen the player: the tones come faster and faster.
Sound seeker() {
    Sound sound = rocket();
    for (const float at : {0.0f, 0.17f, 0.3f, 0.4f, 0.48f, 0.54f})
        add(sound, bell(1760, 0.07f), at, 0.8f);
    fadeOut(sound, 0.03f);
    return sound;
}

// A mine or a bomb that waits: one soft call, and its answer from below.
Sound mine() {
    Sound sound = render(0.7f, [](float) { return 0.0f; });
    add(sound, bell(659, 0.5f), 0);
    add(sound, bell(494, 0.45f), 0.16f, 0.8f);
    return inRoom(sound, 0.3f, 1.5f);
}

// What falls whistles downwards.
Sound bomb() {
    Oscillator whistle, sway;
    Noise noise(112);
    Filter air;
    Sound sound = render(0.9f, [&](float t) {
        const float hz = glide(1760, 587, t, 0.9f) * (1 + 0.006f * sway.sine(9));
        return (whistle.sine(hz) + 0.6f * air.band(noise(), hz, 6)) * rise(t, 0.12f) *
               rise(0.9f - t, 0.15f);
    });
    return sound;
}

}  // namespace

Recipes enemies() {
    return {
        {"shot_bullet", -16, [] { return incoming(523, 880, 0.16f); }, 0.05f},
        {"shot_rapid", -18, [] { return incoming(988, 1319, 0.07f); }, 0.06f},
        {"shot_cannon", -14, cannon, 0.05f},
        {"rocket_enemy", -14, rocket, 0.05f},
        {"rocket_seeker", -13, seeker, 0.02f},
        {"mine", -17, mine, 0.03f},
        {"bomb", -16, bomb, 0.06f},
    };
}

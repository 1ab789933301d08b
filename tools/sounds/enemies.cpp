// What enemies fire. All of it sings and rises, while the player's own shots are noise and fall;
// each kind has its own pitch and rhythm, so that it can be told without looking.
#include "instruments.h"
#include "recipes.h"

namespace {

// A spark and a knock at the barrel, then the tone: two strings a little apart that open as they
// climb, early or late by take.
Sound incoming(float from, float to, float seconds, int take = 0) {
    const auto kind = static_cast<float>(take);
    Noise noise(113 + static_cast<uint32_t>(take));
    Filter spark, mouth;
    Oscillator knock, tone, twin(0.3f), low, tremble;
    Sound sound = render(seconds, [&](float t) {
        const float hz =
            glide(from, to, t, seconds * (1 - 0.25f * kind)) * (1 + 0.012f * tremble.sine(24));
        const float strike =
            1.4f * spark.band(noise(), 1500 - 200 * kind, 1.3f) * decay(t, 0.006f) +
            knock.triangle(glide(1.6f * from, 0.7f * from, t, 0.03f)) * decay(t, 0.014f);
        const float strings = tone.saw(hz) + 0.8f * twin.saw(1.008f * hz);
        const float open = 1.2f * hz + 900 * rise(t, 0.5f * seconds);
        return 1.2f * strike * rise(t, 0.001f) +
               (0.6f * mouth.low(strings, open) + 0.5f * low.triangle(hz / 2)) * rise(t, 0.015f) *
                   decay(t, seconds * 0.5f);
    });
    fadeOut(sound, seconds * 0.3f);
    return sound;
}

// A heavy barrel: the charge knocks and its steel rings on, then the shell hums its way.
Sound cannon(int take) {
    const float size = take == 0 ? 1 : 0.88f;
    Noise noise(110 + 7 * static_cast<uint32_t>(take));
    Filter charge, smoke;
    Oscillator knock, steel, steel2;
    Sound sound = render(0.46f, [&](float t) {
        const float hiss = noise();
        return 1.7f * charge.band(hiss, 620 * size, 1.1f) * decay(t, 0.035f) +
               0.5f * smoke.band(hiss, 380, 0.8f) * rise(t, 0.02f) * decay(t, 0.11f) +
               1.2f * knock.triangle(glide(540, 230, t, 0.07f) * size) * decay(t, 0.06f) +
               0.22f * (steel.sine(811 * size) + steel2.sine(1287 * size)) * decay(t, 0.07f);
    });
    add(sound, incoming(294, 440, 0.36f, take), 0.06f, 0.45f);
    return inRoom(sound, 0.14f);
}

// The charge catches with a crackle, and the tone climbs over the breath of its motor.
Sound rocket(int take = 0) {
    const auto kind = static_cast<float>(take);
    Noise noise(111 + 7 * static_cast<uint32_t>(take));
    Filter motor, flame;
    Oscillator flutter;
    Sound sound = incoming(392, 1175, 0.6f, take);
    for (size_t i = 0; i < sound.size(); ++i) {
        const float t = static_cast<float>(i) / rate, hiss = noise();
        const float breath = motor.band(hiss, glide(650, 1900 - 250 * kind, t, 0.6f), 1.5f) *
                             (1 + 0.3f * flutter.sine(31 - 6 * kind));
        const float crackle = flame.band(hiss, 480, 1) * (hiss > 0.4f ? 1.6f : 0.5f);
        sound[i] = 0.7f * sound[i] + 1.8f * breath * rise(t, 0.05f) * rise(0.6f - t, 0.35f) +
                   1.4f * crackle * rise(t, 0.002f) * decay(t, 0.06f);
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

// As long as a house: it takes its time to leave the ground, and the land shakes with it.
Sound greatMissile() {
    Noise noise(114), gusts(115);
    Filter throat, edge, gust;
    Oscillator thunder, scream;
    Sound sound = render(2.8f, [&](float t) {
        const float hiss = noise(), torn = 1 + 5 * gust.low(gusts(), 22);
        const float roar = 2.6f * torn * throat.band(hiss, glide(330, 1050, t, 2.4f), 0.8f);
        const float whine = 0.25f * scream.saw(glide(294, 880, t, 2.6f));
        return saturate(roar + 0.7f * edge.band(hiss, 2100, 1) * rise(t, 1.2f) + whine +
                        0.5f * thunder.triangle(73)) *
               rise(t, 0.15f) * rise(2.8f - t, 1.1f);
    });
    return inRoom(sound, 0.25f, 2);
}

}  // namespace

Recipes enemies() {
    return {
        {"shot_bullet", -16, [] { return incoming(523, 880, 0.17f); }, 0.05f},
        {"shot_bullet~2", -16, [] { return incoming(494, 880, 0.18f, 1); }, 0.05f},
        {"shot_bullet~3", -16, [] { return incoming(554, 880, 0.16f, 2); }, 0.05f},
        {"shot_rapid", -18, [] { return incoming(988, 1319, 0.08f); }, 0.06f},
        {"shot_rapid~2", -18, [] { return incoming(932, 1319, 0.07f, 1); }, 0.06f},
        {"shot_cannon", -14, [] { return cannon(0); }, 0.05f},
        {"shot_cannon~2", -14, [] { return cannon(1); }, 0.05f},
        {"rocket_enemy", -14, [] { return rocket(); }, 0.05f},
        {"rocket_enemy~2", -14, [] { return rocket(1); }, 0.05f},
        {"rocket_seeker", -13, seeker, 0.02f},
        {"mine", -17, mine, 0.03f},
        {"bomb", -16, bomb, 0.06f},
        wide({"great_missile", -12, greatMissile, 0.03f}),
    };
}

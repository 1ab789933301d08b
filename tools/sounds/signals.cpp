// Short answers of the game: coins, results, pause, missions, purchases.
#include "instruments.h"
#include "recipes.h"

namespace {

Sound coin() {
    Sound sound = play(0.18f, {{"a5", 0, 0.08f}, {"e6", 0.05f, 0.13f}, {"e7", 0.05f, 0.08f}}, bell);
    add(sound, bell(880, 0.08f), 0, 0.5f);  // both tones as loud
    fadeOut(sound, 0.05f);
    return sound;
}

// Lighter than a coin: a single tone, low enough to climb through a whole row.
Sound star() {
    Sound sound = play(0.16f, {{"a5", 0, 0.16f}}, bell);
    add(sound, bell(pitch("a6"), 0.08f), 0, 0.4f);
    fadeOut(sound, 0.05f);
    return sound;
}

Sound win() {
    Sound sound = play(1.6f,
                       {{"d4", 0, 0.13f},
                        {"d5", 0, 0.13f},
                        {"d4", 0.15f, 0.13f},
                        {"d5", 0.15f, 0.13f},
                        {"g4", 0.3f, 0.13f},
                        {"d5", 0.3f, 0.13f},
                        {"g5", 0.3f, 0.13f},
                        {"a4", 0.45f, 0.13f},
                        {"f#5", 0.45f, 0.13f},
                        {"g3", 0.6f, 0.85f},
                        {"d4", 0.6f, 0.85f},
                        {"b4", 0.6f, 0.85f},
                        {"d5", 0.6f, 0.85f},
                        {"g5", 0.6f, 0.85f}},
                       brass);
    add(sound, kick(), 0, 0.7f);
    for (const float at : {0.0f, 0.15f, 0.3f, 0.45f}) add(sound, snare(), at, 0.25f);
    add(sound, kick(), 0.6f);
    add(sound, crash(), 0.6f, 0.5f);
    sound = inRoom(sound, 0.2f, 1.5f);
    fadeOut(sound, 0.3f);
    return sound;
}

Sound lose() {
    Sound sound = play(1.6f,
                       {{"e4", 0, 0.26f},
                        {"g4", 0, 0.26f},
                        {"d#4", 0.27f, 0.26f},
                        {"f#4", 0.27f, 0.26f},
                        {"d4", 0.54f, 0.26f},
                        {"f4", 0.54f, 0.26f},
                        {"c4", 0.81f, 0.75f},
                        {"d#4", 0.81f, 0.75f},
                        {"f#3", 0.81f, 0.75f}},
                       brass);
    add(sound, kick(), 0.81f);
    Filter mute;
    for (float& sample : sound) sample = mute.low(sample, 1500);
    sound = inRoom(sound, 0.25f, 1.7f);
    fadeOut(sound, 0.35f);
    return sound;
}

Sound blip(float from, float to) {
    Oscillator tone, octave;
    Sound sound = render(0.12f, [&](float t) {
        const float hz = glide(from, to, t, 0.08f);
        return (tone.triangle(hz) + 0.3f * octave.sine(2 * hz)) * rise(t, 0.003f) * decay(t, 0.05f);
    });
    fadeOut(sound, 0.04f);
    return sound;
}

Sound missionDone() {
    Sound sound = play(0.6f, {{"g5", 0, 0.25f}, {"b5", 0.1f, 0.25f}, {"g6", 0.2f, 0.4f}}, bell);
    add(sound, play(0.6f, {{"g4", 0, 0.1f}, {"b4", 0.1f, 0.1f}, {"d5", 0.2f, 0.2f}}, pluck), 0,
        0.7f);
    sound = inRoom(sound, 0.15f);
    fadeOut(sound, 0.15f);
    return sound;
}

// The drawer opens, then the bell.
Sound buy() {
    Noise noise(60);
    Filter drawer;
    Sound sound = render(0.5f, [&](float t) {
        return 1.5f * drawer.band(noise(), 2100, 1.5f) *
               (decay(t, 0.01f) + 0.8f * decay(t - 0.05f, 0.012f));
    });
    add(sound, bell(1976, 0.4f), 0.08f);
    add(sound, bell(2637, 0.35f), 0.13f, 0.8f);
    sound = inRoom(sound, 0.1f);
    fadeOut(sound, 0.12f);
    return sound;
}

// What was bought is fitted: a ratchet, and three coins that climb.
Sound pay() {
    Sound sound =
        play(0.6f, {{"d6", 0.08f, 0.2f}, {"g6", 0.15f, 0.2f}, {"b6", 0.22f, 0.36f}}, bell);
    add(sound, play(0.6f, {{"g4", 0.08f, 0.12f}, {"d5", 0.15f, 0.12f}, {"g5", 0.22f, 0.3f}}, pluck),
        0, 0.5f);
    Noise noise(61);
    Filter ratchet;
    add(sound, render(0.12f, [&](float t) {
            return 2 * ratchet.band(noise(), 1500, 2) * decay(std::fmod(t, 0.03f), 0.007f) *
                   rise(0.12f - t, 0.02f);
        }));
    fadeOut(sound, 0.12f);
    return sound;
}

// The lid of a chest of coins: wood, then a handful that glitters.
Sound store() {
    Sound sound = play(0.7f, {{"g4", 0, 0.12f}, {"d5", 0.06f, 0.14f}}, pluck);
    add(sound,
        play(0.7f,
             {{"d6", 0.1f, 0.2f},
              {"g6", 0.15f, 0.2f},
              {"b6", 0.19f, 0.2f},
              {"a6", 0.26f, 0.2f},
              {"d7", 0.31f, 0.3f}},
             bell),
        0, 0.7f);
    sound = inRoom(sound, 0.15f);
    fadeOut(sound, 0.2f);
    return sound;
}

// Coins are counted: two octaves up the scale that all themes share, quickly at first and slower
// towards the sum.
Sound count() {
    constexpr const char* notes[] = {"g5", "a5", "b5", "d6", "e6", "g6", "a6", "b6", "d7", "e7"};
    constexpr int coins = 20;
    Sound sound(static_cast<size_t>(1.15f * rate));
    for (int i = 0; i < coins; ++i) {
        const float done = static_cast<float>(i) / coins;
        add(sound, bell(pitch(notes[i / 2]), 0.09f), 0.75f * done + 0.25f * done * done * done,
            (i % 2 ? 0.35f : 0.6f) * (0.7f + 0.3f * done));
    }
    fadeOut(sound, 0.05f);
    return sound;
}

// A gate opens: a run upwards over a chord that stays.
Sound unlock() {
    Sound sound = play(
        1.7f, {{"g4", 0.36f, 1}, {"b4", 0.36f, 1}, {"d5", 0.36f, 1}, {"g5", 0.36f, 1}}, strings);
    add(sound, play(1.7f,
                    {{"d5", 0, 0.3f},
                     {"g5", 0.09f, 0.3f},
                     {"a5", 0.18f, 0.3f},
                     {"b5", 0.27f, 0.3f},
                     {"d6", 0.36f, 0.5f},
                     {"g6", 0.54f, 0.9f}},
                    bell));
    sound = inRoom(sound, 0.25f, 1.4f);
    fadeOut(sound, 0.3f);
    return sound;
}

Sound rankUp() {
    Sound sound = play(1.1f,
                       {{"d4", 0, 0.11f},
                        {"d5", 0, 0.11f},
                        {"g4", 0.13f, 0.11f},
                        {"g5", 0.13f, 0.11f},
                        {"d5", 0.26f, 0.6f},
                        {"g5", 0.26f, 0.6f},
                        {"b5", 0.26f, 0.6f}},
                       brass);
    add(sound, crash(), 0.26f, 0.3f);
    fadeOut(sound, 0.3f);
    return sound;
}

// Little is left: a heart beats twice, high enough for a phone. It is felt rather than heard.
Sound danger() {
    Oscillator heart, skin;
    Sound sound = render(0.9f, [&](float t) {
        const float second = t - 0.2f;
        return heart.triangle(glide(392, 294, t < 0.2f ? t : second, 0.1f)) *
                   (rise(t, 0.008f) * decay(t, 0.05f) +
                    0.8f * rise(second, 0.008f) * decay(second, 0.06f)) +
               0.2f * skin.sine(784) * decay(t, 0.02f);
    });
    fadeOut(sound, 0.2f);
    return sound;
}

// Who comes is told by the rhythm and the voice, from where by the side; from behind it is lower.
Sound jetsCome() {  // two short cries that tear upwards
    Oscillator first, twin;
    Filter open;
    Sound sound = render(0.5f, [&](float t) {
        const float since = std::fmod(t, 0.24f), hz = glide(784, 1319, since, 0.17f);
        return open.low(first.saw(hz) + twin.saw(1.01f * hz), 3400) * rise(since, 0.008f) *
               rise(0.19f - since, 0.03f) * rise(0.48f - t, 0.02f);
    });
    return inRoom(sound, 0.1f);
}

Sound enginesCome() {  // a horn from the road or the water, short and long
    Oscillator low, high;
    Filter throat;
    Sound sound = render(0.55f, [&](float t) {
        const float since = t < 0.15f ? t : t - 0.2f, left = t < 0.15f ? 0.15f - t : 0.52f - t;
        return throat.low(low.saw(440) + high.saw(554), 2400) * rise(since, 0.012f) *
               rise(left, 0.03f);
    });
    return inRoom(sound, 0.1f);
}

Sound dronesCome() {  // five beeps that hurry
    Sound sound(static_cast<size_t>(0.6f * rate));
    for (const float at : {0.0f, 0.14f, 0.25f, 0.34f, 0.41f})
        add(sound, alarm(1175, 1175, 0.07f, 1), at);
    return sound;
}

Sound lasersCome() {  // they charge: a buzz that climbs without a gap
    Oscillator charge, mains;
    Filter open;
    Sound sound = render(0.7f, [&](float t) {
        const float hz = glide(330, 1319, t, 0.65f);
        return open.band(charge.square(hz, 0.3f), 1.8f * hz, 1.5f) *
               (0.6f + 0.4f * mains.square(glide(18, 44, t, 0.65f))) * rise(t, 0.03f) *
               rise(0.68f - t, 0.03f);
    });
    return inRoom(sound, 0.1f);
}

// The other side is meant as well.
Sound answer() {
    Sound sound(static_cast<size_t>(0.75f * rate));
    add(sound, alarm(988, 784, 0.3f, 1), 0.42f);
    return sound;
}

// A boss has fallen: the hook of all themes, in major at last. The first blast comes before it.
Sound bossFalls() {
    Sound sound = play(2.7f,
                       {{"g4", 0.35f, 0.17f},
                        {"g5", 0.35f, 0.17f},
                        {"d4", 0.55f, 0.17f},
                        {"d5", 0.55f, 0.17f},
                        {"g4", 0.75f, 0.17f},
                        {"g5", 0.75f, 0.17f},
                        {"g4", 0.95f, 1.2f},
                        {"d5", 0.95f, 1.2f},
                        {"g5", 0.95f, 1.2f},
                        {"b5", 0.95f, 1.2f}},
                       brass);
    add(sound, play(2.7f, {{"g5", 0.95f, 0.5f}, {"b5", 1.05f, 0.5f}, {"d6", 1.15f, 0.8f}}, bell), 0,
        0.5f);
    add(sound, crash(), 0.95f, 0.5f);
    sound = inRoom(sound, 0.25f, 1.7f);
    fadeOut(sound, 0.6f);
    sound.resize(sound.size() + rate);  // and a second in which nothing follows
    return sound;
}

// What is left of the music before a boss: a pulse.
Sound bossNear() {
    Sound sound(static_cast<size_t>(3 * rate));
    for (const float at : {0.3f, 0.9f, 1.5f, 2.1f, 2.7f}) {
        add(sound, tom(98), at, 0.4f);
        add(sound, pluck(196, 0.3f), at, 0.6f);
        add(sound, pluck(392, 0.25f), at, 0.5f);
    }
    fadeOut(sound, 0.1f);
    return sound;
}

Recipe alone(Recipe recipe, float hushes) {
    recipe.hushes = hushes;
    return recipe;
}

// A boss opens at last: horns climb over its alarm.
Sound weakSpot() {
    Sound sound = play(1.6f,
                       {{"e4", 0, 0.16f},
                        {"b4", 0, 0.16f},
                        {"g4", 0.18f, 0.16f},
                        {"d5", 0.18f, 0.16f},
                        {"b4", 0.36f, 0.9f},
                        {"e5", 0.36f, 0.9f},
                        {"g5", 0.36f, 0.9f}},
                       brass);
    add(sound, alarm(494, 659, 0.5f, 2), 0, 0.5f);
    add(sound, kick(), 0.36f);
    add(sound, crash(), 0.36f, 0.45f);
    sound = inRoom(sound, 0.2f, 1.4f);
    fadeOut(sound, 0.4f);
    return sound;
}

}  // namespace

Recipes signals() {
    return {
        {"coin", -15, coin, 0, false, true},
        {"star", -17, star, 0, false, true},
        {"warning", -12.5f, [] { return alarm(659, 988, 0.2f, 2); }, 0, true},
        {"warning_jets", -12, jetsCome, 0, true},
        {"warning_engines", -12, enginesCome, 0, true},
        {"warning_drones", -12, dronesCome, 0, true},
        {"warning_lasers", -12, lasersCome, 0, true},
        {"warning_answer", -12, answer, 0, true},
        {"boss_alarm", -10, [] { return alarm(494, 659, 0.5f, 3); }, 0, true},
        {"weak_spot", -9, weakSpot, 0, true},
        {"clock_alarm", -13, [] { return alarm(880, 880, 0.5f, 1); }, 0, true},
        {"danger", -20, danger},
        alone({"boss_near", -13, bossNear, 0, true}, 0.7f),
        alone(wide({"boss_falls", -11, bossFalls, 0, true}), 0.3f),
        wide({"win", -14, win, 0, true}),
        wide({"lose", -17, lose, 0, true}),
        wide({"unlock", -16, unlock, 0, true}),
        wide({"rank_up", -15, rankUp, 0, true}),
        {"count", -22, count},
        {"count_end", -18, [] { return bell(1568, 0.35f); }},
        {"ui_pause_in", -18, [] { return blip(520, 1040); }},
        {"ui_pause_out", -18, [] { return blip(1040, 520); }},
        wide({"mission_done", -17, missionDone}),
        {"buy", -17, buy},
        {"pay", -17, pay},
        {"store", -18, store},
    };
}

// What a boost does, as it begins.
#include "instruments.h"
#include "recipes.h"

namespace {

Sound heal() {
    Sound sound =
        play(0.9f, {{"g5", 0, 0.4f}, {"b5", 0.08f, 0.4f}, {"d6", 0.16f, 0.4f}, {"g6", 0.24f, 0.6f}},
             bell);
    add(sound, play(0.9f, {{"g4", 0, 0.5f}, {"d5", 0, 0.5f}}, pad), 0, 0.7f);
    fadeOut(sound, 0.2f);
    return inRoom(sound, 0.2f);
}

// A field of force closes around the helicopter.
Sound shield() {
    Oscillator low, high, sway;
    Filter open;
    Sound sound = render(0.9f, [&](float t) {
        const float hz = glide(196, 392, t, 0.5f) * (1 + 0.01f * sway.sine(12));
        return open.band(low.saw(hz) + high.saw(1.5f * hz), glide(400, 3000, t, 0.6f), 2) *
               rise(t, 0.1f) * rise(0.9f - t, 0.5f);
    });
    return inRoom(sound, 0.2f);
}

// Decoys leave, one puff after the other.
Sound flares() {
    Noise noise(62);
    Filter puff;
    Sound sound = render(1, [&](float t) {
        const float since = std::fmod(t, 0.14f);
        return 2 * puff.band(noise(), glide(2400, 800, since, 0.12f), 1.2f) * rise(since, 0.004f) *
               decay(since, 0.04f) * rise(1 - t, 0.5f);
    });
    return sound;
}

// Two small rotors spin up beside the large one.
Sound drones() {
    Oscillator left, right, beat;
    Filter body;
    return render(0.9f, [&](float t) {
        const float hz = glide(220, 660, t, 0.5f);
        return body.low(left.square(hz, 0.3f) + right.square(1.26f * hz, 0.3f), 2600) *
               (0.7f + 0.3f * beat.sine(30)) * rise(t, 0.05f) * rise(0.9f - t, 0.4f);
    });
}

// The call for a strike is answered over the radio.
Sound strikeCall() {
    Noise noise(63);
    Filter radio;
    Sound sound = render(0.7f, [&](float t) {
        const bool talks = t < 0.12f || t > 0.5f;
        return talks ? radio.band(noise(), 1900, 2) * 0.7f : 0.0f;
    });
    add(sound, alarm(784, 1175, 0.16f, 2), 0.14f, 0.6f);
    fadeOut(sound, 0.05f);
    return sound;
}

}  // namespace

Recipes boosts() {
    return {
        {"heal", -15, heal},     {"shield", -16, shield},          {"flares", -17, flares},
        {"drones", -18, drones}, {"strike_call", -16, strikeCall},
    };
}

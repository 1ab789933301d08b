// Shots, hits, misses and explosions.
#include "recipes.h"

namespace {

struct Gun {
    uint32_t seed;
    float seconds, pitch, body, snap;  // pitch of the thump; how long body and snap ring
};

// A snap of bright noise, a body that gets duller and a thump that drops.
Sound shot(Gun gun) {
    Noise noise(gun.seed);
    Filter snap, body;
    Oscillator thump;
    Sound sound = render(gun.seconds, [&](float t) {
        const float hiss = noise();
        const float front = 2.2f * snap.band(hiss, 3200, 1.2f) * decay(t, gun.snap);
        const float middle = 2.6f * body.low(hiss, 350 + 3500 * decay(t, gun.body / 2), 1.1f);
        const float low = thump.sine(gun.pitch * (1 + 3 * decay(t, 0.009f)));
        return saturate(1.6f * (front + (middle + 1.1f * low) * decay(t, gun.body)));
    });
    sound = inRoom(sound, 0.12f, 0.6f);
    fadeOut(sound, gun.seconds / 4);
    return sound;
}

struct Blast {
    uint32_t seed;
    float seconds, pitch, brightness, crackle;
};

// Flying bits: single clicks that get rarer.
float crackle(Noise& chance, float density) { return chance() > 1 - density ? 3 * chance() : 0; }

Sound explosion(Blast blast) {
    Noise noise(blast.seed), chance(blast.seed + 100);
    Filter fire, bits, rumble;
    Oscillator boom;
    const float length = blast.seconds;
    Sound sound = render(length, [&](float t) {
        const float hiss = noise();
        const float front = hiss * decay(t, 0.012f);
        const float flame = 3 * fire.low(hiss, 130 + blast.brightness * decay(t, length * 0.16f));
        const float low = boom.sine(blast.pitch * (1 + 2.5f * decay(t, 0.05f)));
        const float earth = 5 * rumble.low(hiss, 110, 1.5f) * rise(t, 0.05f);
        const float debris = bits.band(crackle(chance, 0.02f * decay(t, length * 0.4f)), 2300, 2);
        return saturate(1.8f *
                        (front + flame * decay(t, length * 0.2f) +
                         1.2f * low * decay(t, length * 0.22f) + earth * decay(t, length * 0.3f))) +
               blast.crackle * debris;
    });
    sound = inRoom(sound, 0.15f, 1.4f);
    fadeOut(sound, length * 0.35f);
    return sound;
}

// A shell that falls short: a sweep downwards that ends in a splash.
Sound miss(uint32_t seed, float seconds, float from) {
    Noise noise(seed);
    Filter air, splash;
    Oscillator thud;
    Sound sound = render(seconds, [&](float t) {
        const float hiss = noise();
        const float sweep = 1.8f * air.band(hiss, glide(from, 260, t, seconds * 0.8f), 2.5f);
        const float spray = 0.7f * splash.high(hiss, 2800) * decay(t, seconds * 0.12f);
        const float low = thud.sine(55 + 120 * decay(t, 0.03f)) * decay(t, seconds * 0.15f);
        return saturate(1.5f * (sweep * decay(t, seconds * 0.3f) + spray + low)) * rise(t, 0.003f);
    });
    sound = inRoom(sound, 0.1f);
    fadeOut(sound, seconds * 0.3f);
    return sound;
}

// Struck armour: pitches that do not fit together, the high ones die first.
Sound ping(uint32_t seed, float pitch) {
    constexpr float ratios[] = {1, 1.47f, 2.09f, 2.56f, 3.39f, 4.63f};
    Noise noise(seed);
    Filter strike;
    Oscillator plates[6], dent;
    Sound sound = render(0.15f, [&](float t) {
        float ring = 0;
        for (int i = 0; i < 6; ++i)
            ring += plates[i].sine(pitch * ratios[i]) * decay(t, 0.05f / (1 + 0.5f * i)) /
                    (1 + 0.3f * i);
        const float click = 2 * strike.band(noise(), 2600, 0.8f) * decay(t, 0.006f);
        const float low = dent.sine(130 + 200 * decay(t, 0.01f)) * decay(t, 0.025f);
        return saturate(0.7f * ring + click + low);
    });
    sound = inRoom(sound, 0.1f, 0.5f);
    fadeOut(sound, 0.05f);
    return sound;
}

}  // namespace

Recipes weapons() {
    return {
        {"gun_30_1", -17,
         [] {
             return shot({1, 0.16f, 68, 0.035f, 0.012f});
         }},
        {"gun_30_2", -17,
         [] {
             return shot({2, 0.16f, 61, 0.038f, 0.01f});
         }},
        {"gun_45_1", -16,
         [] {
             return shot({3, 0.24f, 46, 0.06f, 0.014f});
         }},
        {"mg_1", -18,
         [] {
             return shot({4, 0.09f, 120, 0.016f, 0.012f});
         }},
        {"mg_2", -18,
         [] {
             return shot({5, 0.09f, 134, 0.014f, 0.014f});
         }},
        {"miss_small", -20, [] { return miss(6, 0.3f, 3400); }},
        {"miss_big", -18, [] { return miss(7, 0.5f, 2800); }},
        {"miss_huge", -16, [] { return miss(8, 0.8f, 2400); }},
        {"hit_1", -19, [] { return ping(9, 830); }},
        {"hit_2", -19, [] { return ping(10, 960); }},
        {"hit_3", -19, [] { return ping(11, 720); }},
        {"explosion_small", -16,
         [] {
             return explosion({12, 0.5f, 62, 5200, 0.5f});
         }},
        {"explosion_big", -14,
         [] {
             return explosion({13, 1.3f, 42, 4200, 0.8f});
         }},
    };
}

// What runs on and on: rotors, engines, beams; and the horns.
#include <utility>

#include "recipes.h"

namespace {

struct Rotor {
    uint32_t seed;
    float beats, pitch, brightness, whine;  // blade beats each second; hertz
};

// Every beat pushes air: a dull gust with a thump in it. Above them the turbine sings.
Sound rotor(Rotor rotor) {
    Noise noise(rotor.seed);
    Filter air, wash;
    Oscillator beat, thump, overtone, turbine, turbine2, sway;
    return renderLoop(2, noise, [&](float) {
        const float push = 1 - beat.ramp(rotor.beats);  // falls from 1 to 0 with every beat
        const float gust = push * push * rise(1 - push, 0.12f);
        const float hiss = noise();
        const float blades = 3 * air.band(hiss, 260 + 0.75f * rotor.brightness * gust, 0.7f) * gust;
        const float low =
            gust * (0.7f * thump.sine(rotor.pitch) + 0.5f * overtone.triangle(2 * rotor.pitch));
        const float wind = 0.12f * wash.band(hiss, 900, 0.8f);
        const float breath = 1 + 0.3f * sway.sine(1);
        const float song = turbine.sine(rotor.whine) + 0.6f * turbine2.sine(1.5f * rotor.whine + 1);
        return saturate(1.3f * (blades + 0.9f * low) + wind + 0.02f * breath * song);
    });
}

Sound bossEngine() {
    Noise noise(30);
    Filter dark, exhaust, floor;
    Oscillator first, second, third, pulse, sway;
    return renderLoop(2, noise, [&](float) {
        const float growl = 0.75f + 0.25f * pulse.sine(11);
        const float hum = first.saw(55) + second.saw(55.5f) + 0.7f * third.square(82.5f, 0.4f);
        const float open = 900 + 250 * sway.sine(0.5f);
        const float smoke = 2 * exhaust.band(noise(), 420, 1.2f);
        return floor.high(saturate(growl * (0.8f * dark.low(hum, open, 1.4f) + smoke)), 170);
    });
}

// Sparks jump at random over a mains hum.
Sound electricity() {
    Noise noise(31);
    Filter arc;
    Oscillator hum, flicker;
    float spark = 0;
    return renderLoop(0.5f, noise, [&](float) {
        const float hiss = noise();
        spark = hiss > 0.994f ? 1 : spark * 0.9965f;
        const float buzz = hum.saw(100) * (0.6f + 0.4f * flicker.square(26));
        return saturate(1.5f * arc.band(buzz + 1.6f * spark * hiss, 1700, 0.8f) + 0.5f * buzz);
    });
}

Sound laser() {
    Noise noise(32);
    Filter open;
    Oscillator first, second, fifth, wave;
    return renderLoop(1, noise, [&](float) {
        const float tones = first.saw(220) + second.saw(222) + 0.6f * fifth.saw(331);
        return saturate(0.5f * open.low(tones, 1500 + 700 * wave.sine(4), 3) + 0.05f * noise());
    });
}

// Glassy tones that come and go, each in its own time.
Sound satellite() {
    constexpr float pitches[] = {440, 659, 880, 1109, 1319, 1760};
    Noise noise(33);
    Filter beam;
    Oscillator tones[6], swells[6], hum;
    return renderLoop(2, noise, [&](float) {
        float shimmer = 0;
        for (int i = 0; i < 6; ++i) {
            const float swell = 0.5f + 0.5f * swells[i].sine(1.5f + 0.5f * i);
            shimmer += tones[i].sine(pitches[i]) * swell * swell / (1 + 0.25f * i);
        }
        return saturate(0.5f * shimmer + 0.4f * hum.triangle(110) +
                        0.8f * beam.band(noise(), 3000, 3));
    });
}

// Two blasts of a ship's horn, a short one and a long one.
Sound horn() {
    Noise noise(34);
    Filter throat, breath, floor;
    Oscillator low, lowTwin, high;
    Sound sound = render(2, [&](float t) {
        const float since = t < 0.55f ? t : t - 0.65f;
        const float left = t < 0.55f ? 0.55f - t : 1.8f - t;
        const float blow = rise(since, 0.06f) * rise(left, 0.12f);
        const float tones = low.saw(104) + lowTwin.saw(104.7f) + high.saw(139);
        const float air = 0.5f * breath.band(noise(), 700, 0.8f);
        return floor.high(blow * saturate(throat.low(tones + air, 350 + 900 * blow, 1.2f)), 130);
    });
    sound = inRoom(sound, 0.2f, 1.8f);
    fadeOut(sound, 0.15f);
    return sound;
}

// The whistle of a train that can't stop: three tones that don't quite agree, and lower as it ends.
Sound trainHorn() {
    Noise noise(41);
    Filter throat;
    Oscillator pipes[3];
    Sound sound = render(1.6f, [&](float t) {
        constexpr float tones[] = {392, 494, 587};
        const float since = t < 0.35f ? t : t - 0.45f, left = t < 0.35f ? 0.35f - t : 1.55f - t;
        float chord = 0.15f * noise();
        for (int i = 0; i < 3; ++i)
            chord += pipes[i].saw(tones[i] * glide(1, 0.94f, t - 0.7f, 0.8f));
        return throat.low(chord, 2600) * rise(since, 0.04f) * rise(left, 0.1f);
    });
    return inRoom(sound, 0.25f, 1.8f);
}

// Slow screws under a skin full of gas that hums along.
Sound airship() {
    Noise noise(42);
    Filter skin, blades;
    Oscillator left, right, beat, twinBeat;
    return renderLoop(2, noise, [&](float) {
        const float hum = skin.band(left.saw(98) + right.saw(98.5f), 392, 3);
        const float push = 0.5f + 0.5f * beat.sine(7), other = 0.5f + 0.5f * twinBeat.sine(7.5f);
        return saturate(hum + 1.4f * blades.band(noise(), 520, 1) * (push * push + other * other));
    });
}

// A train below the mountain: only its echo comes up.
Sound tunnel() {
    Noise noise(43);
    Filter tube, wheels;
    Oscillator round;
    return inRoomLooped(renderLoop(2, noise,
                                   [&](float) {
                                       const float t = round.ramp(2) / 2, hiss = noise();
                                       const float knocks =
                                           decay(t, 0.05f) + decay(t - 0.13f, 0.05f);
                                       return 1.5f * tube.band(hiss, 294, 6) +
                                              3 * wheels.band(hiss, 590, 4) * knocks;
                                   }),
                        0.5f, 2);
}

// Something burns by the way.
Sound burns() {
    Noise noise(44), chance(45);
    Filter fire, sparks;
    Oscillator slow;
    return renderLoop(4, noise, [&](float t) {
        if (t == 0) chance.restart();
        const float spark = chance() > 0.9985f ? 14 * chance() : 0;
        return 2 * fire.band(noise(), 480 + 90 * slow.sine(1.25f), 0.8f) +
               sparks.band(spark, 1500, 2);
    });
}

// A jet near by: the turbines scream over a torn roar.
Sound jet() {
    Noise noise(36);
    Filter air, edge, scream;
    Oscillator fan, twin, flutter;
    return renderLoop(1, noise, [&](float) {
        const float hiss = noise(), torn = 0.8f + 0.2f * flutter.sine(31);
        const float turbines = scream.band(fan.saw(932) + 0.8f * twin.saw(1397), 1900, 1.5f);
        return saturate(torn * 2.2f * air.band(hiss, 620, 0.8f) + 0.6f * edge.band(hiss, 2400, 1) +
                        0.35f * turbines);
    });
}

// A diesel, and whatever it drives: the links of a track, or the water behind a screw.
Sound diesel(uint32_t seed, float hz, float links, float water) {
    Noise noise(seed);
    Filter block, exhaust, steel, wash;
    Oscillator crank, twin, stroke, link, slow;
    return renderLoop(2, noise, [&](float) {
        const float hiss = noise(), puff = 1 - stroke.ramp(hz / 4), gap = link.ramp(9) / 9;
        const float motor = block.low(crank.saw(hz) + twin.saw(1.5f * hz), 1100, 1.2f);
        const float clank = steel.band(hiss, 1700, 4) * decay(gap, 0.012f);
        const float wake = wash.band(hiss, 1100, 0.7f) * (0.7f + 0.3f * slow.sine(1.5f));
        return saturate(motor * (0.5f + 0.5f * puff) + 1.2f * puff * exhaust.band(hiss, 420, 1) +
                        links * clank + water * wake);
    });
}

// A dive: the siren climbs and trembles, the wind with it.
Sound kamikaze() {
    Noise noise(35);
    Filter wind;
    Oscillator siren, twin, tremble;
    Sound sound = render(1, [&](float t) {
        const float pitch = glide(480, 1900, t, 1) * (1 + 0.012f * tremble.sine(17));
        const float whistle = siren.triangle(pitch) + 0.35f * twin.saw(pitch / 2);
        const float air = 1.5f * wind.band(noise(), pitch * 1.5f, 3);
        return saturate(0.9f * whistle + air) * rise(t, 0.08f) * (0.35f + 0.65f * t);
    });
    sound = inRoom(sound, 0.12f);
    fadeOut(sound, 0.06f);
    return sound;
}

// A jet of fire: it catches with a puff, roars and flutters.
Sound flame() {
    Noise noise(37);
    Filter throat, air;
    Oscillator flutter, slow;
    Sound sound = render(1.7f, [&](float t) {
        const float hiss = noise();
        const float breath = 0.75f + 0.25f * flutter.sine(11) * slow.sine(2.3f);
        const float fire = 2.5f * throat.low(hiss, glide(900, 420, t, 0.3f), 0.9f);
        return saturate(fire + 0.5f * air.band(hiss, 1500, 1.2f)) * breath * rise(t, 0.06f);
    });
    fadeOut(sound, 0.35f);
    return sound;
}

Recipe passing(const char* clip, float loudness, std::function<Sound()> make) {
    return {clip, loudness, std::move(make), 0.04f, false, false, true};
}

}  // namespace

Recipes machines() {
    return {
        {"engine_H01", -25,
         [] {
             return rotor({21, 15, 92, 900, 1210});
         }},
        {"engine_H02", -25,
         [] {
             return rotor({22, 14, 84, 1000, 1090});
         }},
        {"engine_H03", -25,
         [] {
             return rotor({23, 13, 78, 850, 980});
         }},
        {"engine_H04", -25,
         [] {
             return rotor({24, 11, 70, 800, 860});
         }},
        {"engine_H05", -25,
         [] {
             return rotor({25, 12, 64, 1100, 1330});
         }},
        {"engine_H06", -25,
         [] {
             return rotor({26, 9, 56, 750, 720});
         }},
        {"boss_engine", -25, bossEngine},
        {"electric", -21, electricity},
        {"laser", -23, laser},
        {"flame", -22, flame},
        {"satellite", -22, satellite},
        {"horn", -19, horn},
        {"kamikaze", -16, kamikaze},
        wide({"train_horn", -13, trainHorn, 0, true}),
        passing("enemy_airship", -23, airship),
        passing("tunnel", -19, tunnel),
        passing("burns", -31, burns),
        passing("jet", -22, jet),
        passing("enemy_rotor", -27,
                [] {
                    return rotor({26, 19, 118, 1700, 1640});
                }),
        passing("enemy_tank", -27, [] { return diesel(38, 74, 6, 0); }),
        passing("enemy_car", -28, [] { return diesel(39, 112, 0, 0); }),
        passing("enemy_boat", -30, [] { return diesel(40, 92, 0, 1.1f); }),
    };
}

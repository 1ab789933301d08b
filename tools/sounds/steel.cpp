// Heavy things that move: guns rise, hatches open, wagons uncouple, bridges fall, hulls dive.
#include "instruments.h"
#include "recipes.h"

namespace {

// A bolt as thick as an arm drops into place; the plate around it rings.
Sound lock(uint32_t seed, float size) {
    Noise noise(seed);
    Filter strike, floor;
    Oscillator bolt, plates[3];
    Sound sound = render(0.5f, [&](float t) {
        float ring = 0;
        for (int i = 0; i < 3; ++i)
            ring += plates[i].sine((610 + 431.0f * i) / size) * decay(t, 0.12f / (1.0f + i));
        return floor.high(
            saturate(2.4f * strike.band(noise(), 900 / size, 1) * decay(t, 0.02f * size) +
                     1.5f * bolt.triangle(glide(520, 150, t, 0.05f) / size) * decay(t, 0.07f) +
                     0.5f * ring),
            90);
    });
    fadeOut(sound, 0.2f);
    return sound;
}

// Motors drag a weight along its rails: teeth rattle, the load hums from one pitch to the next.
Sound drive(uint32_t seed, float seconds, float from, float to, float teeth) {
    Noise noise(seed);
    Filter motor, rail;
    Oscillator winding, twin, tooth;
    return render(seconds, [&](float t) {
        const float hz = glide(from, to, t, seconds), gap = tooth.ramp(teeth) / teeth;
        const float load = motor.low(winding.saw(hz) + twin.saw(1.51f * hz), 5 * hz, 1.3f);
        return saturate(0.7f * load + 2 * rail.band(noise(), 1300, 2) * decay(gap, 0.009f)) *
               rise(t, 0.04f) * rise(seconds - t, 0.05f);
    });
}

Sound air(uint32_t seed, float seconds, float from, float to) {  // out of a valve
    Noise noise(seed);
    Filter valve;
    return render(seconds, [&](float t) {
        return 1.6f * valve.band(noise(), glide(from, to, t, seconds), 0.8f) * rise(t, 0.01f) *
               decay(t, 0.35f * seconds) * rise(seconds - t, 0.3f * seconds);
    });
}

// Steel that bends before it breaks: it moans in steps, lower each time.
Sound groan(uint32_t seed, float seconds, float hz) {
    Noise noise(seed);
    Filter throat, scrape;
    Oscillator beam, rib, tremble;
    return render(seconds, [&](float t) {
        const float bend = glide(hz, 0.55f * hz, t, seconds) * (1 + 0.03f * tremble.sine(6));
        const float moan = throat.band(beam.saw(bend) + rib.saw(1.47f * bend), 3.2f * bend, 2.5f);
        return saturate(1.5f * moan + 1.2f * scrape.band(noise(), 4 * bend, 5)) * rise(t, 0.15f) *
               rise(seconds - t, 0.5f * seconds);
    });
}

Sound gunRises(int take) {
    const auto kind = static_cast<float>(take);
    Sound sound = drive(400 + static_cast<uint32_t>(take), 0.55f, 196, 330 + 40 * kind, 34);
    sound.resize(static_cast<size_t>(1.1f * rate));
    add(sound, lock(410, 0.9f + 0.15f * kind), 0.53f, 1.2f);
    return inRoom(sound, 0.15f);
}

Sound hatchOpens() {
    Sound sound = air(420, 1.3f, 3000, 1100);
    add(sound, lock(421, 0.8f), 0, 0.8f);
    add(sound, drive(422, 0.6f, 247, 165, 22), 0.12f, 0.7f);
    add(sound, lock(423, 1.2f), 0.75f);
    return inRoom(sound, 0.2f, 1.2f);
}

// The hook lets go, its chain runs out, and the brakes lose their air.
Sound uncouples() {
    Sound sound = air(430, 1.5f, 2600, 700);
    add(sound, lock(431, 1.4f), 0, 1.3f);
    for (const float at : {0.11f, 0.17f, 0.225f, 0.275f, 0.32f})
        add(sound, lock(432, 0.6f), at, 0.45f);
    add(sound, groan(433, 0.9f, 311), 0.3f, 0.5f);
    return inRoom(sound, 0.2f, 1.4f);
}

// Rivets burst, girders bend, and one span after the other strikes the ground.
Sound steelFalls() {
    Sound sound = groan(440, 2.8f, 294);
    add(sound, groan(441, 1.8f, 392), 0.4f, 0.7f);
    for (const float at : {0.0f, 0.23f, 0.39f, 0.92f}) add(sound, lock(442, 0.5f), at, 0.7f);
    for (const float at : {0.7f, 1.25f, 1.8f}) add(sound, lock(443, 1.9f), at, 1.5f);
    sound = inRoom(sound, 0.3f, 2);
    fadeOut(sound, 0.6f);
    return sound;
}

// Tyres slide sideways.
Sound skids() {
    Noise noise(450);
    Filter rubber, road;
    Oscillator squeal, twin, stutter;
    Sound sound = render(1.3f, [&](float t) {
        const float hz = glide(1050, 740, t, 1.3f) * (1 + 0.02f * stutter.sine(23));
        return saturate(rubber.band(squeal.saw(hz) + twin.saw(1.06f * hz), 1.4f * hz, 2) +
                        1.5f * road.band(noise(), 800, 0.8f)) *
               rise(t, 0.05f) * rise(1.3f - t, 0.7f);
    });
    return inRoom(sound, 0.15f);
}

// Tanks blow out their air, and the sea closes over the hull or runs off it.
Sound dives(bool up) {
    Noise noise(460);
    Filter water, bubbles;
    Oscillator bubble;
    Sound sound = render(2.2f, [&](float t) {
        const float hiss = noise(), hz = up ? glide(400, 1500, t, 1.2f) : glide(1500, 380, t, 1.8f);
        const float pops = 0.5f + 0.5f * bubble.sine(up ? 9 : 14);
        return saturate(2 * water.band(hiss, hz, 0.8f) + 2 * pops * bubbles.band(hiss, 620, 5)) *
               rise(t, 0.12f) * rise(2.2f - t, 1.4f);
    });
    add(sound, groan(461, 1.4f, up ? 262 : 220), 0.2f, 0.6f);
    return inRoom(sound, 0.2f, 1.6f);
}

// A boss takes another shape: weights shift and lock, and horns call his phrase, the hook of all
// themes in minor. It ends elsewhere each time.
Sound bossTurns(const char* last) {
    Sound sound(static_cast<size_t>(2.1f * rate));
    add(sound, drive(470, 0.6f, 131, 98, 15), 0, 0.8f);
    add(sound, lock(471, 1.7f), 0.56f, 1.3f);
    add(sound,
        play(2.1f,
             {{"e4", 0, 0.16f},
              {"e5", 0, 0.16f},
              {"b3", 0.19f, 0.16f},
              {"b4", 0.19f, 0.16f},
              {"e4", 0.38f, 0.16f},
              {"e5", 0.38f, 0.16f},
              {"e4", 0.57f, 0.8f},
              {"b4", 0.57f, 0.8f},
              {last, 0.57f, 0.8f}},
             brass),
        0, 1.1f);
    sound = inRoom(sound, 0.22f, 1.6f);
    fadeOut(sound, 0.5f);
    return sound;
}

}  // namespace

Recipes steel() {
    return {
        {"gun_rises", -19, [] { return gunRises(0); }, 0.04f},
        {"gun_rises~2", -19, [] { return gunRises(1); }, 0.04f},
        {"hatch_opens", -18, hatchOpens, 0.04f},
        {"uncouples", -15, uncouples, 0.04f},
        wide({"steel_falls", -15, steelFalls, 0.03f}),
        {"skids", -17, skids, 0.05f},
        {"surfaces", -16, [] { return dives(true); }, 0.03f},
        {"dives", -16, [] { return dives(false); }, 0.03f},
        wide({"boss_turns", -9, [] { return bossTurns("g5"); }, 0, true}),
        wide({"boss_turns~2", -9, [] { return bossTurns("a5"); }, 0, true}),
        wide({"boss_turns~3", -9, [] { return bossTurns("b5"); }, 0, true}),
    };
}

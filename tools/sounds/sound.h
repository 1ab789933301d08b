#pragma once
// Building blocks of the generated sounds. Times are in seconds, pitches in hertz.
#include <cmath>
#include <cstdint>
#include <vector>

#include "engine/sound/wav.h"

constexpr int rate = soundRate;
using Sound = std::vector<float>;

// White noise, the same for the same seed.
class Noise {
public:
    explicit Noise(uint32_t seed) : seed_(seed * 2654435761u + 1), state_(seed_) {}

    float operator()() {
        state_ = state_ * 1664525u + 1013904223u;
        return static_cast<float>(state_ >> 8) / 8388608.0f - 1;
    }
    void restart() { state_ = seed_; }

private:
    uint32_t seed_, state_;
};

// Each call moves on by one sample, so that the pitch may change at any time.
class Oscillator {
public:
    explicit Oscillator(float phase = 0) : phase_(phase) {}

    float ramp(float hz) { return advance(hz); }  // from 0 to 1, then jumps back
    float sine(float hz) { return std::sin(6.2831853f * advance(hz)); }
    float triangle(float hz) { return 1 - 4 * std::abs(advance(hz) - 0.5f); }
    float saw(float hz);
    float square(float hz, float width = 0.5f);

private:
    float advance(float hz);

    double phase_;
};

// Resonance 0.7 is neutral, higher values ring.
class Filter {
public:
    float low(float in, float hz, float resonance = 0.7f) {
        run(in, hz, resonance);
        return low_;
    }
    float band(float in, float hz, float resonance = 0.7f) {
        run(in, hz, resonance);
        return band_ / resonance;
    }
    float high(float in, float hz, float resonance = 0.7f) {
        run(in, hz, resonance);
        return in - band_ / resonance - low_;
    }

private:
    void run(float in, float hz, float resonance);

    float first_ = 0, second_ = 0, low_ = 0, band_ = 0;
};

inline float decay(float t, float seconds) { return t < 0 ? 0 : std::exp(-t / seconds); }
inline float rise(float t, float seconds) { return t < 0 ? 0 : t < seconds ? t / seconds : 1; }
inline float glide(float from, float to, float t, float seconds) {
    return from * std::pow(to / from, rise(t, seconds));
}
inline float saturate(float x) { return std::tanh(x); }

template <class Wave>
Sound render(float seconds, Wave wave) {
    Sound sound(static_cast<size_t>(std::lround(seconds * rate)));
    for (size_t i = 0; i < sound.size(); ++i) sound[i] = wave(static_cast<float>(i) / rate);
    return sound;
}

// Keeps the second of two equal rounds: its start continues its own end, so the seam is not heard.
// Every pitch has to fit a whole number of times into the length.
template <class Wave>
Sound renderLoop(float seconds, Noise& noise, Wave wave) {
    render(seconds, wave);
    noise.restart();
    return render(seconds, wave);
}

// Left is the middle and the side together, right the middle without the side.
struct Song {
    Sound middle, side;
};

void add(Sound& to, const Sound& what, float at = 0, float volume = 1);
void fadeOut(Sound& sound, float seconds);
Song inWideRoom(const Sound& sound, float wet, float size);

// What a small hall adds; wet is the share of the answer. A loop's tail goes on at its start.
Sound inRoom(Sound sound, float wet, float size = 1);
Sound inRoomLooped(const Sound& sound, float wet, float size = 1);

// What is left of a sound on a phone: 24 decibels less for every octave below 300 Hz.
class SmallSpeaker {
public:
    float heard(float in) { return membrane_.high(speaker_.high(in, 300, 0.54f), 300, 1.31f); }

private:
    Filter speaker_, membrane_;
};

// Brings the loudest moment to a loudness in decibels as a small speaker gives it; peaks are
// rounded. Tells how much louder it has become.
float setLoudness(Sound& sound, float decibels);

#include "engine/sound/mixer.h"

#include <doctest/doctest.h>

#include <algorithm>
#include <cstdlib>

#include "engine/sound/wav.h"

// A mixer with one clip for each case, and what it gives out.
struct MixerTest {
    MixerTest() {
        mixer.addClip("steady", Mixer::Clip(soundRate, 10000));
        mixer.addClip("short", Mixer::Clip(100, 10000));
    }

    void hear(const std::vector<PlayingSound>& sounds, float listenerVolume = 1) {
        mixer.hear(sounds, listenerVolume);
    }

    int loudest(float seconds) {
        std::vector<int16_t> out(static_cast<size_t>(seconds * soundRate));
        mixer.mix(out);
        int peak = 0;
        for (const int16_t sample : out) peak = std::max(peak, std::abs(sample));
        return peak;
    }

    Mixer mixer;
};

TEST_CASE_FIXTURE(MixerTest, "A sound plays at its volume until it ends or is no longer wanted") {
    const PlayingSound once{.id = 1, .clip = "short", .volume = 0.5f};
    const PlayingSound on{.id = 2, .clip = "short", .volume = 0.5f, .loop = true};

    hear({once});
    CHECK(loudest(0.1f) == 5000);
    hear({once});  // still reported, but over: it must not begin again
    CHECK(loudest(0.1f) == 0);

    hear({on});
    loudest(1);
    CHECK(loudest(1) == 5000);
    hear({});
    loudest(0.05f);  // fades, so that nothing clicks
    CHECK(loudest(0.1f) == 0);
}

TEST_CASE_FIXTURE(MixerTest, "Any number of sounds at any listener volume stays within the limit") {
    std::vector<PlayingSound> fight;
    for (uint64_t id = 1; id <= 200; ++id) fight.push_back({.id = id, .clip = "steady"});
    hear(fight, 1.25f);
    const int peak = loudest(0.5f);
    CHECK(peak > 30000);
    CHECK(peak < 32000);

    hear({{.id = 300, .clip = "steady", .volume = 0.1f, .loop = true}}, 1.25f);
    loudest(1.5f);
    CHECK(loudest(0.1f) == 1250);  // and is back at its own loudness afterwards
}

TEST_CASE_FIXTURE(MixerTest, "Of too many sounds the loudest are heard") {
    std::vector<PlayingSound> sounds;
    for (uint64_t id = 1; id <= 500; ++id)
        sounds.push_back({.id = id, .clip = "steady", .volume = 0.0001f});
    sounds[3].volume = 0.5f;
    hear(sounds);
    const int peak = loudest(0.1f);
    CHECK(peak >= 5000);
    CHECK(peak <= 5000 + static_cast<int>(Mixer::mostVoices));
}

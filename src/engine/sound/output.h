#pragma once
// The game's way to the speaker. Without one the game runs silent.
#include <cstdint>
#include <deque>
#include <memory>
#include <span>
#include <string>

#include "engine/sound/mixer.h"
#include "engine/sound/wav.h"

class Log;

class SoundOutput {
public:
    // With a file name everything is written there and nothing is heard.
    explicit SoundOutput(Log& log, const std::string& file = {});
    ~SoundOutput();
    SoundOutput(const SoundOutput&) = delete;

    // Once a frame: all that plays now, and how long the frame took.
    void play(std::span<const PlayingSound> sounds, float listenerVolume, float realSeconds);

private:
    void loadClips(Log& log);
    void openSpeaker(Log& log);

    std::deque<WavFile> clips_;
    Mixer mixer_;
    uint32_t device_ = 0;
    std::unique_ptr<WavWriter> file_;
    double unwritten_ = 0;  // moments that the file is behind
};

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
    // Again and again while the game is in the background: fades, then stops the speaker, which
    // would cost the phone its battery. The next `play` goes on.
    void rest();

private:
    void loadClips(Log& log);
    void openSpeaker();
    void followSpeaker();

    std::deque<WavFile> clips_;
    Mixer mixer_;
    Log& log_;
    uint32_t device_ = 0;
    int speakers_ = 0;  // when one was last looked for
    bool hasDriver_ = false, rests_ = false;
    std::unique_ptr<WavWriter> file_;
    double unwritten_ = 0;  // moments that the file is behind
};

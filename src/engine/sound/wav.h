#pragma once
// A WAV file that grows: one channel of 16-bit samples.
#include <cstdint>
#include <fstream>
#include <span>
#include <string>

constexpr int soundRate = 44100;  // samples per second, of everything that sounds

class WavWriter {
public:
    explicit WavWriter(const std::string& path);
    ~WavWriter() { finish(); }
    WavWriter(const WavWriter&) = delete;

    void write(std::span<const int16_t> samples);
    bool finish();  // false when the disk did not take everything

private:
    void writeHeader();

    std::ofstream file_;
    uint32_t bytes_ = 0;
};

#include "engine/sound/wav.h"

template <class Number>
static void put(std::ostream& out, Number number) {
    for (size_t i = 0; i < sizeof number; ++i)
        out.put(static_cast<char>(static_cast<uint32_t>(number) >> (8 * i)));
}

WavWriter::WavWriter(const std::string& path) : file_(path, std::ios::binary) { writeHeader(); }

void WavWriter::writeHeader() {
    const uint16_t sampleBytes = 2, channels = 1, plainSamples = 1;
    file_ << "RIFF";
    put<uint32_t>(file_, 36 + bytes_);
    file_ << "WAVEfmt ";
    put<uint32_t>(file_, 16);
    put(file_, plainSamples);
    put(file_, channels);
    put<uint32_t>(file_, soundRate);
    put<uint32_t>(file_, soundRate * sampleBytes);
    put(file_, sampleBytes);
    put<uint16_t>(file_, 8 * sampleBytes);
    file_ << "data";
    put<uint32_t>(file_, bytes_);
}

void WavWriter::write(std::span<const int16_t> samples) {
    for (const int16_t sample : samples) put(file_, sample);
    bytes_ += static_cast<uint32_t>(2 * samples.size());
}

bool WavWriter::finish() {
    if (!file_.is_open()) return false;
    file_.seekp(0);
    writeHeader();  // now with its length
    file_.close();
    return !file_.fail();
}

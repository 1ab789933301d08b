#pragma once
// The one source of chance, seeded at the start so that runs repeat.
#include <cstdint>

class Random {
public:
    explicit Random(uint32_t seed = 1) { this->seed(seed); }
    void seed(uint32_t seed) {
        state_ = seed;
        state_ = next();  // or neighbouring seeds would give the same numbers, shifted by one
    }

    int between(int low, int high) {  // both ends included
        if (high < low) return between(high, low);
        const uint64_t range = static_cast<uint64_t>(int64_t{high} - low) + 1;
        return static_cast<int>(low + static_cast<int64_t>(next() % range));
    }
    float between(float low, float high) {
        return low + (high - low) * (static_cast<float>(next() >> 40) / 16777215.f);
    }

private:
    uint64_t next() {  // splitmix64
        uint64_t z = (state_ += 0x9E3779B97F4A7C15ull);
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9ull;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBull;
        return z ^ (z >> 31);
    }
    uint64_t state_ = 0;
};

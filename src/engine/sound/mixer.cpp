#include "engine/sound/mixer.h"

#include <algorithm>
#include <cmath>

#include "engine/sound/wav.h"

constexpr float kOutput = 2;         // at the usual setting the loudest moments just fit
constexpr float kTogether = 0.045f;  // seconds in which equal sounds count as one
constexpr float volumeStep = 1 / (0.015f * soundRate);  // a sudden change of volume would click

static float towards(float from, float to, float step) {
    return from < to ? std::min(from + step, to) : std::max(from - step, to);
}

void Mixer::hear(std::span<const PlayingSound> sounds, float listenerVolume) {
    const std::vector<const PlayingSound*> chosen = audible(sounds);
    const std::lock_guard lock(mutex_);
    wantedListenerVolume_ = listenerVolume;
    for (Voice& voice : voices_) voice.wanted = false;
    for (const PlayingSound* sound : chosen) follow(*sound);
    std::erase_if(voices_, [](const Voice& voice) {
        return !voice.wanted && (voice.over || voice.volume == 0);
    });
}

std::vector<const PlayingSound*> Mixer::audible(std::span<const PlayingSound> sounds) const {
    std::vector<const PlayingSound*> chosen;
    for (const PlayingSound& sound : sounds)
        if (sound.volume > 0 && clips_.contains(sound.clip)) chosen.push_back(&sound);
    if (chosen.size() <= mostVoices) return chosen;
    std::nth_element(chosen.begin(), chosen.begin() + mostVoices, chosen.end(),
                     [](const PlayingSound* a, const PlayingSound* b) {
                         return a->volume != b->volume ? a->volume > b->volume : a->id > b->id;
                     });
    chosen.resize(mostVoices);
    return chosen;
}

void Mixer::follow(const PlayingSound& sound) {
    auto voice = std::ranges::find(voices_, sound.id, &Voice::id);
    if (voice == voices_.end()) {
        const Clip* clip = &clips_.at(sound.clip);
        const bool echo = !sound.loop && std::ranges::any_of(voices_, [&](const Voice& other) {
            return other.clip == clip && !other.loop && other.wantedVolume >= sound.volume &&
                   other.place < static_cast<double>(kTogether * soundRate);
        });
        voice = voices_.emplace(voices_.end());
        voice->id = sound.id;
        voice->clip = clip;
        voice->echo = echo;
        voice->place = static_cast<double>(sound.time) * soundRate;
        if (sound.time <= 0 && !sound.loop && !echo)
            voice->volume = sound.volume;  // a shot stays sharp
    }
    voice->pitch = std::clamp(sound.pitch, 0.01f, 16.0f);
    voice->wantedVolume = voice->echo ? 0 : sound.volume;
    voice->loop = sound.loop;
    voice->wanted = true;
}

void Mixer::mix(std::span<int16_t> out) {
    const std::lock_guard lock(mutex_);
    sum_.assign(out.size(), 0);
    for (Voice& voice : voices_) addTo(sum_, voice);
    for (size_t i = 0; i < out.size(); ++i) {
        listenerVolume_ = towards(listenerVolume_, wantedListenerVolume_, volumeStep);
        out[i] = static_cast<int16_t>(std::lround(limited(sum_[i] * listenerVolume_ * kOutput)));
    }
}

void Mixer::addTo(std::span<float> sum, Voice& voice) {
    const Clip& clip = *voice.clip;
    const auto length = static_cast<double>(clip.size());
    const float target = voice.wanted ? voice.wantedVolume : 0;
    for (float& sample : sum) {
        if (voice.place >= length) {
            if (!voice.loop || clip.empty()) voice.over = true;
            if (voice.over) return;
            voice.place = std::fmod(voice.place, length);
        }
        const auto at = static_cast<size_t>(voice.place);
        const size_t next = at + 1 < clip.size() ? at + 1 : voice.loop ? 0 : at;
        const auto between = static_cast<float>(voice.place - static_cast<double>(at));
        voice.volume = towards(voice.volume, target, volumeStep);
        sample += voice.volume *
                  std::lerp(static_cast<float>(clip[at]), static_cast<float>(clip[next]), between);
        voice.place += voice.pitch;
    }
}

// Turns everything down while it is too loud, and slowly up again afterwards. The sound comes a
// moment late, so that the volume is down when the peak arrives.
float Mixer::limited(float sample) {
    constexpr float loudest = 31000;
    const float recovery = 1 - 1 / (0.1f * soundRate);
    loudness_ = std::max(std::abs(sample), loudness_ * recovery);
    gain_ += 0.08f * ((loudness_ > loudest ? loudest / loudness_ : 1) - gain_);
    std::swap(sample, late_[next_]);
    next_ = (next_ + 1) % late_.size();
    return std::clamp(sample * gain_, -loudest, loudest);
}

#include "engine/sound/source.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <unordered_map>
#include <utility>

#include "engine/folders.h"
#include "engine/world.h"

static const PlainComponent<AudioSource> type{"AudioSource"};

void AudioSource::enable() {
    if (playAtWake) play();
}

void AudioSource::play() {
    if (!enabled() || clip.empty()) return;
    world().shared<Sounds>().begin(*this);
}

void AudioSource::stop() {
    if (playing()) world().shared<Sounds>().end(*this);
}

Sounds::Sounds(World& world) : world_(world) {
    world.addSystem([this] { advance(); });
}

int Sounds::play(SceneObject& object, std::string_view clip, float volume, bool loop) {
    if (!object.active() || clip.empty()) return 0;
    auto& source = world_.add<AudioSource>(object, false);
    source.clip = clip;
    source.volume = volume;
    source.loop = loop;
    source.once_ = true;
    source.setOn(true);
    return source.number_;
}

void Sounds::stop(int number) {
    if (AudioSource* source = find(number)) source->stop();
}

AudioSource* Sounds::find(int number) const {
    const auto found = std::ranges::find(sources_, number, &AudioSource::number_);
    return found == sources_.end() ? nullptr : *found;
}

void Sounds::begin(AudioSource& source) {
    if (!source.playing()) sources_.push_back(&source);
    source.number_ = ++lastNumber_;
    source.time_ = 0;
    source.fresh_ = true;
    if (lengthOf(source.clip) == 0 && unknown_.insert(source.clip).second)
        world_.log.runtime(Log::warning, "There is no sound \"" + source.clip + "\".");
    if (!world_.options().headless) return;
    constexpr size_t kMost = 10000;  // the older half is forgotten then
    if (played_.size() == kMost) played_.erase(played_.begin(), played_.begin() + kMost / 2);
    played_.push_back({source.clip, source.volume, world_.clock.realTime()});
}

void Sounds::end(AudioSource& source) {
    std::erase(sources_, &source);
    source.number_ = 0;
    if (source.once_) world_.remove(source);
}

void Sounds::advance() {
    for (size_t i = sources_.size(); i-- > 0;) {  // from the last: those that end leave the list
        AudioSource* source = sources_[i];
        // What began in this frame has not sounded yet.
        if (!std::exchange(source->fresh_, false))
            source->time_ += world_.clock.realDelta() * source->pitch;
        const float length = lengthOf(source->clip);
        if (source->time_ < length) continue;
        if (source->loop)
            source->time_ = length > 0 ? std::fmod(source->time_, length) : 0;
        else
            end(*source);
    }
}

std::vector<PlayingSound> Sounds::heard() const {
    std::vector<PlayingSound> sounds;
    for (const AudioSource* source : sources_)
        sounds.push_back({.id = static_cast<uint64_t>(source->number_),
                          .clip = source->clip,
                          .volume = source->volume,
                          .pitch = source->pitch,
                          .loop = source->loop,
                          .time = source->time_});
    return sounds;
}

float Sounds::lengthOf(const std::string& clip) {
    static const std::unordered_map<std::string, float> lengths = [] {
        std::unordered_map<std::string, float> read;
        std::ifstream file(soundsFolder() + "/lengths.txt");
        std::string name;
        for (float seconds = 0; file >> name >> seconds;) read[name] = seconds;
        return read;
    }();
    const auto found = lengths.find(clip);
    return found == lengths.end() ? 0 : found->second;
}

// How a flight sounds, for those who can't hear it too.   listen 2_1 [careless] [13 ...]
// Writes 2_1.wav, all of it as the player hears it, and a line for each ten seconds: decibels below
// full scale on a phone's small speaker, of everything, of its quietest and its loudest second, of
// the music alone and of the rest alone; for how much of the time the limiter turned peaks down;
// and the share of the energy from 2 to 5 kHz, where the ear tires first. Then when each theme
// began, how far each sound that leads stood above all others, and how often each sound began.
// "careless" flies into everything.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <iterator>
#include <map>
#include <utility>

#include "engine/assets.h"
#include "engine/sound/output.h"
#include "engine/sound/source.h"
#include "pilot/flight.h"
#include "sounds/sound.h"

namespace {
constexpr size_t kPart = 10 * soundRate;

using Playing = std::vector<PlayingSound>;

bool isMusic(const PlayingSound& sound) { return sound.clip.starts_with("music"); }

Playing only(const Playing& sounds, bool music) {
    Playing chosen;
    std::ranges::copy_if(sounds, std::back_inserter(chosen),
                         [&](const PlayingSound& sound) { return isMusic(sound) == music; });
    return chosen;
}

// Without the sounds that lead, but making room for them.
Playing behind(Playing sounds) {
    for (PlayingSound& sound : sounds)
        if (sound.leads) sound.volume *= 0.0001f;
    return sounds;
}

Playing leading(Playing sounds) {
    std::erase_if(sounds, [](const PlayingSound& sound) { return !sound.leads; });
    return sounds;
}

double decibels(double energy) { return 10 * std::log10(energy + 1e-9); }

struct Part {
    double energy = 0, harsh = 0;
    int limited = 0;  // hundredths of a second
};

std::vector<Part> measure(const std::string& file, size_t part = kPart) {
    const WavFile sound(file, 2);
    std::vector<Part> parts;
    SmallSpeaker speaker;
    Filter above, below;
    constexpr int moment = soundRate / 100, nearLimit = 30500;
    int peak = 0;
    const std::span<const int16_t> samples = sound.samples();  // left and right in turn
    for (size_t i = 0; i + 1 < samples.size(); i += 2) {
        if (i % (2 * part) == 0) parts.emplace_back();
        Part& now = parts.back();
        const int left = samples[i], right = samples[i + 1];
        const float heard = speaker.heard(static_cast<float>(left + right) / 65536);
        const float harsh = below.low(above.high(heard, 2000), 5000);
        now.energy += static_cast<double>(heard) * heard / static_cast<double>(part);
        now.harsh += static_cast<double>(harsh) * harsh / static_cast<double>(part);
        peak = std::max({peak, std::abs(left), std::abs(right)});
        if (i / 2 % moment == moment - 1) now.limited += std::exchange(peak, 0) > nearLimit;
    }
    return parts;
}

// Where each run is loudest, within its first second.
void tellLeaders(const std::vector<Sounds::Played>& played, const std::string& leadersFile,
                 const std::string& othersFile) {
    constexpr double moment = 0.1;
    constexpr auto samples = static_cast<size_t>(moment * soundRate);
    const std::vector<Part> leaders = measure(leadersFile, samples),
                            others = measure(othersFile, samples);
    const size_t length = std::min(leaders.size(), others.size());
    struct Sum {
        double leader = 0, rest = 0;
    };
    std::map<std::string, Sum> sums;
    for (const Sounds::Played& sound : played) {
        const size_t first = std::min(static_cast<size_t>(sound.time / moment), length);
        const size_t last = std::min(first + 10, length);
        if (!Sounds::notesOn(sound.clip).leads || first == last) continue;
        const auto loudest =
            std::max_element(leaders.begin() + static_cast<std::ptrdiff_t>(first),
                             leaders.begin() + static_cast<std::ptrdiff_t>(last),
                             [](const Part& a, const Part& b) { return a.energy < b.energy; });
        sums[sound.clip].leader += loudest->energy;
        sums[sound.clip].rest += others[static_cast<size_t>(loudest - leaders.begin())].energy;
    }
    std::printf("  above all others:");
    for (const auto& [clip, sum] : sums)
        std::printf("  %s %+.0f", clip.c_str(), decibels(sum.leader) - decibels(sum.rest));
    std::puts(" dB");
}

// What a flight writes: everything, and what it consists of.
struct Recordings {
    explicit Recordings(const std::string& scene)
        : all(scene + ".wav"),
          music(scene + "_music.wav"),
          rest(scene + "_rest.wav"),
          leaders(scene + "_leaders.wav"),
          others(scene + "_others.wav") {}
    std::string all, music, rest, leaders, others;
};

// Until 8 s after the results have come; true when the flight was won.
bool record(Flight& flight, const Recordings& files) {
    World& world = flight.world;
    SoundOutput all(world.log, files.all), music(world.log, files.music),
        rest(world.log, files.rest), leaders(world.log, files.leaders),
        others(world.log, files.others);
    double before = 0, shown = 0;
    bool won = false;
    flight.playUntil(
        [&] {
            const double now = world.clock.realTime();
            const auto seconds = static_cast<float>(now - before);
            before = now;
            const Playing sounds = world.shared<Sounds>().heard();
            all.play(sounds, world.listenerVolume, seconds);
            music.play(only(sounds, true), world.listenerVolume, seconds);
            rest.play(only(sounds, false), world.listenerVolume, seconds);
            leaders.play(leading(sounds), world.listenerVolume, seconds);
            others.play(behind(sounds), world.listenerVolume, seconds);
            if (shown == 0 && flight.resultsCamera()) {
                shown = now;
                won = flight.won();
            }
            return shown > 0 && now > shown + 8;
        },
        400);
    return won;
}

void tellLoudness(const Recordings& files) {
    const std::vector<Part> parts = measure(files.all), music = measure(files.music),
                            rest = measure(files.rest);
    const std::vector<Part> seconds = measure(files.all, soundRate);
    std::puts("  second    all  quietest  loudest  music   rest  limited  2-5 kHz");
    for (size_t i = 0; i < parts.size(); i++) {
        const auto first = seconds.begin() + static_cast<std::ptrdiff_t>(10 * i);
        const auto last =
            seconds.begin() + static_cast<std::ptrdiff_t>(std::min(10 * (i + 1), seconds.size()));
        const auto [quietest, loudest] = std::minmax_element(
            first, last, [](const Part& a, const Part& b) { return a.energy < b.energy; });
        std::printf("  %6zu  %5.1f     %5.1f    %5.1f  %5.1f  %5.1f  %5.1f %%  %5.0f %%\n", 10 * i,
                    decibels(parts[i].energy), decibels(quietest->energy),
                    decibels(loudest->energy), decibels(music[i].energy), decibels(rest[i].energy),
                    parts[i].limited / 10.0, 100 * parts[i].harsh / (parts[i].energy + 1e-9));
    }
}

void listen(const std::string& scene, Pilot::Skill skill) {
    const Recordings files(scene);
    Flight flight(scene, skill);
    const bool won = record(flight, files);
    std::printf("%s: %s\n", scene.c_str(), won ? "won" : "lost");
    tellLoudness(files);
    const std::vector<Sounds::Played>& played = flight.world.shared<Sounds>().played();
    std::map<std::string, int> began;
    for (const Sounds::Played& sound : played) {
        began[sound.clip]++;
        if (sound.clip.starts_with("music"))
            std::printf("  %6.0f  %s\n", sound.time, sound.clip.c_str());
    }
    tellLeaders(played, files.leaders, files.others);
    for (const auto& [clip, times] : began) std::printf("  %s %d", clip.c_str(), times);
    std::puts("");
    for (const std::string& file : {files.music, files.rest, files.leaders, files.others})
        std::remove(file.c_str());
}
}  // namespace

int main(int count, char** words) {
    Pilot::Skill skill = Pilot::careful;
    const World world;
    for (int i = 1; i < count; i++) {
        if (std::strcmp(words[i], "careless") == 0) {
            skill = Pilot::careless;
        } else if (!world.assets().findScene(words[i])) {
            std::puts(world.assets().missingScene(words[i]).c_str());
            return 1;
        } else {
            listen(words[i], skill);
        }
    }
}

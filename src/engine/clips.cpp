#include "engine/clips.h"

#include <algorithm>
#include <filesystem>
#include <set>

#include "engine/data.h"

Vec3 ClipTrack::at(float time) const {
    size_t next = 0;
    while (next < keys.size() && keys[next].time <= time) next++;
    if (next == 0) return keys.front().value;
    if (next == keys.size()) return keys.back().value;
    const Key &from = keys[next - 1], &to = keys[next];
    float t = (time - from.time) / (to.time - from.time);
    if (to.way == smooth) t = t * t * (3 - 2 * t);
    if (to.way == in) t = t * t;
    if (to.way == out) t = t * (2 - t);
    return lerp(from.value, to.value, t);
}

namespace {

// In the order of ClipTrack's Kind and Way.
constexpr std::string_view kinds[] = {"position", "offset", "rotation", "scale", "alpha"};
constexpr std::string_view ways[] = {"even", "smooth", "in", "out"};

template <class Meaning, size_t count>
Meaning readWord(std::string_view word, const std::string_view (&known)[count],
                 const std::string& where) {
    const auto place = std::find(known, known + count, word);
    if (place != known + count) return static_cast<Meaning>(place - known);
    throw DataError(where + ": unknown word " + inQuotes(word) +
                    knownInstead(word, {known, known + count}));
}

const Data& expect(const Data& data, Data::Kind kind, const std::string& where, const char* what) {
    if (data.kind != kind)
        throw DataError(where + ": " + what + " is expected here, not " + data.kindName());
    return data;
}

float readNumber(const Data& data, const std::string& where) {
    return static_cast<float>(expect(data, Data::number, where, "a number").value);
}

// A list entry that begins with its time.
const std::vector<Data>& readTimed(const Data& data, const std::string& where, const char* form) {
    if (data.kind != Data::list || data.items.size() < 2)
        throw DataError(where + ": expected " + form);
    return data.items;
}

Vec3 readValue(const Data& data, ClipTrack::Kind kind, const std::string& where) {
    if (data.kind == Data::number && kind >= ClipTrack::scale) {
        const float all = readNumber(data, where);
        return {all, all, all};
    }
    if (data.kind != Data::list || data.items.size() != 3 || kind == ClipTrack::alpha)
        throw DataError(where + (kind == ClipTrack::alpha ? ": a number is expected"
                                                          : ": three numbers are expected"));
    return {readNumber(data.items[0], where), readNumber(data.items[1], where),
            readNumber(data.items[2], where)};
}

ClipTrack readTrack(const std::string& target, const std::string& kind, const Data& keys,
                    const std::string& place) {
    ClipTrack track{target, readWord<ClipTrack::Kind>(kind, kinds, place), {}};
    const std::string where = place + ", " + kind;
    for (const Data& key : expect(keys, Data::list, where, "a list").items) {
        const auto& parts =
            readTimed(key, where, "[seconds, value] or [seconds, value, \"smooth\"]");
        const float time = readNumber(parts[0], where);
        if (time < 0 || (!track.keys.empty() && time < track.keys.back().time))
            throw DataError(where + ": the seconds must go up from 0");
        const auto way = parts.size() < 3 ? ClipTrack::even
                                          : readWord<ClipTrack::Way>(parts[2].string, ways, where);
        track.keys.push_back({time, readValue(parts[1], track.kind, where), way});
    }
    if (track.keys.empty()) throw DataError(where + ": no values");
    return track;
}

Clip readClip(const std::string& name, const Data& data, const std::string& where) {
    Clip clip;
    clip.name = name;
    for (const auto& [key, value] : expect(data, Data::record, where, "a record").fields) {
        const std::string place = where + ", " + inQuotes(key);
        if (value.kind == Data::record) {
            for (const auto& [kind, keys] : value.fields)
                clip.tracks.push_back(readTrack(key, kind, keys, place));
        } else if (key == "loop") {
            clip.loop = expect(value, Data::boolean, place, "true or false").flag;
        } else if (key == "marks") {
            for (const Data& mark : expect(value, Data::list, place, "a list").items) {
                const auto& parts = readTimed(mark, place, "[seconds, \"event\"]");
                clip.marks.push_back({readNumber(parts[0], place),
                                      expect(parts[1], Data::text, place, "a text").string});
            }
        } else {
            throw DataError(place + ": expected \"loop\", \"marks\" or an object with its moves");
        }
    }
    for (const auto& track : clip.tracks)
        clip.length = std::max(clip.length, track.keys.back().time);
    for (const auto& mark : clip.marks) clip.length = std::max(clip.length, mark.time);
    return clip;
}

}  // namespace

void Clips::read(const std::string& file) {
    for (const auto& [name, data] : readData(file).fields) {
        const std::string where = shownName(file) + ", " + inQuotes(name);
        try {
            if (clips_.contains(name))
                throw DataError(where + ": there is a clip of that name already");
            clips_.emplace(name, readClip(name, data, where));
        } catch (const DataError& error) {
            problems_.push_back(error.what());
        }
    }
}

std::shared_ptr<const Clips> Clips::load(const std::string& folder) {
    static std::map<std::string, std::shared_ptr<const Clips>> loaded;
    auto& clips = loaded[folder];
    if (clips) return clips;
    auto made = std::make_shared<Clips>();
    std::set<std::string> files;  // in the same order everywhere
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
        if (entry.path().extension() == ".json") files.insert(entry.path().string());
    for (const std::string& file : files) try {
            made->read(file);
        } catch (const DataError& error) {
            made->problems_.push_back(error.what());
        }
    return clips = made;
}

const Clip* Clips::find(std::string_view name) const {
    const auto place = clips_.find(name);
    return place == clips_.end() ? nullptr : &place->second;
}

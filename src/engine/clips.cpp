#include "engine/clips.h"

#include <algorithm>

#include "engine/asset_values.h"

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

// A list entry that begins with its time.
const std::vector<Data>& readTimed(const Data& data, const std::string& where, const char* form) {
    if (data.kind != Data::list || data.items.size() < 2)
        throw DataError(mustBe(where, form, data));
    return data.items;
}

const std::vector<Data>& readList(const Data& data, const std::string& where) {
    if (data.kind != Data::list) throw DataError(mustBe(where, "a list", data));
    return data.items;
}

Vec3 readValue(const Data& data, ClipTrack::Kind kind, const std::string& where) {
    if (kind != ClipTrack::alpha && (kind != ClipTrack::scale || data.kind != Data::number))
        return valueOf<Vec3>(where, data);
    const auto all = valueOf<float>(where, data);
    return {all, all, all};
}

ClipTrack readTrack(const std::string& target, const std::string& kind, const Data& keys,
                    const std::string& place) {
    ClipTrack track{target, readWord<ClipTrack::Kind>(kind, kinds, place), {}};
    const std::string where = place + ", " + kind;
    for (const Data& key : readList(keys, where)) {
        const auto& parts =
            readTimed(key, where, "[seconds, value] or [seconds, value, \"smooth\"]");
        const auto time = valueOf<float>(where, parts[0]);
        if (time < 0 || (!track.keys.empty() && time < track.keys.back().time))
            throw DataError(where + ": the seconds must go up from 0");
        const auto way = parts.size() < 3 ? ClipTrack::even
                                          : readWord<ClipTrack::Way>(parts[2].string, ways, where);
        track.keys.push_back({time, readValue(parts[1], track.kind, where), way});
    }
    if (track.keys.empty()) throw DataError(where + ": no values");
    return track;
}

}  // namespace

Clip readClip(const std::string& place, const Data& data) {
    if (data.kind != Data::record) throw DataError(mustBe(place, "a record", data));
    Clip clip;
    for (const auto& [key, value] : data.fields) {
        const std::string where = place + ", " + inQuotes(key);
        if (value.kind == Data::record) {
            for (const auto& [kind, keys] : value.fields)
                clip.tracks.push_back(readTrack(key, kind, keys, where));
        } else if (key == "loop") {
            clip.loop = valueOf<bool>(where, value);
        } else if (key == "marks") {
            for (const Data& mark : readList(value, where)) {
                const auto& parts = readTimed(mark, where, "[seconds, \"event\"]");
                clip.marks.push_back(
                    {valueOf<float>(where, parts[0]), valueOf<std::string>(where, parts[1])});
            }
        } else {
            throw DataError(where + ": expected \"loop\", \"marks\" or an object with its moves");
        }
    }
    for (const auto& track : clip.tracks)
        clip.length = std::max(clip.length, track.keys.back().time);
    for (const auto& mark : clip.marks) clip.length = std::max(clip.length, mark.time);
    return clip;
}

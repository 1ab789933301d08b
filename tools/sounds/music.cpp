// The two themes. The menu plays the hook of the stage, slowly.
#include "instruments.h"
#include "piece.h"
#include "recipes.h"

namespace {

constexpr const char* drive = "x...";

struct Harmony {
    const char* chord;
    const char* root;    // of the bass
    const char* broken;  // four notes that run through the bar
};
constexpr Harmony eMinor{"e3 b3 e4 g4", "e2", "e4 b4 g4 b4"}, c{"c3 g3 e4 g4", "c2", "e4 c5 g4 c5"},
    d{"d3 a3 d4 f#4", "d2", "d4 a4 f#4 a4"}, g{"g3 b3 d4 g4", "g2", "d4 b4 g4 b4"},
    b{"b2 f#3 d#4 a4", "b1", "d#4 b4 f#4 a4"};

constexpr Harmony stageHarmony[] = {eMinor, eMinor, c,      d, eMinor, g, c, b,
                                    c,      d,      eMinor, g, c,      d, b, b};

constexpr const char* hook =
    "e5 - - b4 - - e5 - - - f#5 - g5 - - - "
    "f#5 - - e5 - - d5 - - - b4 - - - . . "
    "c5 - - e5 - - g5 - - - f#5 - e5 - - - "
    "f#5 - - - - - d5 - - - a4 - d5 - f#5 - "
    "e5 - - b4 - - e5 - - - f#5 - g5 - - - "
    "b5 - - a5 - - g5 - - - d5 - - - . . "
    "e5 - - g5 - - e5 - - - c5 - e5 - g5 - "
    "f#5 - - d#5 - - f#5 - - - b5 - - - - - ";
constexpr const char* flight =
    "g5 - - - - - e5 - g5 - - - a5 - - - "
    "a5 - - - - - f#5 - a5 - - - b5 - - - "
    "b5 - - - - - - - g5 - - - e5 - - - "
    "d5 - - - - - - - . . b4 - d5 - g5 - "
    "g5 - - - - - e5 - g5 - - - a5 - - - "
    "a5 - - - - - f#5 - a5 - - - d6 - - - "
    "b5 - - - - - - - - - a5 - f#5 - - - "
    "b5 - a5 - f#5 - d#5 - b4 - d#5 - f#5 - a5 - ";

std::string repeated(const std::string& what, int times) {
    std::string result;
    while (times-- > 0) result += what + " ";
    return result;
}

Piece drums(float tempo, int bars) {
    Piece piece(tempo, bars);
    piece.beat(kick(), drive, 0, bars, 0.85f);
    piece.beat(snare(), "....x.......x..o", 0, bars, 0.45f);
    piece.beat(hat(0.05f), "o.xoo.xo", 0, bars, 0.35f);
    piece.beat(hat(0.22f), "..............x.", 0, bars / 2, 0.25f);
    piece.beat(hat(0.16f), "..x.", bars / 2, bars / 2, 0.3f);
    piece.beat(snare(), "........o.oox.xx", bars / 2 - 1, 1, 0.35f);
    piece.beat(snare(), "....o.o.ooxxxxxx", bars - 1, 1, 0.35f);
    piece.strike(crash(), 0, 0.35f);
    piece.strike(crash(), bars * 8, 0.35f);
    return piece;
}

Sound stageTheme() {
    constexpr float tempo = 128;
    constexpr int bars = 16;
    Piece low(tempo, bars), chords(tempo, bars), runs(tempo, bars), tune(tempo, bars);
    for (int bar = 0; bar < bars; ++bar) {
        const Harmony& now = stageHarmony[bar];
        const std::string root = now.root, octave = {root[0], static_cast<char>(root[1] + 1)};
        low.line(
            bass,
            repeated(root + " - " + root + " " + root + " " + octave + " - " + root + " " + root,
                     2),
            bar, 0.5f);
        chords.chord(pad, now.chord, bar, 1, 0.27f);
        runs.line(pluck, repeated(now.broken, 4), bar, 0.24f);
    }
    tune.line(lead, hook, 0, 0.46f);
    tune.line(lead, flight, 8, 0.46f);
    low.duck(drive, 0.55f);
    chords.duck(drive, 0.6f);
    runs.echo(3, 0.4f);
    tune.echo(6, 0.3f);

    Piece piece = drums(tempo, bars);
    for (const Piece* part : {&low, &chords, &runs, &tune}) piece.add(*part);
    return inRoomLooped(piece.sound, 0.05f);
}

Sound menuTheme() {
    constexpr float tempo = 64;
    constexpr int bars = 8;
    constexpr Harmony harmony[] = {eMinor, c, g, d, eMinor, c, g, b};
    Piece low(tempo, bars), chords(tempo, bars), runs(tempo, bars), tune(tempo, bars),
        pulse(tempo, bars);
    for (int bar = 0; bar < bars; ++bar) {
        const std::string root = harmony[bar].root;
        low.line(bass, root + " - - - - - . . " + root + " - - - . . " + root + " -", bar, 0.3f);
        chords.chord(pad, harmony[bar].chord, bar, 1, 0.2f);
        runs.line(pluck, repeated(harmony[bar].broken, 4), bar, 0.2f);
    }
    tune.line(bell,
              "e5 - - b4 - - e5 - - - f#5 - g5 - - - "
              "e5 - - - - - - - . . . . c5 - d5 - "
              "d5 - - b4 - - d5 - - - e5 - g5 - - - "
              "f#5 - - - - - - - . . . . . . . . "
              "e5 - - b4 - - e5 - - - f#5 - b5 - - - "
              "g5 - - - - - - - . . . . e5 - g5 - "
              "d5 - - b4 - - d5 - - - g5 - a5 - - - "
              "f#5 - - - d#5 - - - b4 - - - . . . . ",
              0, 0.6f);
    runs.echo(3, 0.5f);
    tune.echo(3, 0.4f);
    pulse.beat(kick(), "x.....o.x.......", 0, bars, 0.5f);
    pulse.beat(hat(0.06f), "..o...x...o...x.", 0, bars, 0.25f);
    for (const Piece* part : {&low, &chords, &runs, &tune}) pulse.add(*part);
    return inRoomLooped(pulse.sound, 0.16f, 1.8f);
}

}  // namespace

Recipes music() { return {{"music_stage", -17, stageTheme}, {"music_menu", -18, menuTheme}}; }

#include "recipes.h"
#include "themes.h"

static Recipe theme(const char* clip, float loudness, Song (*song)()) {
    return {.clip = clip, .loudness = loudness, .make = {}, .song = song};
}

Recipes music() {
    return {
        theme("music_bright", -15, brightTheme),    theme("music_cold", -15.8f, coldTheme),
        theme("music_dark", -15, darkTheme),        theme("music_boss", -16, brightBoss),
        theme("music_boss_cold", -16, coldBoss),    theme("music_boss_dark", -16, darkBoss),
        theme("music_boss_last", -15.5f, lastBoss), theme("music_menu", -18, menuTheme),
        theme("music_sea", -15, seaTheme),          theme("music_chase", -15.5f, chaseTheme),
        theme("music_night", -15, nightTheme),
    };
}

#include "recipes.h"
#include "themes.h"

static Recipe theme(const char* clip, float loudness, Song (*song)()) {
    return {.clip = clip, .loudness = loudness, .make = {}, .follows = true, .song = song};
}

Recipes music() {
    Recipe menu = theme("music_menu", -18, menuTheme);
    menu.follows = false;
    return {
        theme("music_bright", -16, brightTheme),    theme("music_cold", -16.8f, coldTheme),
        theme("music_dark", -16, darkTheme),        theme("music_boss", -13.5f, brightBoss),
        theme("music_boss_cold", -13.5f, coldBoss), theme("music_boss_dark", -13.5f, darkBoss),
        theme("music_boss_last", -13.5f, lastBoss), theme("music_last_core", -13.5f, lastCore),
        theme("music_sea", -16, seaTheme),          theme("music_chase", -16.5f, chaseTheme),
        theme("music_night", -16, nightTheme),      menu,
    };
}

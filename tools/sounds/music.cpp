#include "recipes.h"
#include "themes.h"

static Recipe theme(const char* clip, float loudness, Song (*song)()) {
    return {.clip = clip, .loudness = loudness, .make = {}, .song = song};
}

Recipes music() {
    return {
        theme("music_bright", -15, brightTheme), theme("music_cold", -15.8f, coldTheme),
        theme("music_dark", -15, darkTheme),     theme("music_boss", -16, bossTheme),
        theme("music_menu", -22, menuTheme),
    };
}

#include "recipes.h"
#include "themes.h"

static Recipe theme(const char* clip, float loudness, Song (*song)()) {
    return {.clip = clip, .loudness = loudness, .make = {}, .follows = 0.5f, .song = song};
}

// A step above the stage before it, and it hardly lets go.
static Recipe boss(const char* clip, Song (*song)()) {
    Recipe recipe = theme(clip, -13, song);
    recipe.follows = 0.1f;
    return recipe;
}

Recipes music() {
    Recipe menu = theme("music_menu", -18, menuTheme);
    menu.follows = 0;
    return {
        theme("music_bright", -16, brightTheme),  theme("music_cold", -16.8f, coldTheme),
        theme("music_dark", -16, darkTheme),      theme("music_sea", -16, seaTheme),
        theme("music_chase", -16.5f, chaseTheme), theme("music_night", -16, nightTheme),
        boss("music_boss", brightBoss),           boss("music_boss_cold", coldBoss),
        boss("music_boss_dark", darkBoss),        boss("music_boss_last", lastBoss),
        boss("music_last_core", lastCore),        menu,
    };
}

#pragma once
// The music: for each third of the stages two themes and one for its bosses, two for the last boss
// and one for the menu. All of them grow out of one hook: the note, the fourth below, the note
// again, and two steps up.
#include "sound.h"

Song brightTheme();
Song coldTheme();
Song darkTheme();
Song brightBoss();
Song coldBoss();
Song darkBoss();
Song lastBoss();
Song lastCore();
Song menuTheme();
Song seaTheme();
Song chaseTheme();
Song nightTheme();

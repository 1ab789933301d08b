#pragma once
// Every sound of the game, by the name of its clip.
#include <functional>
#include <string>

#include "sound.h"

struct Recipe {
    std::string clip;  // "name~2" is another take of "name"
    float loudness;    // decibels
    std::function<Sound()> make;
    float variety = 0;  // of what comes often: each run differs by so much, as a share of its pitch
    bool leads = false;    // what the player must not miss: the rest makes room for it
    bool climbs = false;   // in a row, each is a note higher than the last; begins with an a
    bool passes = false;   // an engine that is heard from where it is, and only while it is near
    bool settles = false;  // what goes on and on: loud at first, then it steps back
    bool melts = false;    // what strikes again while it sounds is part of it
    float follows = 0;     // a theme: by how much it is softer while nothing happens, as a share
    float hushes = 0;      // music is silent until it is over, and all else softer by this share
    std::function<Song()> song = {};  // in place of make
};
using Recipes = std::vector<Recipe>;

// With a room that answers from the left and the right.
Recipe wide(Recipe recipe);

Recipes weapons();
Recipes enemies();
Recipes blasts();
Recipes machines();
Recipes steel();
Recipes boosts();
Recipes signals();
Recipes menu();
Recipes music();
Recipes surroundings();

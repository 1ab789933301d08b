#pragma once
// Every sound of the game, by the name of its clip.
#include <functional>
#include <string>

#include "sound.h"

struct Recipe {
    std::string clip;
    float loudness;  // decibels
    std::function<Sound()> make;
};
using Recipes = std::vector<Recipe>;

Recipes weapons();
Recipes machines();
Recipes signals();
Recipes menu();
Recipes music();
Recipes surroundings();

#pragma once
// Runs a world until the player leaves: with window, picture, sound and touch, or without.
#include <functional>
#include <string>

class World;

struct ApplicationOptions {
    std::string scene;       // empty: the first one
    std::string dataFolder;  // for preferences and INI files
    std::string screenshot;  // file for the last picture
    float seconds = 0;       // of game time, after which the game ends; 0: when the player leaves
    bool headless = false;
    bool verbose = false;                 // the terminal shows the information log, too
    std::function<void(World&)> prepare;  // before the first scene is made
};

int runApplication(const ApplicationOptions& options);  // exit code

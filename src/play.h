#pragma once
// The whole game, for its own program and for any other that connects services to it.
#include <functional>

class World;

// Reads the command line and plays until the player leaves; gives the exit code. `connect` gets the
// world before its first frame. What it connects has to outlive this call.
int playGame(int count, char** words, const std::function<void(World&)>& connect = {});

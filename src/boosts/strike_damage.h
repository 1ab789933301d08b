#pragma once
// Damage of an air or artillery strike at the level the player has bought.
#include <string_view>
#include <vector>

class LogicGraph;

// A level past the end of the list is the highest.
int strikeDamage(const LogicGraph& strike, const std::vector<int>& byLevel, std::string_view name);

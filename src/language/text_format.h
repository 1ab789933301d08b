#pragma once
// Fits a text to its place. Texts are UTF-8; letters are counted as UTF-16 units.
#include <string>
#include <string_view>
#include <vector>

std::vector<std::string_view> wordsOf(std::string_view text);  // between single blanks
int lettersIn(std::string_view text);

std::string withNumber(std::string_view text, int number);  // in place of each placeholder

// A line ends after the word that takes its letters, blanks not counted, above the maximum.
std::string wrapped(std::string_view text, int lettersPerLine);

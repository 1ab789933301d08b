#pragma once
// What players type into the account window.
#include <string>
#include <string_view>

bool isAddress(std::string_view email);      // of an e-mail, all of it
bool isPlayerName(std::string_view name);    // 1 to 16 letters, not all blank
bool isPassword(std::string_view password);  // 1 to 30 letters

std::string inCapitals(std::string_view text);  // in every language of the game

// MD5 of the text in 32 small hexadecimal digits: the only form in which a password goes anywhere.
std::string GetMd5Hash(std::string_view input);

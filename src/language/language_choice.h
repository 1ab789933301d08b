#pragma once
// Which of the fifteen tables a device language gets.
#include <string_view>

#include "language/AbstractLang.h"

struct LanguageChoice {
    std::string_view name;  // the device language if the game knows it, else "English"
    const LangTable& texts;
};

// For what the device reports: an English name ("Russian") or a culture code ("ru-RU").
LanguageChoice chooseLanguage(std::string_view deviceLanguage);

// For a language that a tester asks for by its main name; English for any other.
const LangTable& languageNamed(std::string_view name);

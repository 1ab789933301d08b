#include "language/language_choice.h"

#include <algorithm>
#include <string>

#include "engine/texts.h"
#include "language/languages.h"

namespace {

// Known, but served in English.
constexpr std::string_view withoutTable[] = {"Polish", "pl-PL"};

bool holds(const auto& names, std::string_view name) {
    return std::ranges::find(names, name) != std::end(names);
}

std::string shortCodeOf(std::string_view language) {
    language = trimmed(language);
    std::string code(language.substr(0, language.find('-')));
    for (char& c : code)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return code;
}

}  // namespace

LanguageChoice chooseLanguage(std::string_view deviceLanguage) {
    std::string_view name = holds(withoutTable, deviceLanguage) ? deviceLanguage : "English";
    const LangTable* texts = &EnglishLang::_mylang_dic();
    for (const Language& language : languages())
        if (holds(language.devices, deviceLanguage)) {
            name = deviceLanguage;
            texts = &language.texts();
        }
    for (const Language& language : languages())
        if (holds(language.codes, shortCodeOf(deviceLanguage))) texts = &language.texts();
    return {name, *texts};
}

const LangTable& languageNamed(std::string_view name) {
    for (const Language& language : languages())
        if (!language.devices.empty() && language.devices.front() == name) return language.texts();
    return EnglishLang::_mylang_dic();
}

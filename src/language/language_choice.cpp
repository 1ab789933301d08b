#include "language/language_choice.h"

#include <algorithm>
#include <span>
#include <string>

#include "engine/texts.h"
#include "language/languages.h"

namespace {

using Names = std::span<const std::string_view>;
using Table = const LangTable& (*)();

// The main name of a language comes first.
constexpr std::string_view lang_ru[] = {"Russian", "ru-RU", "tt-RU", "tt",   "uk",
                                        "be",      "be-BY", "kk",    "kk-KZ"};
constexpr std::string_view lang_fra[] = {"French", "fr-BE", "fr-CA", "fr-CH",
                                         "fr-FR",  "fr-LU", "fr-MC"};
constexpr std::string_view lang_ger[] = {"German", "de-AT", "de-CH", "de-DE", "de-LI", "de-LU"};
constexpr std::string_view lang_esp[] = {
    "Spanish", "es-AR", "es-BO", "es-CL", "es-CO", "es-CR", "es-DO", "es-EC", "es-ES",
    "es-GT",   "es-HN", "es-MX", "es-NI", "es-PA", "es-PE", "es-PR", "es-PY", "es-SV",
    "es-UY",   "es-VE", "eu-ES", "ca",    "ca-ES", "gl",    "gl-ES"};
constexpr std::string_view lang_ita[] = {"Italian", "it-CH", "it-IT"};
constexpr std::string_view lang_jap[] = {"Japanese", "ja-JP"};
constexpr std::string_view lang_kor[] = {"Korean", "ko-KR"};
constexpr std::string_view lang_ned[] = {"Dutch", "nl-BE", "nl-NL"};
constexpr std::string_view lang_bra[] = {"Portuguese", "pt-BR"};
constexpr std::string_view lang_tur[] = {"tr", "tr-TR"};
constexpr std::string_view lang_chi[] = {
    "ChineseSimplified", "zh", "zh-CN", "zh-HK", "zh-MO", "zh-SG", "zh-TW"};
constexpr std::string_view lang_ara[] = {"Arabic", "ar-AE", "ar-BH", "ar-DZ", "ar-EG", "ar-IQ",
                                         "ar-JO",  "ar-KW", "ar-LB", "ar-LY", "ar-MA", "ar-OM",
                                         "ar-QA",  "ar-SA", "ar-SY", "ar-TN", "ar-YE"};

constexpr struct {
    Names names;
    Table table;
} languages[] = {
    {lang_ru, RussianLang::_mylang_dic},      {lang_fra, FrenchLang::_mylang_dic},
    {lang_ger, GermanLang::_mylang_dic},      {lang_esp, SpanishLang::_mylang_dic},
    {lang_ita, ItalianLang::_mylang_dic},     {lang_jap, JapaneseLang::_mylang_dic},
    {lang_kor, KoreanLang::_mylang_dic},      {lang_ned, NederlandLang::_mylang_dic},
    {lang_bra, BraziliznLang::_mylang_dic},   {lang_tur, TurkishLang::_mylang_dic},
    {lang_chi, ChinaSimplyLang::_mylang_dic}, {lang_ara, ArabicLang::_mylang_dic},
};

// These decide whatever follows them in a code, so "uk-UA" is served without being a known name.
constexpr struct {
    std::string_view code;
    Table table;
} shortCodes[] = {
    {"tt", RussianLang::_mylang_dic}, {"uk", RussianLang::_mylang_dic},
    {"be", RussianLang::_mylang_dic}, {"kk", RussianLang::_mylang_dic},
    {"ca", SpanishLang::_mylang_dic}, {"gl", SpanishLang::_mylang_dic},
    {"tr", TurkishLang::_mylang_dic}, {"zh", ChinaSimplyLang::_mylang_dic},
};

// Known, but served in English.
constexpr std::string_view withoutTable[] = {"Polish", "pl-PL"};

bool holds(Names names, std::string_view name) {
    return std::find(names.begin(), names.end(), name) != names.end();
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
    Table table = EnglishLang::_mylang_dic;
    for (const auto& language : languages)
        if (holds(language.names, deviceLanguage)) name = deviceLanguage, table = language.table;
    for (const auto& [code, itsTable] : shortCodes)
        if (code == shortCodeOf(deviceLanguage)) table = itsTable;
    return {name, table()};
}

const LangTable& languageNamed(std::string_view name) {
    for (const auto& language : languages)
        if (language.names.front() == name) return language.table();
    return EnglishLang::_mylang_dic();
}

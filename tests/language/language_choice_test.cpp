#include "language/language_choice.h"

#include "check.h"
#include "language/languages.h"

TEST_CASE("the device's language chooses the texts") {
    const struct {
        const char* device;
        const char* name;
        const LangTable& texts;
    } cases[] = {
        {"Russian", "Russian", RussianLang::_mylang_dic()},
        {"uk-UA", "English", RussianLang::_mylang_dic()},  // served, though no known name
        {"French", "French", FrenchLang::_mylang_dic()},
        {"de-AT", "de-AT", GermanLang::_mylang_dic()},
        {"Spanish", "Spanish", SpanishLang::_mylang_dic()},
        {"eu-ES", "eu-ES", SpanishLang::_mylang_dic()},
        {"Basque", "English", EnglishLang::_mylang_dic()},
        {"it-CH", "it-CH", ItalianLang::_mylang_dic()},
        {"Japanese", "Japanese", JapaneseLang::_mylang_dic()},
        {"ko-KR", "ko-KR", KoreanLang::_mylang_dic()},
        {"Dutch", "Dutch", NederlandLang::_mylang_dic()},
        {"pt-BR", "pt-BR", BraziliznLang::_mylang_dic()},
        {"Portuguese", "Portuguese", BraziliznLang::_mylang_dic()},
        {"Turkish", "English", EnglishLang::_mylang_dic()},
        {" TR-tr ", "English", TurkishLang::_mylang_dic()},
        {"zh-TW", "zh-TW", ChinaSimplyLang::_mylang_dic()},
        {"ChineseSimplified", "ChineseSimplified", ChinaSimplyLang::_mylang_dic()},
        {"ChineseTraditional", "English", EnglishLang::_mylang_dic()},
        {"Arabic", "Arabic", ArabicLang::_mylang_dic()},
        {"Polish", "Polish", EnglishLang::_mylang_dic()},
        {"", "English", EnglishLang::_mylang_dic()},
    };
    for (const auto& [device, name, texts] : cases) {
        CAPTURE(device);
        const LanguageChoice choice = chooseLanguage(device);
        CHECK(choice.name == name);
        CHECK(&choice.texts == &texts);
    }
}

#include "language/languages.h"

#include <string>
#include <vector>

#include "check.h"

namespace {

struct Translation {
    const char* name;
    const LangTable& texts;
    std::vector<std::string_view> english;  // beginnings of the keys whose texts stay English
};

const std::vector<std::string_view> accounts = {"AU_", "LP_"};
const std::vector<std::string_view> accountsAndStore = {"AU_", "LP_", "IAP_"};

const Translation translations[] = {
    {"Russian",
     RussianLang::_mylang_dic(),
     {"LP_IAP_4", "LP_IAP_5", "LP_IAP_6", "LP_IAP_7", "LP_H"}},
    {"French", FrenchLang::_mylang_dic(), accounts},
    {"German", GermanLang::_mylang_dic(), accounts},
    {"Spanish", SpanishLang::_mylang_dic(), accounts},
    {"Italian", ItalianLang::_mylang_dic(), accounts},
    {"Japanese", JapaneseLang::_mylang_dic(), accountsAndStore},
    {"Korean", KoreanLang::_mylang_dic(), accountsAndStore},
    {"Dutch", NederlandLang::_mylang_dic(), accounts},
    {"Brazilian", BraziliznLang::_mylang_dic(), accounts},
    {"Portuguese", PortugueseLang::_mylang_dic(), accounts},
    {"Polish", PolishLang::_mylang_dic(), {"AU_", "LP_", "rate_", "brif_"}},
    {"Turkish", TurkishLang::_mylang_dic(), accounts},
    {"Chinese", ChinaSimplyLang::_mylang_dic(), accountsAndStore},
    {"Arabic", ArabicLang::_mylang_dic(), {"AU_", "LP_", "rate_"}},
};

int placeholdersIn(std::string_view text) {
    int count = 0;
    for (size_t at = 0; (at = text.find("X%nX", at)) != text.npos; ++at) ++count;
    return count;
}

bool staysEnglish(const Translation& language, std::string_view key) {
    if (key == "IAP_N_29" || key == "IAP_D_29") return true;
    for (const std::string_view beginning : language.english)
        if (key.starts_with(beginning)) return true;
    return false;
}

}  // namespace

TEST_CASE("every language has every text but the server responses, in its own words") {
    const LangTable& english = EnglishLang::_mylang_dic();
    REQUIRE(english.size() == 101);
    for (const Translation& language : translations) {
        CAPTURE(language.name);
        CHECK(language.texts.size() == 94);
        for (const auto& [key, text] : language.texts) {
            CAPTURE(key);
            REQUIRE(english.contains(key));
            CHECK_FALSE(text.empty());
            CHECK((text == english.at(key)) == staysEnglish(language, key));
            CHECK(placeholdersIn(text) == placeholdersIn(english.at(key)));
        }
        CHECK_FALSE(language.texts.contains("SR_ERR_INV"));
    }
}

TEST_CASE("only the missions hold a number, and the question for a rating names the game") {
    for (const auto& [key, text] : EnglishLang::_mylang_dic()) {
        CAPTURE(key);
        const bool mission = key.ends_with("_in_level") || key.ends_with("_in_one_go");
        CHECK(placeholdersIn(text) == (mission ? 1 : 0));
    }
    for (const Translation& language : translations) {
        CAPTURE(language.name);
        const bool named =
            language.texts.at("rate_text_description").find("Skyrend") != std::string::npos;
        CHECK(named == (std::string_view(language.name) != "Russian"));
    }
}

#pragma once
// The texts of the fifteen languages. Each table is built at its first use and never changes.
#include <string_view>
#include <vector>

#include "language/AbstractLang.h"

struct EnglishLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct RussianLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct FrenchLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct GermanLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct SpanishLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct ItalianLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct JapaneseLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct KoreanLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct NederlandLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct BraziliznLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct PortugueseLang : AbstractLang {  // of Portugal
    static const LangTable& _mylang_dic();
};
struct PolishLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct TurkishLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct ChinaSimplyLang : AbstractLang {
    static const LangTable& _mylang_dic();
};
struct ArabicLang : AbstractLang {
    static const LangTable& _mylang_dic();
};

struct Language {
    std::string_view name;  // among the texts of a word in assets/words.json
    const LangTable& (*texts)();
    // What devices call it; testers ask for the first. Those without any aren't chosen yet.
    std::vector<std::string_view> devices{};
    // These decide whatever follows them, so "uk-UA" is served without being a known name.
    std::vector<std::string_view> codes{};
};
const std::vector<Language>& languages();

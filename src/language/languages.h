#pragma once
// The texts of the fifteen languages. Each table is built at its first use and never changes.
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
struct PortugueseLang : AbstractLang {  // of Portugal; no device language selects it yet
    static const LangTable& _mylang_dic();
};
struct PolishLang : AbstractLang {  // no device language selects it yet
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

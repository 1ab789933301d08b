#include "language/languages.h"

LangTable AbstractLang::translation(LangTable texts) {
    for (const auto& [key, text] : EnglishLang::_mylang_dic())
        if (!key.starts_with("SR_")) texts.emplace(key, text);
    return texts;
}

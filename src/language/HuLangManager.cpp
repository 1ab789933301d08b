/*
 * Serves game texts through the world's shared LangManager and keeps only a language code of its
 * own. initLang points that shared object at the English table, so its other users change language
 * too. The lookups then pass straight through, while splitting a text and changing its first
 * letter call the text helpers directly and need no table.
 */
#include "language/HuLangManager.h"

#include "engine/texts.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "language/LangManager.h"
#include "language/languages.h"
#include "language/text_format.h"

static const PlainComponent<HuLangManager> type{"HuLangManager"};

LangManager& HuLangManager::texts() const { return world().shared<LangManager>(); }

void HuLangManager::initLang() {
    my_lang = "en";
    LangManager::logLanguage(world(), my_lang);
    // Only the table pointer changes here: the shared object's own my_lang and cur_lang keep their
    // values. Whichever initialisation runs last decides the table in use.
    texts().lang_settings = &EnglishLang::_mylang_dic();
}

std::string HuLangManager::getTextByKey(std::string_view key) const {
    return texts().getTextByKey(key);
}

std::string HuLangManager::getTextByKeyWithVal(std::string_view key, int val) const {
    return texts().getTextByKeyWithVal(key, val);
}

std::string HuLangManager::getTextByKeyWithValAndMax(std::string_view key, int val,
                                                     int max_length) const {
    return texts().getTextByKeyWithValAndMax(key, val, max_length);
}

std::string HuLangManager::getTextByValWithValAndMax(std::string_view input_string, int val,
                                                     int max_length) const {
    return texts().getTextByValWithValAndMax(input_string, val, max_length);
}

std::string HuLangManager::getSplitText(std::string_view input_text, int length_max) const {
    Log& log = world().log;
    log.info(std::string(input_text) + " VS " + std::to_string(length_max));
    // The letter counts go to the log beside the limit written above; the wrapped result does not
    // depend on them.
    for (const std::string_view word : wordsOf(input_text))
        log.info(std::string(word) + "=" + std::to_string(lettersIn(word)));
    return wrapped(input_text, length_max);
}

std::string HuLangManager::getStringWithFirstLittle(std::string_view buf_st) const {
    return withSmallFirstLetter(buf_st);
}

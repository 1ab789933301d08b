/*
 * Keeps a pointer to the table of the language in use and answers lookups by key from it. initLang
 * sets the pointer from the device's language and initLangTestTest from a saved preference; at
 * first it points at an empty table. A mission text passes through stored, withNumber and fitted,
 * in that order, while briefings and the rating text keep their first letter as stored.
 */
#include "language/LangManager.h"

#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/texts.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "language/language_choice.h"
#include "language/text_format.h"

namespace {

// Scenes place the texts on the game's hub; the texts themselves belong to the whole world.
class LangManagerOnHub final : public Component {};
const PlainComponent<LangManagerOnHub> type{"LangManager"};

// Marks "no choice yet": current() compares addresses with it, so another table that happens to be
// empty does not count as unset. Lookups before the choice search this table instead of following
// a null pointer.
const LangTable noTexts;
constexpr std::string_view testerLanguage = "Lunga";  // preference

// A max_length of 0 or less skips the line breaking; the first letter is made small either way.
std::string fitted(std::string text, int max_length) {
    if (max_length > 0) text = wrapped(text, max_length);
    return withSmallFirstLetter(text);
}

}  // namespace

LangManager::LangManager(World& world) : lang_settings(&noTexts), world_(world) {}

void LangManager::initLang() {
    const std::string& device = world_.device().language;
    const LanguageChoice choice = chooseLanguage(device);
    my_lang = choice.name;
    cur_lang = trimmed(my_lang);
    logLanguage(world_, device);
    // Only the address is kept, so the table must outlive the local choice.
    lang_settings = &choice.texts;
}

const LangTable& LangManager::current() const {
    // Before the choice this asks afresh at each call and stores nothing, so lang_settings and
    // my_lang stay as they were.
    return lang_settings == &noTexts ? chooseLanguage(world_.device().language).texts
                                     : *lang_settings;
}

void LangManager::logLanguage(World& world, std::string_view language) {
    world.log.info("LANGlang " + std::string(103, 'x') + " = " + std::string(language));
}

// Only saves the name; the texts in use change when initLangTestTest runs.
void LangManager::setLangTestTest(std::string_view lang_name) {
    world_.preferences().set(testerLanguage, lang_name);
}

// Unlike initLang, this leaves cur_lang as it was and writes no log line.
void LangManager::initLangTestTest() {
    my_lang = world_.preferences().text(testerLanguage, "English");
    lang_settings = &languageNamed(my_lang);
}

std::string LangManager::getTextByKey(std::string_view key) const {
    return withSmallFirstLetter(stored(key));
}

std::string LangManager::getTextByKeyWithVal(std::string_view key, int val) const {
    // The 0 turns off line breaking in fitted.
    return getTextByKeyWithValAndMax(key, val, 0);
}

std::string LangManager::getTextByKeyWithValAndMax(std::string_view key, int val,
                                                   int max_length) const {
    return getTextByValWithValAndMax(stored(key), val, max_length);
}

std::string LangManager::getTextByValWithValAndMax(std::string_view input_string, int val,
                                                   int max_length) const {
    return fitted(withNumber(input_string, val), max_length);
}

// Keeps the order of the numbers: {100, 500} gives two texts, an empty list gives none, and a
// repeated number gives a repeated text.
LangManager::Texts LangManager::missions(std::string_view key, const Numbers& numbers,
                                         int max_length) const {
    Texts texts;
    for (const int number : numbers)
        texts.push_back(getTextByKeyWithValAndMax(key, number, max_length));
    return texts;
}

LangManager::Texts LangManager::getFastMetresInOneGo(const Numbers& input_mas,
                                                     int max_length) const {
    return missions(AbstractLang::MINI_ACH_METERS_IN_ONE_GO, input_mas, max_length);
}

LangManager::Texts LangManager::getFastEnemesInLevel(const Numbers& input_mas,
                                                     int max_length) const {
    return missions(AbstractLang::MINI_DESTROY_ENEMIES_IN_LEVEL, input_mas, max_length);
}

LangManager::Texts LangManager::getFastEnemisInOneGo(const Numbers& input_mas,
                                                     int max_length) const {
    return missions(AbstractLang::MINI_DESTROY_ENEMIES_IN_ONE_GO, input_mas, max_length);
}

LangManager::Texts LangManager::getFastCoinsInLevel(const Numbers& input_mas,
                                                    int max_length) const {
    return missions(AbstractLang::MINI_COLLECT_COINS_IN_LEVEL, input_mas, max_length);
}

LangManager::Texts LangManager::getFastCoinsInOneGo(const Numbers& input_mas,
                                                    int max_length) const {
    return missions(AbstractLang::MINI_COLLECT_COINS_IN_ONE_GO, input_mas, max_length);
}

LangManager::Texts LangManager::getMasBrif() const {
    using Keys = AbstractLang;
    world_.log.info("LANGlang 555= ");
    Texts briefings;
    // The order of the keys is the order of the stages: stage 1 lands at index 0 and BRIF_XXX_11
    // at index 10. A key the table lacks still adds an empty text, so later stages keep their
    // index.
    for (const std::string_view key :
         {Keys::BRIF_DESTROY_ENEMY_HELICOPTER, Keys::BRIF_DESTROY_WARSHIPS,
          Keys::BRIF_DESTROY_ARTILLERY, Keys::BRIF_PROTECT_CONVOY, Keys::BRIF_DESTROY_SUBMARINE,
          Keys::BRIF_DEMOLISH_PRISON, Keys::BRIF_DESTROY_TRAIN,
          Keys::BRIF_DESTROY_MILITARY_AIRCRAFT, Keys::BRIF_PREVENT_ENEMY_LOADING,
          Keys::BRIF_ELIMINATE_DR_EVIL, Keys::BRIF_XXX_11, Keys::BRIF_XXX_12, Keys::BRIF_XXX_13,
          Keys::BRIF_XXX_14, Keys::BRIF_XXX_15})
        briefings.push_back(stored(key));
    return briefings;
}

std::string LangManager::getRateBydMax(int max_length) const {
    return max_length > 0 ? wrapped(getRateText(), max_length) : getRateText();
}

std::string LangManager::getRateText() const { return stored(AbstractLang::RATE_DESCRIPTION); }

std::string LangManager::getStringWithFirstLittle(std::string_view buf_st) {
    return withSmallFirstLetter(buf_st);
}

std::string LangManager::getSplitText(std::string_view input_text, int length_max) {
    return wrapped(input_text, length_max);
}

// Returns a copy, so a text already handed out does not change when another table is chosen.
std::string LangManager::stored(std::string_view key) const {
    const auto found = lang_settings->find(key);
    return found == lang_settings->end() ? "" : std::string(found->second);
}

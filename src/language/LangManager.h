#pragma once
// Chooses the language of the game's texts at start-up and hands them out by key. A key that the
// language lacks gives the empty text, and so does every key before the choice.
#include <string>
#include <string_view>
#include <vector>

#include "language/AbstractLang.h"

class World;

class LangManager {
public:
    explicit LangManager(World& world);

    const LangTable* lang_settings;  // the texts in use
    std::string cur_lang = "en";
    std::string my_lang = "English";

    void initLang();
    const std::string& getLanguage() const { return my_lang; }
    const LangTable& current() const;  // before the choice: what will be chosen

    // For testers: remembers a language, and uses the remembered one.
    void setLangTestTest(std::string_view lang_name);
    void initLangTestTest();

    // With a small first letter. A maximum above 0 breaks the text into lines.
    std::string getTextByKey(std::string_view key) const;
    std::string getTextByKeyWithVal(std::string_view key, int val) const;
    std::string getTextByKeyWithValAndMax(std::string_view key, int val, int max_length) const;
    std::string getTextByValWithValAndMax(std::string_view input_string, int val,
                                          int max_length) const;

    // Mission texts, one for each number.
    using Numbers = std::vector<int>;
    using Texts = std::vector<std::string>;
    Texts getFastMetresInOneGo(const Numbers& input_mas, int max_length) const;
    Texts getFastEnemesInLevel(const Numbers& input_mas, int max_length) const;
    Texts getFastEnemisInOneGo(const Numbers& input_mas, int max_length) const;
    Texts getFastCoinsInLevel(const Numbers& input_mas, int max_length) const;
    Texts getFastCoinsInOneGo(const Numbers& input_mas, int max_length) const;

    // As stored.
    Texts getMasBrif() const;  // the briefings of stages 1 to 15
    std::string getRateBydMax(int max_length) const;
    std::string getRateText() const;
    std::string getLPText(std::string_view key) const { return stored(key); }
    std::string getSRText(std::string_view key) const { return stored(key); }

    static std::string getStringWithFirstLittle(std::string_view buf_st);
    static std::string getSplitText(std::string_view input_text, int length_max);
    static void logLanguage(World& world, std::string_view language);

private:
    std::string stored(std::string_view key) const;
    Texts missions(std::string_view key, const Numbers& numbers, int max_length) const;

    World& world_;
};

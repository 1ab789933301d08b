#pragma once
// Another way to choose the language, by two-letter code: always "en" so far.
#include <string>
#include <string_view>

#include "engine/component.h"

class LangManager;

class HuLangManager final : public Component {
public:
    std::string my_lang = "en";

    void initLang();

    std::string getTextByKey(std::string_view key) const;
    std::string getTextByKeyWithVal(std::string_view key, int val) const;
    std::string getTextByKeyWithValAndMax(std::string_view key, int val, int max_length) const;
    std::string getTextByValWithValAndMax(std::string_view input_string, int val,
                                          int max_length) const;
    std::string getSplitText(std::string_view input_text, int length_max) const;  // logs its words
    std::string getStringWithFirstLittle(std::string_view buf_st) const;

private:
    LangManager& texts() const;
};

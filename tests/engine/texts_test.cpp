#include "engine/texts.h"

#include "check.h"

TEST_CASE("the first letter becomes small or large in every script that knows both") {
    const char* cases[][2] = {{"Ace", "ace"}, {"École", "école"}, {"Żar", "żar"}, {"Šum", "šum"},
                              {"Ёж", "ёж"},   {"Яма", "яма"},     {"Уж", "уж"},   {"Über", "über"},
                              {"ß", "ß"},     {"飞行", "飞行"},   {"7 A", "7 A"}, {"", ""}};
    for (const auto& [large, small] : cases) {
        CHECK(withSmallFirstLetter(large) == small);
        CHECK(withLargeFirstLetter(small) == large);
    }
    CHECK(withSmallFirstLetter("İyi") == "iyi");
}

TEST_CASE("a whole text becomes large, as its language does it") {
    CHECK(inLargeLetters("eliminate dr. Evil", "English") == "ELIMINATE DR. EVIL");
    CHECK(inLargeLetters("détruire l'été, 30 ёж 飞行", "French") == "DÉTRUIRE L'ÉTÉ, 30 ЁЖ 飞行");
    CHECK(inLargeLetters("hapishaneyi yık", "tr-TR") == "HAPİSHANEYİ YIK");
}

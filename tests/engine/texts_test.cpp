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

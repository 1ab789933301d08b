#include "language/text_format.h"

#include "check.h"

TEST_CASE("a line ends after the word that passes the maximum") {
    const struct {
        const char* text;
        int lettersPerLine;
        const char* lines;
    } cases[] = {
        {"Achieve 500 meters in this level", 10, "Achieve 500 meters\nin this level"},
        {"one two  three", 0, "one\ntwo\n three"},
        {"пять пять пять", 8, "пять пять пять"},  // letters, not bytes
        {"\u3000 在本关中飞行五百米\n", 3, "在本关中飞行五百米"},
        {"😀😀 a b", 3, "😀😀\na b"},  // two units each
        {"", 5, ""},
    };
    for (const auto& [text, lettersPerLine, lines] : cases)
        CHECK(wrapped(text, lettersPerLine) == lines);
}

TEST_CASE("the number takes the place of every placeholder") {
    CHECK(withNumber("X%nX of X%nX, X%n", -3) == "-3 of -3, X%n");
}

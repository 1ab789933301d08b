#pragma once
// The words of one line of text that says what something looks like, taken from left to right.
// What is wrong with the line is thrown as a DataError.
#include <string>
#include <string_view>

#include "engine/math.h"

class LineWords {
public:
    explicit LineWords(std::string_view line) : line_(line), rest_(line) {}

    bool over();
    std::string_view next();
    std::string_view until(std::string_view word);  // a name of several words, and that word too
    float number();
    Vec3 vector();
    Colour colour(std::string_view word) const;  // #rrggbb or #rrggbbaa
    [[noreturn]] void fail(const std::string& what) const;

private:
    std::string_view line_, rest_;
};

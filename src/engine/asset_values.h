#pragma once
// Values of data files become values of variables. One of another kind throws a DataError that
// begins with the name it was given: "\"burst\" must be a whole number, not \"many\"".
#include "engine/assets.h"
#include "engine/data.h"
#include "engine/variables.h"

// References to objects are not for here.
ReadyValue readyValue(ValueKind kind, const std::string& name, const Data& data);

template <class T>
T valueOf(const std::string& name, const Data& data) {
    return std::get<T>(readyValue(valueKind<T>(), name, data));
}

std::string unknownValue(const std::string& name, const Variables& variables);  // and the known

void store(const ReadyValue& value, void* variable);

// "#rrggbb" or "#rrggbbaa"; false for anything else.
bool readColour(std::string_view text, Colour& colour);

const char* expectedFor(ValueKind kind);  // "a whole number"
std::string mustBe(const std::string& name, const char* expected, const Data& found);

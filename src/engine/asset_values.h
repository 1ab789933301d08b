#pragma once
// Values of data files become values of variables.
#include <optional>

#include "engine/assets.h"

struct Data;
enum class ValueKind : uint8_t;

// Nothing when the data is of another kind; references to objects are not for here.
std::optional<ReadyValue> readyValue(ValueKind kind, const Data& data);

const char* expectedFor(ValueKind kind);  // "a whole number"

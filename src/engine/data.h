#pragma once
// A value from a data file, with keys in their written order.
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

struct DataField;

struct Data {
    enum Kind { none, boolean, number, text, list, record };
    Kind kind = none;
    bool flag = false;
    double value = 0;
    bool whole = false;  // a number written without a point
    std::string string;
    std::vector<Data> items;
    std::vector<DataField> fields;

    const Data* field(std::string_view key) const;
    const char* kindName() const;
};

struct DataField {
    std::string key;
    Data value;
};

// What is wrong, where in the file, and what would be right.
struct DataError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Runs a part of the reading; a DataError ends it and joins the problems.
template <class Call>
void noting(std::vector<std::string>& problems, Call&& call) {
    try {
        call();
    } catch (const DataError& error) {
        problems.push_back(error.what());
    }
}

// Reads JSON; a doubled key or a syntax error throws a DataError that begins with the file's name.
Data readData(const std::string& file);

// A file's name in messages: from "assets/" on.
std::string shownName(const std::string& file);

std::string inQuotes(std::string_view text);

// Ends the message about an unknown word: the known ones, or of many the most similar.
std::string knownInstead(std::string_view unknown, std::vector<std::string_view> known);

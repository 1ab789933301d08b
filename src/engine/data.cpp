#include "engine/data.h"

#include <algorithm>
#include <cctype>
#include <nlohmann/json.hpp>
#include <numeric>
#include <system_error>

#include "engine/files.h"

namespace {

// Builds the value while the parser reads; the parser sets the names of the methods.
class DataBuilder {
public:
    DataBuilder(std::string file, std::string_view text) : file_(std::move(file)), text_(text) {}
    Data result;

    bool null() {
        add(Data::none);
        return true;
    }
    bool boolean(bool flag) {
        add(Data::boolean).flag = flag;
        return true;
    }
    bool number_integer(int64_t value) { return addNumber(double(value), true); }
    bool number_unsigned(uint64_t value) { return addNumber(double(value), true); }
    bool number_float(double value, const std::string&) { return addNumber(value, false); }
    bool string(std::string& text) {
        add(Data::text).string = std::move(text);
        return true;
    }
    bool binary(std::vector<uint8_t>&) { return false; }  // not in JSON
    bool start_object(size_t) { return open(Data::record); }
    bool end_object() { return close(); }
    bool start_array(size_t) { return open(Data::list); }
    bool end_array() { return close(); }

    bool key(std::string& key) {
        if (open_.back()->field(key)) refuseDoubled(key);
        open_.back()->fields.push_back({std::move(key), {}});
        return true;
    }

    bool parse_error(size_t position, const std::string&, const std::exception& error) {
        const auto read = text_.substr(0, position > 0 ? position - 1 : 0);
        const auto line = 1 + std::count(read.begin(), read.end(), '\n');
        const auto column = read.size() - (read.rfind('\n') + 1) + 1;
        std::string reason = error.what();  // "[kind] parse error at line 1, column 2: reason"
        reason.erase(0, reason.find("] ") + 2);
        if (reason.starts_with("parse error")) reason.erase(0, reason.find(": ") + 2);
        throw DataError(file_ + ", line " + std::to_string(line) + ", column " +
                        std::to_string(column) + ": " + reason);
    }

private:
    Data& add(Data::Kind kind) {
        Data* value = &result;
        if (!open_.empty()) {
            Data& into = *open_.back();
            value =
                into.kind == Data::list ? &into.items.emplace_back() : &into.fields.back().value;
        }
        value->kind = kind;
        return *value;
    }

    bool open(Data::Kind kind) {
        open_.push_back(&add(kind));
        return true;
    }
    bool close() {
        open_.pop_back();
        return true;
    }

    bool addNumber(double value, bool whole) {
        Data& data = add(Data::number);
        data.value = value;
        data.whole = whole;
        return true;
    }

    [[noreturn]] void refuseDoubled(const std::string& key) const {
        std::string where = file_;
        for (const Data* outer : open_)
            if (outer != open_.back() && outer->kind == Data::record)
                where += ", " + inQuotes(outer->fields.back().key);
        throw DataError(where + ": " + inQuotes(key) + " stands there twice");
    }

    std::string file_;
    std::string_view text_;
    std::vector<Data*> open_;  // lists and records around the value that comes next
};

// How many letters have to be changed, added or taken away; upper and lower case are alike.
int difference(std::string_view a, std::string_view b) {
    std::vector<int> row(b.size() + 1);
    std::iota(row.begin(), row.end(), 0);
    for (size_t i = 0; i < a.size(); ++i) {
        int diagonal = row[0]++;
        for (size_t j = 0; j < b.size(); ++j) {
            const int changed =
                diagonal + (std::tolower(uint8_t(a[i])) != std::tolower(uint8_t(b[j])));
            diagonal = row[j + 1];
            row[j + 1] = std::min({changed, row[j] + 1, diagonal + 1});
        }
    }
    return row.back();
}

// Forgetting a folder or an ending, "TANK" for "UNITS/TANK", is a small mistake.
int unlikeness(std::string_view unknown, std::string_view known) {
    const auto same = [](char a, char b) {
        return std::tolower(uint8_t(a)) == std::tolower(uint8_t(b));
    };
    const bool within = std::search(known.begin(), known.end(), unknown.begin(), unknown.end(),
                                    same) != known.end();
    return difference(unknown, known) / (within ? 4 : 1);
}

}  // namespace

const Data* Data::field(std::string_view key) const {
    for (const auto& [name, value] : fields)
        if (name == key) return &value;
    return nullptr;
}

const char* Data::kindName() const {
    static constexpr const char* names[] = {"null",   "true or false", "a number",
                                            "a text", "a list",        "a record"};
    return names[kind];
}

Data readData(const std::string& file) {
    std::optional<std::string> text;
    try {
        text = readFile(file);
    } catch (const std::system_error& error) {
        throw DataError(shownName(file) + ": " + error.code().message());
    }
    if (!text) throw DataError(shownName(file) + ": there is no such file");
    DataBuilder builder(shownName(file), *text);
    nlohmann::json::sax_parse(*text, &builder);
    return std::move(builder.result);
}

std::string shownName(const std::string& file) {
    const size_t place = file.rfind("/assets/");
    return place == std::string::npos ? file : file.substr(place + 1);
}

std::string inQuotes(std::string_view text) { return '"' + std::string(text) + '"'; }

std::string knownInstead(std::string_view unknown, std::vector<std::string_view> known) {
    constexpr size_t kAll = 12, kSimilar = 3;
    if (known.empty()) return "; none is known";
    std::string text = "; known: ";
    if (known.size() > kAll) {
        text = "; similar: ";
        std::vector<std::pair<int, std::string_view>> rated;
        for (const auto word : known) rated.emplace_back(unlikeness(unknown, word), word);
        std::partial_sort(rated.begin(), rated.begin() + kSimilar, rated.end());
        known.clear();
        for (size_t i = 0; i < kSimilar; ++i) known.push_back(rated[i].second);
    }
    for (const auto word : known) text.append(word).append(", ");
    text.resize(text.size() - 2);
    return text;
}

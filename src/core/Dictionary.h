#pragma once
// Values by text key, in the order in which the keys came.
#include <functional>
#include <initializer_list>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

template <class Value>
class Dictionary {
public:
    using Pair = std::pair<std::string, Value>;

    Dictionary() = default;
    Dictionary(std::initializer_list<Pair> pairs) {
        for (const auto& [key, value] : pairs) set(key, value);
    }

    bool empty() const { return pairs_.empty(); }
    size_t size() const { return pairs_.size(); }
    auto begin() const { return pairs_.begin(); }
    auto end() const { return pairs_.end(); }

    bool has(std::string_view key) const { return find(key); }
    const Value* find(std::string_view key) const {
        const auto place = places_.find(key);
        return place == places_.end() ? nullptr : &pairs_[place->second].second;
    }
    Value get(std::string_view key, Value otherwise = {}) const {
        const Value* value = find(key);
        return value ? *value : otherwise;
    }

    // A key that is there keeps its place.
    void set(std::string_view key, Value value) {
        const auto [place, isNew] = places_.emplace(key, pairs_.size());
        if (isNew)
            pairs_.emplace_back(key, std::move(value));
        else
            pairs_[place->second].second = std::move(value);
    }

    bool operator==(const Dictionary&) const = default;

private:
    std::vector<Pair> pairs_;
    std::map<std::string, size_t, std::less<>> places_;
};

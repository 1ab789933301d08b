#pragma once
// Values by text key, in the order in which the keys came. For small sets: keys are searched.
#include <initializer_list>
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
        for (const Pair& pair : pairs_)
            if (pair.first == key) return &pair.second;
        return nullptr;
    }
    Value get(std::string_view key, Value otherwise = {}) const {
        const Value* value = find(key);
        return value ? *value : otherwise;
    }

    // A key that is there keeps its place.
    void set(std::string_view key, Value value) {
        for (Pair& pair : pairs_)
            if (pair.first == key) return void(pair.second = std::move(value));
        pairs_.emplace_back(key, std::move(value));
    }

    bool operator==(const Dictionary&) const = default;

private:
    std::vector<Pair> pairs_;
};

#pragma once
// A check that fails shows the texts, lists, places and objects that it compared.
#include <doctest/doctest.h>

#include "graph/library.h"

// CHECK(log.errors() == nothing) tells what is there instead.
struct Nothing {
    template <class List>
    friend bool operator==(const List& list, Nothing) {
        return list.empty();
    }
};
inline constexpr Nothing nothing;

template <>
struct doctest::StringMaker<const char*> {
    static String convert(const char* text) { return text ? text : "no text"; }
};
template <>
struct doctest::StringMaker<Nothing> {
    static String convert(Nothing) { return "nothing"; }
};
template <class T>
struct doctest::StringMaker<std::vector<T>> {
    static String convert(const std::vector<T>& list) {
        String text;
        for (const T& each : list) text += (text.size() ? ", " : "") + toString(each);
        return "{" + text + "}";
    }
};
template <>
struct doctest::StringMaker<Vec3> {
    static String convert(Vec3 v) {
        return "(" + toString(v.x) + ", " + toString(v.y) + ", " + toString(v.z) + ")";
    }
};
template <>
struct doctest::StringMaker<ObjectRef> {
    static String convert(const ObjectRef& object) {
        return object ? nameOf(object).c_str() : "no object";
    }
};

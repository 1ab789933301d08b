#pragma once
// What scene and template files can set on a component or graph. A class lists it in one line:
//     EXPOSE(DIST, CYCLE)
// Data knows the variables by the names they have there. Where one is called otherwise, or a base
// lists some, the class writes its expose() itself.
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/math.h"
#include "engine/object.h"

enum class ValueKind : uint8_t {
    boolean,
    integer,
    number,
    text,
    vector2,
    vector3,
    colour,
    rectangle,
    object,
    integers,
    numbers,
    texts,
    vectors,
    objects,
    flags,
    colours,
    count  // of kinds
};

template <class T>
constexpr ValueKind valueKind() {
    if constexpr (std::is_same_v<T, bool>)
        return ValueKind::boolean;
    else if constexpr (std::is_same_v<T, int>)
        return ValueKind::integer;
    else if constexpr (std::is_same_v<T, float>)
        return ValueKind::number;
    else if constexpr (std::is_same_v<T, std::string>)
        return ValueKind::text;
    else if constexpr (std::is_same_v<T, Vec2>)
        return ValueKind::vector2;
    else if constexpr (std::is_same_v<T, Vec3>)
        return ValueKind::vector3;
    else if constexpr (std::is_same_v<T, Colour>)
        return ValueKind::colour;
    else if constexpr (std::is_same_v<T, Rect>)
        return ValueKind::rectangle;
    else if constexpr (std::is_base_of_v<ObjectRef, T>)
        return ValueKind::object;
    else if constexpr (std::is_same_v<T, std::vector<int>>)
        return ValueKind::integers;
    else if constexpr (std::is_same_v<T, std::vector<float>>)
        return ValueKind::numbers;
    else if constexpr (std::is_same_v<T, std::vector<std::string>>)
        return ValueKind::texts;
    else if constexpr (std::is_same_v<T, std::vector<Vec3>>)
        return ValueKind::vectors;
    else if constexpr (std::is_same_v<T, std::vector<bool>>)
        return ValueKind::flags;
    else if constexpr (std::is_same_v<T, std::vector<Colour>>)
        return ValueKind::colours;
    else {
        static_assert(std::is_same_v<T, ObjectList>, "no scene data of this type");
        return ValueKind::objects;
    }
}

struct Variable {
    std::string_view name;
    ValueKind kind;
    virtual void* in(void* owner) const = 0;  // where the variable lies in that object
    virtual ~Variable() = default;

protected:
    Variable(std::string_view name, ValueKind kind) : name(name), kind(kind) {}
};

struct Variables {
    std::vector<std::unique_ptr<Variable>> all;  // as listed by the class
    const Variable* find(std::string_view name) const;
};

// The name of a variable as the class spells it, without the class.
template <auto variable>
constexpr std::string_view nameOfVariable() {
    constexpr std::string_view function =
        __PRETTY_FUNCTION__;  // "... [with auto variable = &A::B]"
    constexpr size_t from = function.rfind("::", function.find_first_of(";]")) + 2;
    constexpr size_t end = function.find_first_of(";])", from);
    static_assert(from > 2 && end != function.npos, "this compiler words it in another way");
    return function.substr(from, end - from);
}

template <class Owner>
class Exposed {
public:
    explicit Exposed(Variables& variables) : variables_(variables) {}

    template <auto... variables>
    void all() {
        ((*this)(nameOfVariable<variables>(), variables), ...);
    }

    // Under another name than it has in C++.
    template <class T, class Base>
    void operator()(std::string_view name, T Base::*variable) {
        struct Member final : Variable {
            Member(std::string_view name, T Base::*variable)
                : Variable(name, valueKind<T>()), variable(variable) {}
            void* in(void* owner) const override {
                auto& value = static_cast<Owner*>(owner)->*variable;
                if constexpr (std::is_base_of_v<ObjectRef, T>)
                    return static_cast<ObjectRef*>(&value);
                else
                    return &value;
            }
            T Base::*variable;
        };
        variables_.all.push_back(std::make_unique<Member>(name, variable));
    }

private:
    Variables& variables_;
};

#define EXPOSE(...)                                             \
    template <class Self>                                       \
    static void expose(Exposed<Self>& values) {                 \
        values.template all<MEMBERS_3(MEMBERS(__VA_ARGS__))>(); \
    }
// &Self::A, &Self::B ... A macro can't call itself: each name leaves the rest for another round.
#define MEMBERS(name, ...) &Self::name __VA_OPT__(, MEMBERS_NEXT MEMBERS_CALL(__VA_ARGS__))
#define MEMBERS_NEXT() MEMBERS
#define MEMBERS_CALL ()
#define MEMBERS_3(...) MEMBERS_2(MEMBERS_2(MEMBERS_2(MEMBERS_2(__VA_ARGS__))))
#define MEMBERS_2(...) MEMBERS_1(MEMBERS_1(MEMBERS_1(MEMBERS_1(__VA_ARGS__))))
#define MEMBERS_1(...) MEMBERS_0(MEMBERS_0(MEMBERS_0(MEMBERS_0(__VA_ARGS__))))
#define MEMBERS_0(...) __VA_ARGS__

template <class Owner>
const Variables* variablesOf() {
    static const Variables variables = [] {
        Variables made;
        if constexpr (requires(Exposed<Owner> & e) { Owner::expose(e); }) {
            Exposed<Owner> exposed(made);
            Owner::expose(exposed);
        }
        return made;
    }();
    return &variables;
}

// Registers a plain component:   static const PlainComponent<Label> type{"label"};
template <class C>
struct PlainComponent {
    explicit PlainComponent(const char* text);
};

#include "engine/component.h"

template <class C>
PlainComponent<C>::PlainComponent(const char* text) {
    ComponentType::add({text, &kTypeMark<C>,
                        [] { return std::unique_ptr<Component>(std::make_unique<C>()); },
                        [] { return variablesOf<C>(); }});
}

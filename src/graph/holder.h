#pragma once
// The component that carries one graph on a scene object, and the way to another graph's variables.
//     static const GraphType<EMI_BULLET> type{"EMI_BULLET"};   registers "EMI_BULLET_Component"
#include <string>

#include "engine/variables.h"
#include "graph/graph.h"

class HolderBase : public Component {
public:
    virtual LogicGraph* graph() = 0;  // null after a version mismatch

protected:
    void wake() override;
    void enable() override;
    void start() override;
    void update() override;
    void disable() override;
    void destroyed() override;
    virtual void drop() = 0;
    void introduce(LogicGraph& graph, bool knowsOwnerAtWake, bool countsSteps);

private:
    friend class LogicGraph;
};

template <class Graph>
class GraphHolder final : public HolderBase {
public:
    GraphHolder() : ExposedVariables(std::make_unique<Graph>()) {
        constexpr bool atWake = requires { Graph::ownerKnownAtWake; };
        constexpr bool counts = requires { Graph::countsSteps; };
        introduce(*ExposedVariables, atWake, counts);
    }
    LogicGraph* graph() override { return ExposedVariables.get(); }
    void* valuesOwner() override { return ExposedVariables.get(); }
    std::unique_ptr<Graph> ExposedVariables;

protected:
    void drop() override { ExposedVariables.reset(); }
};

template <class Graph>
struct GraphType {
    explicit GraphType(const char* name) : text(std::string(name) + "_Component") {
        ComponentType::add({text.c_str(), &kTypeMark<GraphHolder<Graph>>,
                            [] { return std::unique_ptr<Component>(new GraphHolder<Graph>); },
                            [] { return variablesOf<Graph>(); }});
    }
    std::string text;
};

// The graph of that class on an object, whether its holder is on or off; null when there is none.
template <class Graph>
Graph* graphOn(ObjectRef object) {
    if (!object) return nullptr;
    auto* holder = object->component<GraphHolder<Graph>>();
    return holder ? holder->ExposedVariables.get() : nullptr;
}

// A variable of another graph, or of a plain component (volume, alpha ...). Where the object or its
// owner is missing, it reads as the type's default and takes no write.
template <class Owner>
Owner* ownerOn(ObjectRef object) {
    if constexpr (std::is_base_of_v<Component, Owner>) {
        return object ? object->component<Owner>() : nullptr;
    } else {
        static_assert(std::is_final_v<Owner>,
                      "an inherited variable belongs to no holder: write graphOn<Graph>(object)");
        return graphOn<Owner>(object);
    }
}
template <class Owner, class T>
auto read(ObjectRef object, T Owner::*variable) {
    using Value = std::conditional_t<std::is_base_of_v<ObjectRef, T>, ObjectRef, T>;
    const Owner* owner = ownerOn<Owner>(object);
    return owner ? Value(owner->*variable) : Value{};
}
template <class Owner, class T, class Value>
void write(ObjectRef object, T Owner::*variable, const Value& value) {
    if (Owner* owner = ownerOn<Owner>(object)) {
        if constexpr (std::is_base_of_v<ObjectRef, T>)
            static_cast<ObjectRef&>(owner->*variable) = value;
        else
            owner->*variable = value;
    }
}

#pragma once
// What a window switches off behind it, it switches on again at its close, and only that. Windows
// can lie over each other: a graph comes back when the last one has closed.
#include <string>
#include <vector>

#include "graph/graph.h"

class Freeze {
public:
    explicit Freeze(const LogicGraph& window) : window_(window) {}

    void begin();  // menu, flight and results, whichever are there: all that takes touches
    void begin(const ObjectList& objects, const std::vector<std::string>& components);
    void end();

private:
    const LogicGraph& window_;
    std::vector<std::pair<ObjectRef, Component*>> held_;
};

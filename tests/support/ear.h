#pragma once
// Writes down the signals that its object hears: stage.add<Ear>("distance").heard
#include <utility>

#include "graph/holder.h"

class Ear final : public LogicGraph {
public:
    Ear() {
        onAnySignal([this](const std::string& signal) { heard.push_back(signal); });
    }
    std::vector<std::string> heard;
    std::vector<std::string> take() { return std::exchange(heard, {}); }
};

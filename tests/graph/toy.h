#pragma once
// A graph that does nothing of its own; tests hang steps on it and write down what happens.
#include <string>

#include "stage.h"

struct Toy final : LogicGraph {};

struct ToyStage : TestStage {
    ToyStage() : TestStage({.assets = assetsFolder() + "/../tests/graph/assets"}) {}

    Toy& toy = add<Toy>("toy");
    std::string story;

    Action tell(const char* word) {
        return [this, word] { story += std::string(word) + " "; };
    }
    std::string take() { return std::exchange(story, {}); }

    // 0: nothing happened.
    int framesUntilNews(int most = 1000) {
        const size_t before = story.size();
        for (int frames = 1; frames <= most; frames++) {
            step();
            if (story.size() != before) return frames;
        }
        return 0;
    }
};

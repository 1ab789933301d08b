#pragma once
// Leads into a stage: shows the loading panel and tells it which scene to bring.
#include <optional>
#include <string>
#include <string_view>

#include "graph/steps.h"

class WayIntoStage {
public:
    static constexpr const char* kLastStage = "LAST STAGE";  // preference: the scene played last

    explicit WayIntoStage(LogicGraph& graph);
    void take(std::string scene);

    // "5_2" is the second part of stage 5. Stage 4 has only its third, and after the third the
    // first comes again. Nothing for a part that doesn't exist.
    static std::optional<std::string> partToPlay(std::string_view lastPlayed);

private:
    std::string scene_;
    Spawner panel_;
};

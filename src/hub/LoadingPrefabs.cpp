// Asks for templates before they are needed, one in each frame, and logs each.
#include "graph/library.h"

namespace {
class LoadingPrefabs final : public LogicGraph {
public:
    LoadingPrefabs() {
        onStart([this] { paths_.begin(PrefabsTo_load); }, On::master);
    }

    std::vector<std::string> PrefabsTo_load;  // "Folder/Name"

    EXPOSE(PrefabsTo_load)

private:
    void load(const std::string& path) {
        preload(*this, path);
        world().log.info("Loaded " + path);
    }

    ForEach<std::string> paths_{*this, [this](const std::string& path) { load(path); }};
};

const GraphType<LoadingPrefabs> type{"LoadingPrefabs"};
}  // namespace

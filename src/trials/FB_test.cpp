// Posts a score of its own once the social network has answered.
#include "graph/library.h"
#include "services/social.h"

namespace {
class FB_test final : public LogicGraph {
public:
    FB_test() {
        onPerFrame([this] {
            if (!done_ && read(login_, &FbLogin::isInit)) post();
        });
    }

private:
    void post() {
        done_ = true;
        switchComponent(scores_, "FbScore", true);
        write(scores_, &FbScore::score, 989898989);
        if (auto* scores = ownerOn<FbScore>(scores_)) scores->setScoreToFB();
    }

    bool done_ = false;
    NamedObject scores_{*this, "fbScores"}, login_{*this, "Main Camera"};
};

const GraphType<FB_test> type{"FB_test"};
}  // namespace

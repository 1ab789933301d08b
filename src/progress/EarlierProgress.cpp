// What a version with six missions a stage has saved, taken over at the first start of this one, or
// as it comes back from an account: the rank opens at least what it opened then, and every stage
// offers the missions that are new.
#include <algorithm>

#include "engine/preferences.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "progress/Missions.h"
#include "progress/RankRow.h"
#include "progress/StageTable.h"

namespace {
class EarlierProgress final : public Component {
public:
    std::vector<int> RANKS;  // of today, by the earlier one

    EXPOSE(RANKS)

private:
    void wake() override {
        constexpr const char* kMissions = "MISSIONS_A_STAGE";
        Preferences& kept = world().preferences();
        if (kept.integer(kMissions) == StageTable::kMissions) return;
        kept.set(kMissions, StageTable::kMissions);
        const int rank = kept.integer(RankRow::RANK), last = static_cast<int>(RANKS.size()) - 1;
        if (rank > 0) kept.set(RankRow::RANK, std::max(rank, RANKS.at(std::min(rank, last))));
        // They are chosen anew, by what is done.
        for (int stage = 1; stage <= world().shared<StageTable>().last(); stage++)
            kept.remove(Missions::activeKey(std::to_string(stage)));
    }
};
const PlainComponent<EarlierProgress> type{"EarlierProgress"};
}  // namespace

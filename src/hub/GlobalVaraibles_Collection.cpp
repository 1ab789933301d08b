#include "hub/GlobalVaraibles_Collection.h"

static const GraphType<GlobalVaraibles_Collection> type{"GlobalVaraibles_Collection"};

void GlobalVaraibles_Collection::expose(Exposed<GlobalVaraibles_Collection>& values) {
    using Tables = GlobalVaraibles_Collection;
    values.all<&Tables::brifStages, &Tables::brifStages_ok, &Tables::helicPrices,
               &Tables::helicPrices_ok, &Tables::missionsAA, &Tables::missionsAA_goals,
               &Tables::missionsAA_skipPrice, &Tables::missionsAX, &Tables::missionsAX_goals,
               &Tables::missionsAX_skipPrice, &Tables::missionsBB, &Tables::missionsBB_goals,
               &Tables::missionsBB_skipPrice, &Tables::missionsBX, &Tables::missionsBX_goals,
               &Tables::missionsBX_skipPrice, &Tables::missionsCC, &Tables::missionsCC_goals,
               &Tables::missionsCC_skipPrice, &Tables::missionsCX, &Tables::missionsCX_goals,
               &Tables::missionsCX_skipPrice>();
}

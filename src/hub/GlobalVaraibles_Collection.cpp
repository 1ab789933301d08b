#include "hub/GlobalVaraibles_Collection.h"

static const GraphType<GlobalVaraibles_Collection> type{"GlobalVaraibles_Collection"};

void GlobalVaraibles_Collection::expose(Exposed<GlobalVaraibles_Collection>& values) {
    using Tables = GlobalVaraibles_Collection;
    values("brifStages", &Tables::brifStages);
    values("brifStages_ok", &Tables::brifStages_ok);
    values("helicPrices", &Tables::helicPrices);
    values("helicPrices_ok", &Tables::helicPrices_ok);
    values("missionsAA", &Tables::missionsAA);
    values("missionsAA_goals", &Tables::missionsAA_goals);
    values("missionsAA_skipPrice", &Tables::missionsAA_skipPrice);
    values("missionsAX", &Tables::missionsAX);
    values("missionsAX_goals", &Tables::missionsAX_goals);
    values("missionsAX_skipPrice", &Tables::missionsAX_skipPrice);
    values("missionsBB", &Tables::missionsBB);
    values("missionsBB_goals", &Tables::missionsBB_goals);
    values("missionsBB_skipPrice", &Tables::missionsBB_skipPrice);
    values("missionsBX", &Tables::missionsBX);
    values("missionsBX_goals", &Tables::missionsBX_goals);
    values("missionsBX_skipPrice", &Tables::missionsBX_skipPrice);
    values("missionsCC", &Tables::missionsCC);
    values("missionsCC_goals", &Tables::missionsCC_goals);
    values("missionsCC_skipPrice", &Tables::missionsCC_skipPrice);
    values("missionsCX", &Tables::missionsCX);
    values("missionsCX_goals", &Tables::missionsCX_goals);
    values("missionsCX_skipPrice", &Tables::missionsCX_skipPrice);
}

#include "progress/MISSIONS_SETTINGS.h"

static const GraphType<MISSIONS_SETTINGS> type{"MISSIONS_SETTINGS"};

using Missions = MISSIONS_SETTINGS;
const std::array<Missions::Kind, 6> Missions::KINDS = {{
    {"AA", &Missions::missionsAA, &Missions::missionsAA_TEXT, &Missions::missionsAA_OK},
    {"AX", &Missions::missionsAX, &Missions::missionsAX_TEXT, &Missions::missionsAX_OK},
    {"BB", &Missions::missionsBB, &Missions::missionsBB_TEXT, &Missions::missionsBB_OK},
    {"BX", &Missions::missionsBX, &Missions::missionsBX_TEXT, &Missions::missionsBX_OK},
    {"CC", &Missions::missionsCC, &Missions::missionsCC_TEXT, &Missions::missionsCC_OK},
    {"CX", &Missions::missionsCX, &Missions::missionsCX_TEXT, &Missions::missionsCX_OK},
}};

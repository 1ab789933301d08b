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

void MISSIONS_SETTINGS::expose(Exposed<MISSIONS_SETTINGS>& values) {
    values.all<&MISSIONS_SETTINGS::missionsAA, &MISSIONS_SETTINGS::missionsAX,
               &MISSIONS_SETTINGS::missionsBB, &MISSIONS_SETTINGS::missionsBX,
               &MISSIONS_SETTINGS::missionsCC, &MISSIONS_SETTINGS::missionsCX,
               &MISSIONS_SETTINGS::missionsAA_TEXT, &MISSIONS_SETTINGS::missionsAX_TEXT,
               &MISSIONS_SETTINGS::missionsBB_TEXT, &MISSIONS_SETTINGS::missionsBX_TEXT,
               &MISSIONS_SETTINGS::missionsCC_TEXT, &MISSIONS_SETTINGS::missionsCX_TEXT,
               &MISSIONS_SETTINGS::missionsAA_OK, &MISSIONS_SETTINGS::missionsAX_OK,
               &MISSIONS_SETTINGS::missionsBB_OK, &MISSIONS_SETTINGS::missionsBX_OK,
               &MISSIONS_SETTINGS::missionsCC_OK, &MISSIONS_SETTINGS::missionsCX_OK>();
}

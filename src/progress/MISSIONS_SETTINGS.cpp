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
    values("missionsAA", &MISSIONS_SETTINGS::missionsAA);
    values("missionsAX", &MISSIONS_SETTINGS::missionsAX);
    values("missionsBB", &MISSIONS_SETTINGS::missionsBB);
    values("missionsBX", &MISSIONS_SETTINGS::missionsBX);
    values("missionsCC", &MISSIONS_SETTINGS::missionsCC);
    values("missionsCX", &MISSIONS_SETTINGS::missionsCX);
    values("missionsAA_TEXT", &MISSIONS_SETTINGS::missionsAA_TEXT);
    values("missionsAX_TEXT", &MISSIONS_SETTINGS::missionsAX_TEXT);
    values("missionsBB_TEXT", &MISSIONS_SETTINGS::missionsBB_TEXT);
    values("missionsBX_TEXT", &MISSIONS_SETTINGS::missionsBX_TEXT);
    values("missionsCC_TEXT", &MISSIONS_SETTINGS::missionsCC_TEXT);
    values("missionsCX_TEXT", &MISSIONS_SETTINGS::missionsCX_TEXT);
    values("missionsAA_OK", &MISSIONS_SETTINGS::missionsAA_OK);
    values("missionsAX_OK", &MISSIONS_SETTINGS::missionsAX_OK);
    values("missionsBB_OK", &MISSIONS_SETTINGS::missionsBB_OK);
    values("missionsBX_OK", &MISSIONS_SETTINGS::missionsBX_OK);
    values("missionsCC_OK", &MISSIONS_SETTINGS::missionsCC_OK);
    values("missionsCX_OK", &MISSIONS_SETTINGS::missionsCX_OK);
}

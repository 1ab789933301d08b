#pragma once
// The goals of the small missions of a stage, with their texts. Six kinds: metres (A), enemies (B)
// and coins (C), each over all flights (AA, BB, CC) or in one go (AX, BX, CX).
#include <array>

#include "graph/holder.h"

class MISSIONS_SETTINGS final : public LogicGraph {
public:
    using Goals = std::vector<Vec3>;  // x: what to reach, z: coins to skip it
    using Texts = std::vector<std::string>;

    Goals missionsAA, missionsAX, missionsBB, missionsBX, missionsCC, missionsCX;
    Texts missionsAA_TEXT, missionsAX_TEXT, missionsBB_TEXT, missionsBX_TEXT, missionsCC_TEXT,
        missionsCX_TEXT;
    bool missionsAA_OK = false, missionsAX_OK = false, missionsBB_OK = false, missionsBX_OK = false,
         missionsCC_OK = false, missionsCX_OK = false;  // texts are there

    struct Kind {
        std::string_view name;
        Goals MISSIONS_SETTINGS::*goals;
        Texts MISSIONS_SETTINGS::*texts;
        bool MISSIONS_SETTINGS::*ready;
    };
    static const std::array<Kind, 6> KINDS;

    EXPOSE(missionsAA, missionsAX, missionsBB, missionsBX, missionsCC, missionsCX, missionsAA_TEXT,
           missionsAX_TEXT, missionsBB_TEXT, missionsBX_TEXT, missionsCC_TEXT, missionsCX_TEXT,
           missionsAA_OK, missionsAX_OK, missionsBB_OK, missionsBX_OK, missionsCC_OK, missionsCX_OK)
};

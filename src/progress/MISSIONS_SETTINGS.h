#pragma once
// The goals of the small missions of a stage, with their texts. Nine kinds: metres (A), enemies (B)
// and coins (C), each over all flights (AA, BB, CC) or in one go (AX, BX, CX; more: AY, BY, CY).
#include <array>

#include "graph/holder.h"

class MISSIONS_SETTINGS final : public LogicGraph {
public:
    using Goals = std::vector<Vec3>;  // x: what to reach, z: coins to skip it
    using Texts = std::vector<std::string>;

    Goals missionsAA, missionsAX, missionsAY, missionsBB, missionsBX, missionsBY, missionsCC,
        missionsCX, missionsCY;
    Texts missionsAA_TEXT, missionsAX_TEXT, missionsAY_TEXT, missionsBB_TEXT, missionsBX_TEXT,
        missionsBY_TEXT, missionsCC_TEXT, missionsCX_TEXT, missionsCY_TEXT;
    bool missionsAA_OK = false, missionsAX_OK = false, missionsAY_OK = false, missionsBB_OK = false,
         missionsBX_OK = false, missionsBY_OK = false, missionsCC_OK = false, missionsCX_OK = false,
         missionsCY_OK = false;  // texts are there

    struct Kind {
        std::string_view name;
        Goals MISSIONS_SETTINGS::*goals;
        Texts MISSIONS_SETTINGS::*texts;
        bool MISSIONS_SETTINGS::*ready;
    };
    static const std::array<Kind, 9> KINDS;

    EXPOSE(missionsAA, missionsAX, missionsAY, missionsBB, missionsBX, missionsBY, missionsCC,
           missionsCX, missionsCY, missionsAA_TEXT, missionsAX_TEXT, missionsAY_TEXT,
           missionsBB_TEXT, missionsBX_TEXT, missionsBY_TEXT, missionsCC_TEXT, missionsCX_TEXT,
           missionsCY_TEXT, missionsAA_OK, missionsAX_OK, missionsAY_OK, missionsBB_OK,
           missionsBX_OK, missionsBY_OK, missionsCC_OK, missionsCX_OK, missionsCY_OK)
};

#pragma once
// The sounds of weapons and hits that a stage offers, each a list of clips to choose from.
#include "graph/holder.h"

class SOUND_COLLECTION final : public LogicGraph {
public:
    std::string DANGER;  // with a hit that leaves little health
    std::string DEATH;
    float DEATH_Volume = 1;
    std::vector<std::string> G_45mm;
    float G_45mm_Volume = 1;
    std::vector<std::string> GUN;
    float GUN_Volume = 1;
    std::vector<std::string> HelicImpacts;
    float HelicImpactsVolume = 1;
    std::vector<std::string> MG;
    float MG_Volume = 1;
    std::vector<std::string> MissBig;
    float MissBig_Volume = 1;
    std::vector<std::string> MissSmall;
    float MissSmall_Volume = 1;
    std::vector<std::string> MissVeryBig;
    float MissVeryBig_Volume = 1;

    EXPOSE(DANGER, DEATH, DEATH_Volume, G_45mm, G_45mm_Volume, GUN, GUN_Volume, HelicImpacts,
           HelicImpactsVolume, MG, MG_Volume, MissBig, MissBig_Volume, MissSmall, MissSmall_Volume,
           MissVeryBig, MissVeryBig_Volume)
};

#pragma once
// The sounds of weapons and hits that a stage offers, each a list of clips to choose from.
#include "graph/holder.h"

class SOUND_COLLECTION final : public LogicGraph {
public:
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

    static void expose(Exposed<SOUND_COLLECTION>& values) {
        values.all<&SOUND_COLLECTION::DEATH, &SOUND_COLLECTION::DEATH_Volume,
                   &SOUND_COLLECTION::G_45mm, &SOUND_COLLECTION::G_45mm_Volume,
                   &SOUND_COLLECTION::GUN, &SOUND_COLLECTION::GUN_Volume,
                   &SOUND_COLLECTION::HelicImpacts, &SOUND_COLLECTION::HelicImpactsVolume,
                   &SOUND_COLLECTION::MG, &SOUND_COLLECTION::MG_Volume, &SOUND_COLLECTION::MissBig,
                   &SOUND_COLLECTION::MissBig_Volume, &SOUND_COLLECTION::MissSmall,
                   &SOUND_COLLECTION::MissSmall_Volume, &SOUND_COLLECTION::MissVeryBig,
                   &SOUND_COLLECTION::MissVeryBig_Volume>();
    }
};

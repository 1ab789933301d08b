#pragma once
// A coin that a destroyed unit leaves: it shines, rings and counts when the helicopter touches it.
#include "graph/holder.h"
#include "graph/steps.h"

class Bonuses final : public LogicGraph {
public:
    Bonuses();

    bool COUNT_COINS = true;  // counts for the stage's total when it appears
    int Points = 1;           // what it is worth
    std::string SOUND;        // when collected
    float SOUND_VOLUME = 1;
    bool fake = false;  // collected without being counted
    int Health = 0;     // used by nothing, like the next one
    int CRYSTALS = 0;

    EXPOSE(COUNT_COINS, Points, SOUND, SOUND_VOLUME, fake, Health, CRYSTALS)

private:
    void appear();
    void touched(ObjectRef by);

    NamedObject profile_{*this, "_PlayerDATA"}, glow_{*this, "glowFX"};
    SoundPlay sound_{*this};
};

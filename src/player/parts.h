#pragma once
// The parts of the player's helicopter, in the order in which they move on within a frame.
#include "player/Assembly.h"
#include "player/Crash.h"
#include "player/Damage.h"
#include "player/Defeat.h"
#include "player/HelicopterFlight.h"
#include "player/PauseMenu.h"
#include "player/TakeOff.h"
#include "player/Weapons.h"

struct PlayerParts {
    explicit PlayerParts(PlayerControls& player) : player(player) {}

    PlayerControls& player;
    FlightView view{player};
    Steering steering{player, view};
    HelicopterFlight flight{player, view};
    TakeOff takeOff{player, steering};
    PauseMenu pause{player, [this] { crash.giveUp(); }};
    Weapons weapons{player, view, [this] { assembly.goOn("EquipMISS"); },
                    [this] { assembly.goOn("GET_LOCATORS"); }};
    Assembly assembly{player, weapons, flight};
    Damage damage{player, assembly, [this] { crash.beShotDown(); }};
    Defeat defeat{player};
    Crash crash{player, assembly, weapons, damage, defeat};
};

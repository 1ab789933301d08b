#pragma once
// Before the flight the helicopter is put together, with all that the player has chosen in the
// hangar. The signal that ends each step begins the next.
#include "player/HelicopterFlight.h"
#include "player/Weapons.h"

class Assembly {
public:
    Assembly(PlayerControls& player, Weapons& weapons, HelicopterFlight& flight)
        : player_(player), weapons_(weapons), flight_(flight) {}

    void goOn(const char* signal);  // to the next step
    void equipHelicopter();
    void equipGuns();
    void equipMissiles();
    void findMuzzles();
    void hangFlare();
    void prepareFlight();
    void loadSounds();

    const ObjectRef& model() const { return model_; }
    ObjectList meshes() const;  // of the helicopter and its weapons

private:
    void stayGrounded();

    PlayerControls& player_;
    Weapons& weapons_;
    HelicopterFlight& flight_;
    NamedObject geometry_{player_, "HelicGeom"};  // all that can be seen of the helicopter
    NamedObject cameraContainer_{player_, "CameraContainer"}, flare_{player_, "Blik"};
    std::string name_;  // of the equipped helicopter
    ObjectRef model_;
};

#pragma once
// The player's helicopter in an empty stage: the real frame, camera and weapons.
#include "engine/camera.h"
#include "player/PlayerControls.h"
#include "stage.h"
#include "support/ear.h"

class PlayerStage : public TestStage {
public:
    PlayerStage();

    // What the results, the interface and the hub hear.
    Ear &hub, &interface, &results, &ruler;
    ObjectRef frame, helicopter, healthBar;
    PlayerControls* controls = nullptr;

    void enter();  // whatever is to be there from the first frame must be there by now
    void beginPlay() {
        enter();
        for (float seconds = 0; seconds < 12 && !controls->StartCheksDone; seconds += kFrame)
            step();
        REQUIRE(controls->StartCheksDone);
    }

    void scroll(float seconds) {  // one frame, in which the player's frame moves on
        frame->setPosition(frame->position() + Vec3{0, 0, 65 * seconds});
        step(seconds);
    }

    // A button of the interface, in pixels from the middle of the screen.
    ObjectRef button(std::string_view name, Vec2 place = {});
    static constexpr Vec2 middle{540, 960};

    Vec3 place() const { return helicopter->localPosition(); }  // in the frame that scrolls
    Vec3 onScreen() {                                           // pixels
        const Vec3 pixel =
            world.find("GameCamera")->component<Camera>()->toPixels(helicopter->position());
        return {pixel.x, pixel.y, 0};
    }
    ObjectRef target(Vec3 ahead);  // something to fire at
    void hit(int damage, std::string_view tag = "");
};

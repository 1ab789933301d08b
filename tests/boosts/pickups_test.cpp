#include "boosts/Bonuses.h"
#include "core/_PlayerDATA.h"
#include "engine/visuals/particles.h"
#include "player/PlayerControls.h"
#include "stage.h"

namespace {
// A helicopter high above a wreck, under the camera, with the steering surface between.
struct CoinStage : TestStage {
    CoinStage() {
        object("GameCamera", {0, 450, -270});
        box("STEERING PLANE", 8, {}, {6000, 0.2f, 6000});
        world.add<ParticleSystem>(*object("glowFX"));
        helicopter = box("Helic", 12, {0, 0, -1000}, {36, 30, 60});
        controls.MoveLerpDelta = 0;  // it stays where it is put
    }
    ObjectRef coin(const char* key = "Points") { return spawn(key, {0, -150, 100}); }

    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    PlayerControls& controls = addToMaster<PlayerControls>();
    ObjectRef helicopter;
};
}  // namespace

TEST_CASE("A coin jumps up to the helicopter's height and counts when it is touched") {
    const struct {
        const char* key;
        int total, collected;
    } cases[] = {{"Points", 1, 1}, {"FAKE Points", 0, 0}, {"FAKE Points 5", 0, 0}};
    for (const auto& c : cases) {
        CAPTURE(c.key);
        CoinStage stage;
        const ObjectRef coin = stage.coin(c.key);
        stage.run(0.625);
        CHECK(stage.profile.STARS_TOTAL == c.total);
        CHECK(std::abs(positionOf(coin).y) < 1);
        CHECK_FALSE(coin->component("BonusesUp_Component"));

        stage.helicopter->setPosition(positionOf(coin));
        stage.run(0.0625);
        CHECK(stage.profile.STARS_COLLECTED == c.collected);
        CHECK(stage.world.find("glowFX")->component<ParticleSystem>()->askedFor() == 1);
        CHECK(coin->layer() == layer::hidden);
        stage.run(1.0625);
        CHECK_FALSE(coin);
    }
}

TEST_CASE("A coin left behind is removed uncounted") {
    CoinStage stage;
    const ObjectRef coin = stage.coin();
    stage.run(0.625);
    const ObjectRef border = stage.box("border", 25, positionOf(coin));
    border->setTag("deactivate");
    stage.run(1.125);
    CHECK_FALSE(coin);
    CHECK(stage.profile.STARS_COLLECTED == 0);
}

TEST_CASE("With the magnet coins fly to the helicopter wherever it is") {
    for (const bool magnet : {true, false}) {
        CAPTURE(magnet);
        CoinStage stage;
        stage.controls.IS_MAGNIT_ACTIVE = magnet;
        for (int i = 0; i < 20; i++) stage.coin();
        stage.run(3);
        CHECK(stage.profile.STARS_COLLECTED == (magnet ? 20 : 0));
    }
}

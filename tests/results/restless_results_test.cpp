// A player who taps at the wrong moment while the results open, stay and close: one way out is
// taken, and the coins of the flight are there once.
#include "core/CoinFile.h"
#include "engine/camera.h"
#include "engine/device.h"
#include "hub/GlobalVaraibles_Collection.h"
#include "progress/StageTable.h"
#include "results/results_stage.h"

namespace {
struct RestlessResults : ResultsStage {
    explicit RestlessResults(float framesPerSecond, int coins)
        : ResultsStage(coins), frame(1 / framesPerSecond) {}

    void wait(float seconds) {
        for (float time = 0; time < seconds; time += frame) step(frame);
    }
    void tap(const char* button) {
        const ObjectRef found = part(button), eye = part("CAMERA");
        if (!isActive(found) || !eye) return;
        const Vec3 pixel = eye->component<Camera>()->toPixels(positionOf(found));
        TestStage::press({pixel.x, pixel.y});
        step(frame);
        release();
        step(frame);
    }
    void goBack() {
        world.input().press(key::escape);
        step(frame);
        world.input().release(key::escape);
        step(frame);
    }
    void turn() {
        setScreen(world.device().height, world.device().width);
        step(frame);
    }
    int waysTaken() { return count("LoadingLevel copy") + count("loading_PANEL copy"); }

    float frame;
};
}  // namespace

TEST_CASE("A restless finger on the results takes one way out and changes no coin") {
    const char* const buttons[] = {"QUICK_START", "TO_MAP", "TO_HANGAR", "moneyX2", "skip"};
    for (uint32_t seed = 1; seed <= 60; seed++) {
        CAPTURE(seed);
        Random random(seed);
        const auto pick = [&](int count) { return random.between(0, count - 1); };
        constexpr float kRates[] = {5, 60, 240};
        RestlessResults stage(kRates[seed % 3], seed % 2 ? 1000 : 1000000);
        stage.wait(1.2f);
        stage.fly(2000);
        if (seed % 4 == 0) {  // the triumph at the end of the game
            const int last = stage.world.shared<StageTable>().last();
            stage.profile.STAGE_NUMBER = last;
            const ObjectRef hub = stage.world.find("_GlobalDATA");
            stage.add<GlobalVaraibles_Collection>(hub).brifStages.resize(last);
        }
        const int before = stage.coins();
        const bool won = pick(2);
        stage.end(won);
        std::string done;
        for (float time = 0; time < 9 && stage.waysTaken() == 0; time += 0.3f) {
            const char* button = buttons[pick(std::ssize(buttons))];
            const int way = pick(8);
            done += std::to_string(way) + button + " ";
            if (way == 0) stage.goBack();
            if (way == 1) stage.end(!won);  // told once more
            if (way == 2) stage.turn();
            if (way > 4) {
                stage.tap(button);
                stage.tap(buttons[pick(3)]);
            }
            stage.wait(0.3f);
        }
        CAPTURE(done);
        if (stage.waysTaken() == 0) stage.tap("TO_MAP");
        CHECK(stage.waysTaken() == 1);
        CHECK(stage.count("BEATEN") <= 1);
        CHECK(stage.count("TRIUMPH copy") <= (seed % 4 == 0 ? 1 : 0));
        CHECK(stage.coins() == before + 100);
        CHECK(stage.world.clock.scale() == 1);
        CHECK(stage.world.log.errors() == nothing);
    }
}

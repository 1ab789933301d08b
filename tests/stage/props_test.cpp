// Things that drive, sound, hide, appear or go by themselves. Their graphs are set up like scene
// data does it.
#include "engine/camera.h"
#include "engine/sound/source.h"
#include "stage.h"

TEST_CASE("An object removes itself after its time; without one, at the end of its first frame") {
    TestStage stage;
    const ObjectRef spark = stage.object("spark"), smoke = stage.object("smoke");
    stage.add("DestroyDelayed_Component", spark);
    stage.add("DestroyDelayed_Component", smoke);
    stage.value<float>(smoke, "DestroyDelay") = 0.5f;
    stage.step();
    CHECK_FALSE(spark);
    stage.run(0.4f);
    CHECK(smoke);
    stage.run(0.2f);
    CHECK_FALSE(smoke);
}

TEST_CASE("Only the end of the playing field removes what touches it, after the first touch") {
    constexpr int kWalls = 25;
    TestStage stage;
    REQUIRE(stage.world.physics().meets(kWalls, layer::normal));
    const ObjectRef field = stage.box("DEACTIVATION_ZONE", kWalls, {0, 0, 100}),
                    rock = stage.box("rock", kWalls, {0, 0, -100}),
                    crate = stage.box("crate", layer::normal, {});
    stage.add("DestroyDelayed_OnZone_Component", crate);
    stage.value<float>(crate, "delay") = 1;
    stage.run(0.1f);
    setPosition(crate, positionOf(rock));
    stage.run(2);
    REQUIRE(crate);
    setPosition(crate, positionOf(field));
    stage.run(0.6f);
    setPosition(crate, {});
    stage.run(0.1f);
    setPosition(crate, positionOf(field));
    CHECK(crate);
    stage.run(0.4f);
    CHECK_FALSE(crate);
}

TEST_CASE("A hint hides again after each showing but the first, each time after the full time") {
    TestStage stage;
    const ObjectRef hint = stage.object("hint"), text = stage.object("text", {}, hint);
    stage.add("DisableObjectAfterInable_Component", hint);
    stage.value<float>(hint, "delay") = 1;
    stage.run(3);
    CHECK(isActive(hint));

    switchOff(hint);
    switchOn(hint);
    stage.run(0.75f);
    switchOff(hint);
    stage.run(0.5f);
    switchOn(hint);
    stage.run(0.75f);
    CHECK(isActive(text));
    stage.run(0.5f);
    CHECK_FALSE(hint->activeSelf());
    CHECK_FALSE(text->activeSelf());
}

TEST_CASE("What is hidden appears when the watched object is destroyed") {
    TestStage stage;
    const ObjectRef target = stage.object("tower"), ruin = stage.object("ruin"),
                    smoke = stage.object("smoke", {}, ruin), shown = stage.object("sign"),
                    part = stage.object("part", {}, shown), gone = stage.object("gone");
    switchOff(ruin, Depth::withDescendants);
    switchOff(part);
    const ObjectRef watcher = stage.object("watcher");
    stage.add("TOGGLE_ONDESTROYTARGET_Component", watcher);
    stage.value<ObjectRef>(watcher, "TARGET") = target;
    stage.value<ObjectList>(watcher, "TOGGLE_OBJ") = {gone, shown, ruin};
    stage.step();
    destroy(gone);
    destroy(target);
    stage.run(0.1f);
    CHECK(isActive(smoke));
    CHECK_FALSE(isActive(part));  // its parent was there already
}

TEST_CASE("What waits for several objects appears, and moves, with the end of the last one") {
    TestStage stage;
    const ObjectRef ship =
        childNamed(stage.spawn("STAGE/HUNTING SUBMARINE"), "Hull", Depth::withDescendants);
    const ObjectRef fires = childNamed(ship, "Going down");
    REQUIRE(fires);
    const float afloat = positionOf(ship).y;
    for (const char* gun : {"Stern gun", "Bow gun", "Rockets 1", "Tower gun", "Rockets 2"}) {
        stage.run(1);
        CHECK_FALSE(isActive(fires));
        CHECK(positionOf(ship).y == afloat);
        REQUIRE(childNamed(ship, gun));
        destroy(childNamed(ship, gun));
    }
    stage.run(6);
    CHECK(isActive(fires));
    CHECK(positionOf(ship).y < afloat - 80);
}

TEST_CASE("A last sound moves to the ear of the game and outlives its object") {
    TestStage stage;
    const ObjectRef ear = stage.object("GameCamera"), bomb = stage.object("bomb");
    stage.world.add<Camera>(*ear);
    auto& source = stage.world.add<AudioSource>(*bomb);
    source.clip = "horn";
    source.volume = 0.5f;
    stage.add("PlaySound", bomb);
    stage.step();
    destroy(bomb);
    stage.step();
    const auto& sounds = stage.world.shared<Sounds>();
    REQUIRE(sounds.played().size() == 1);
    CHECK(sounds.played()[0].volume == 0.5f);
    REQUIRE(sounds.heard().size() == 1);
    CHECK(sounds.heard()[0].clip == "horn");
    CHECK(ear->component<AudioSource>());
}

TEST_CASE("What waits for another thing to be seen comes even when that has gone unseen") {
    TestStage stage;
    const ObjectRef ship = stage.object("ship"), flare = stage.object("flare");
    stage.add("Animation", ship).setOn(false);
    stage.add("PlayAnimationOnBecomeVisible_Component", ship);
    stage.value<ObjectRef>(ship, "CHECKED") = flare;
    stage.run(0.1f);
    CHECK_FALSE(isComponentOn(ship, "Animation"));
    destroy(flare);
    stage.run(0.1f);
    CHECK(isComponentOn(ship, "Animation"));
}

TEST_CASE("A repeated sound waits from its end on, and not while its object is off") {
    TestStage stage;
    const ObjectRef horn = stage.object("horn");
    stage.add("Play_Sound_owner_Component", horn);
    stage.value<std::string>(horn, "sound") = "coin";
    stage.value<bool>(horn, "loop_sound") = true;
    stage.value<float>(horn, "loopDelay") = 1;
    stage.value<float>(horn, "delay") = 0.5f;
    const auto played = [&] { return stage.world.shared<Sounds>().played().size(); };
    stage.run(0.25f);
    switchOff(horn);
    stage.run(2);
    CHECK(played() == 0);
    switchOn(horn);
    stage.run(0.4f);
    CHECK(played() == 1);
    stage.run(0.95f);
    CHECK(played() == 1);
    stage.run(0.3f);
    CHECK(played() == 2);
}

TEST_CASE("What drives ahead is equally fast at any frame rate") {
    for (const float frame : {1 / 16.f, 1 / 128.f}) {
        TestStage stage;
        const ObjectRef ship = stage.object("ship");
        setAngles(ship, {0, 90, 0});
        stage.add("MovementForward_Component", ship);
        stage.value<float>(ship, "SPEED") = 64;
        for (float time = 0; time < 2; time += frame) stage.step(frame);
        CHECK(positionOf(ship).x == doctest::Approx(128).epsilon(0.05));
    }
}

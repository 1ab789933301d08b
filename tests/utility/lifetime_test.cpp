// Objects that end, hide, stay or appear by themselves. Their graphs are set up like scene data
// does it.
#include "engine/camera.h"
#include "engine/sound/source.h"
#include "stage.h"

namespace {
template <class T>
void set(Component& component, std::string_view variable, T value) {
    const Variable* found = component.type().variables()->find(variable);
    REQUIRE(found);
    *static_cast<T*>(found->in(component.valuesOwner())) = std::move(value);
}

Component& carry(TestStage& stage, ObjectRef object, const char* type) {
    REQUIRE(ComponentType::find(type));
    return stage.world.addComponent(*object, *ComponentType::find(type));
}
}  // namespace

TEST_CASE("An object removes itself after its time; without one, at the end of its first frame") {
    TestStage stage;
    const ObjectRef spark = stage.object("spark"), smoke = stage.object("smoke");
    carry(stage, spark, "DestroyDelayed_Component");
    set(carry(stage, smoke, "DestroyDelayed_Component"), "DestroyDelay", 0.5f);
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
    set(carry(stage, crate, "DestroyDelayed_OnZone_Component"), "delay", 1.f);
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
    set(carry(stage, hint, "DisableObjectAfterInable_Component"), "delay", 1.f);
    stage.run(3);
    CHECK(isActive(hint));

    switchOff(hint), switchOn(hint);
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
    switchOff(ruin, Depth::withDescendants), switchOff(part);
    auto& graph = carry(stage, stage.object("watcher"), "TOGGLE_ONDESTROYTARGET_Component");
    set(graph, "TARGET", target);
    set(graph, "TOGGLE_OBJ", ObjectList{gone, shown, ruin});
    stage.step();
    destroy(gone);
    destroy(target);
    stage.run(0.1f);
    CHECK(isActive(smoke));
    CHECK_FALSE(isActive(part));  // its parent was there already
}

TEST_CASE("A last sound moves to the ear of the game and outlives its object") {
    TestStage stage;
    const ObjectRef ear = stage.object("GameCamera"), bomb = stage.object("bomb");
    stage.world.add<Camera>(*ear);
    auto& source = stage.world.add<AudioSource>(*bomb);
    source.clip = "horn";
    source.volume = 0.5f;
    carry(stage, bomb, "PlaySound");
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

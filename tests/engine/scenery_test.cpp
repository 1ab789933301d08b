// Lands: what grows along the way, and the light of a scene.
#include "engine/visuals/scenery.h"

#include <algorithm>

#include "engine/picture/scene_picture.h"
#include "engine/visuals/light.h"
#include "engine/visuals/model.h"
#include "engine/visuals/particles.h"
#include "stage.h"

namespace {
struct Land {
    TestStage stage;
    Scenery& scenery = stage.world.add<Scenery>(*stage.object("LAND", {0, -150, 0}));

    std::vector<ShapeInstance> grown(const std::string& line) {
        scenery.begins = 0;
        scenery.ends = 1000;
        scenery.grows = {line};
        stage.step();
        std::vector<ShapeInstance> all;
        for (const auto& stretch : scenery.stretches())
            for (const ShapeInstance& shape : stretch.shapes) {
                CHECK(distance(shape.position, stretch.middle) <= stretch.radius);
                all.push_back(shape);
            }
        return all;
    }
};
}  // namespace

TEST_CASE("One short line spreads a model along the way") {
    struct {
        const char* line;
        size_t count;
        float nearest, farthest;  // from the middle
    } const cases[] = {
        {"slab every 100 from 50 to 80 turn 0", 20, 50, 80},
        {"slab every 100 from 50 only left", 10, 50, 50},
        {"slab every 250 only middle turn 0 shift 60", 4, 0, 0},
    };
    for (const auto& c : cases) {
        CAPTURE(c.line);
        Land land;
        const auto things = land.grown(c.line);
        CHECK(things.size() == c.count);
        for (const ShapeInstance& thing : things) {
            CHECK(std::abs(thing.position.x) >= c.nearest - 0.01f);
            CHECK(std::abs(thing.position.x) <= c.farthest + 0.01f);
            CHECK(thing.position.y == doctest::Approx(-150).epsilon(0.0005));
        }
        CHECK(land.stage.world.log.errors() == nothing);
    }
}

TEST_CASE("What is turned by 90 degrees faces the middle, also all around a place") {
    for (const bool round : {false, true}) {
        Land land;
        land.scenery.round = round;
        const auto things = land.grown("slab every 100 from 300 to 320 turn 90");
        REQUIRE(things.size() > 15);
        for (const ShapeInstance& thing : things) {
            Vec3 inward = round ? -thing.position : Vec3{-thing.position.x, 0, 0};
            inward.y = 0;
            CHECK(dot(thing.rotation * Vec3{0, 0, 1}, normalized(inward)) > 0.99f);
        }
    }
}

TEST_CASE(
    "On an island everything stands on dry land, and in the sea beside it what belongs there") {
    for (const float taper : {0.f, 0.9f}) {
        CAPTURE(taper);
        Land land;
        auto& isle = land.stage.world.add<Model>(*land.stage.object("isle", {0, -150, 500}));
        isle.parts = {"ground 400 1 700 #6aa845 taper " + std::to_string(taper)};
        const auto things = land.grown("slab every 10 from 0 to 300 turn 0");
        const auto wet =
            std::count_if(things.begin(), things.end(), [](const ShapeInstance& thing) {
                return std::abs(thing.position.x) > 185 || std::abs(thing.position.z - 500) > 335;
            });
        CHECK(things.size() > 20);
        CHECK((wet > 0) == (taper == 0));
    }
    Land sea;
    sea.stage.world.add<Model>(*sea.stage.object("isle", {0, -130, 500})).parts = {
        "ground 400 1 700 #6aa845 taper 0.9"};
    CHECK(sea.grown("slab every 10 from 300 turn 0").size() == 200);
}

TEST_CASE("What keeps off the middle does so with all of its width, on both sides") {
    Land land;
    for (const ShapeInstance& thing : land.grown("slab every 20 from 0 to 90 size 2 3 off 40"))
        CHECK(std::abs(thing.position.x) - thing.scale.x / 2 > 39.9f);
}

TEST_CASE("Nothing stands in a pond that is to stay free") {
    for (const bool free : {false, true}) {
        CAPTURE(free);
        Land land;
        land.scenery.grows = {std::string("meadow pond every 200 from 100 turn 0") +
                              (free ? " free" : "")};
        const auto ponds = land.grown(land.scenery.grows[0]).size();
        Land planted;
        planted.scenery.begins = 0;
        planted.scenery.ends = 1000;
        planted.scenery.grows = {land.scenery.grows[0], "slab every 10 from 40 to 180 turn 0"};
        planted.stage.step();
        size_t slabs = 0;
        for (const auto& stretch : planted.scenery.stretches()) slabs += stretch.shapes.size();
        slabs -= ponds;
        CHECK((slabs < 200) == free);
        CHECK(slabs > 10);
    }
}

TEST_CASE("A line with a rate is an effect; a faulty one is told, and the others grow") {
    Land land;
    land.scenery.grows = {"mist every 500 from 100 high 50 rate 0.3", "slab evry 5", "slob every 9",
                          "slab every 100 form 20", "slab every 0"};
    land.stage.step();
    const ObjectRef mist = land.stage.world.find("mist");
    REQUIRE(mist);
    CHECK(mist->component<ParticleSystem>()->rate == 0.3f);
    CHECK(mist->position().y == -100);
    CHECK(land.stage.world.log.errors().size() == 4);
}

TEST_CASE("A scene's light is the picture's, as long as it is there") {
    TestStage stage;
    ScenePicture picture(stage.world);
    const ObjectRef land = stage.object("LAND");
    auto& light = stage.world.add<Light>(*land, false);
    light.sun = {1, 0, 0, 1};
    light.patches = {{2, 2, 2}, {0.5f, 0.5f, 0.5f}};
    light.waterPatches = {{3, 3, 3}};
    light.setOn(true);
    const Daylight seen = picture.take().daylight;
    CHECK(seen.sun == Colour{1, 0, 0, 1});
    CHECK(seen.landPatches[0] == Vec3{2, 2, 2});
    CHECK(seen.waterPatches[0] == Vec3{3, 3, 3});
    CHECK(seen.waterPatches[1] == Vec3{0.5f, 0.5f, 0.5f});  // as the land's
    land->setActive(false);
    CHECK(picture.take().daylight.sun == Daylight().sun);
}

TEST_CASE("A light that rises takes over little by little") {
    TestStage stage;
    ScenePicture picture(stage.world);
    auto& night = stage.world.add<Light>(*stage.object("night"), false);
    night.sun = {0, 0, 1, 1};
    night.setOn(true);
    auto& dawn = stage.world.add<Light>(*stage.object("dawn"), false);
    dawn.sun = {1, 0, 0, 1};
    dawn.rises = 4;
    dawn.setOn(true);
    CHECK(picture.take().daylight.sun == night.sun);
    stage.run(2);
    CHECK(picture.take().daylight.sun.r == doctest::Approx(0.5).epsilon(0.05));
    stage.run(3);
    CHECK(picture.take().daylight.sun == dawn.sun);
}

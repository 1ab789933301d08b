// Spawning, sounds, turning, moving and timed gates, frame by frame.
#include "engine/assets.h"
#include "engine/sound/source.h"
#include "graph/toy.h"

namespace {
bool near(Vec3 a, Vec3 b) { return distance(a, b) < 0.001f; }
}  // namespace

TEST_CASE("A spawner goes on in the next frame, once, with the latest of its copies") {
    ToyStage stage;
    REQUIRE(stage.world.assets().find("Toys/CRATE"));
    ObjectList finished;
    Spawner crates(stage.toy, [&](ObjectRef crate) { finished.push_back(crate); });
    const ObjectRef place = stage.object("place", {1, 2, 3});

    const ObjectRef first = crates.at(place, "Toys", "CRATE", {0, 1, 0});
    const ObjectRef second = crates.at({}, {0, 0, 0, 0}, "Toys", "CRATE", place, "mine");
    REQUIRE(first);
    CHECK(nameOf(first) == "CRATE copy");
    CHECK(positionOf(first) == Vec3{1, 3, 3});
    CHECK(nameOf(second) == "mine");
    CHECK(parentOf(second) == place);
    CHECK(positionOf(second) == Vec3{});
    CHECK(rotationOf(second) == Quat{});
    CHECK(childNamed(first, "Lid"));
    CHECK(finished == nothing);
    stage.run(1);
    CHECK(finished == ObjectList{second});
}

TEST_CASE("A missing template or place gives no object and an error, and nothing follows") {
    ToyStage stage;
    Spawner crates(stage.toy, [&](ObjectRef) { stage.story += "finished "; });
    CHECK_FALSE(crates.at(stage.toy.own(), "TOYS", "CRATE"));
    CHECK(stage.world.log.errors().size() == 1);
    CHECK_FALSE(crates.at(ObjectRef{}, "Toys", "CRATE"));
    CHECK(stage.world.log.errors().size() == 2);
    CHECK(stage.framesUntilNews(10) == 0);
}

TEST_CASE("Sounds go on until the last of them has ended or is stopped") {
    ToyStage stage;
    stage.step();
    SoundPlay sound(stage.toy, stage.tell("silence"));
    sound.begin(stage.toy.own(), "a hum", 0.5f, true);
    sound.begin(stage.toy.own(), "a clip without length");
    CHECK(stage.framesUntilNews(100) == 0);
    sound.stop();
    CHECK(stage.framesUntilNews() == 1);

    sound.begin({}, "anything");
    sound.random(stage.toy.own(), {});
    CHECK(stage.world.log.warnings().size() == 4);  // two sounds are unknown, too
    CHECK(stage.framesUntilNews(10) == 0);
}

TEST_CASE("Turning toward something that moves") {
    ToyStage stage;
    const ObjectRef unit = stage.object("unit"), goal = stage.object("goal", {10, 0, 0});
    TurnToFace turn(stage.toy, stage.tell("finished"));
    const float half = std::sqrt(0.5f);

    SUBCASE("at once, and it goes on in the next frame") {
        turn.begin(unit, goal, 0);
        CHECK(near(unit->forward(), {1, 0, 0}));
        CHECK(stage.story == nothing);
        setPosition(goal, {0, 0, -10});
        CHECK(stage.framesUntilNews() == 1);
        CHECK(near(unit->forward(), {1, 0, 0}));
    }
    SUBCASE("in time: the first frame does not turn yet, the last lands exactly") {
        turn.begin(unit, goal, 2 / 64.f);
        stage.step();
        CHECK(near(unit->forward(), {0, 0, 1}));
        stage.step();
        CHECK(near(unit->forward(), {half, 0, half}));
        setPosition(goal, {-10, 0, 0});
        stage.step();
        CHECK(near(unit->forward(), {-1, 0, 0}));
        CHECK(stage.story == "finished ");
    }
    SUBCASE("the last place of a goal that is gone counts") {
        turn.begin(unit, goal, 4 / 64.f);
        stage.step();
        destroy(goal);
        stage.run(1);
        CHECK(near(unit->forward(), {1, 0, 0}));
        CHECK(stage.story == "finished ");
    }
    SUBCASE("also when it goes before the first frame") {
        turn.begin(unit, goal, 4 / 64.f);
        destroy(goal);
        stage.world.endFrame();
        stage.run(1);
        CHECK(near(unit->forward(), {1, 0, 0}));
    }
    SUBCASE("toward nothing it doesn't turn") {
        turn.begin(unit, ObjectRef{}, 0);
        CHECK(stage.framesUntilNews(10) == 0);
        CHECK(near(unit->forward(), {0, 0, 1}));
    }
}

TEST_CASE("A locked axis leaves out one part of the way") {
    TestStage stage;
    const ObjectRef unit = stage.object("unit");
    const Vec3 point{3, 4, 4};
    struct Case {
        LockAxis lock;
        Vec3 forward, up;
    };
    const float half = std::sqrt(0.5f);
    for (const auto& [lock, forward, up] : {Case{LockAxis::y, {0.6f, 0, 0.8f}, {0, 1, 0}},
                                            Case{LockAxis::x, {0, half, half}, {1, 0, 0}},
                                            Case{LockAxis::z, {0.6f, 0.8f, 0}, {-0.8f, 0.6f, 0}}}) {
        face(unit, point, lock);
        CHECK(near(unit->forward(), forward));
        CHECK(near(unit->rotation() * Vec3{0, 1, 0}, up));
    }
}

TEST_CASE("A turn about the own axis goes evenly and ends exactly") {
    ToyStage stage;
    const ObjectRef unit = stage.object("unit");
    setAngles(unit, {0, 0, 90});
    Rotate rotate(stage.toy);
    rotate.begin(unit, 90, {0, 1, 0}, 0.5f);
    stage.run(0.25f);
    CHECK(near(unit->forward(), {0, std::sqrt(0.5f), std::sqrt(0.5f)}));
    stage.run(1);
    CHECK(near(unit->forward(), {0, 1, 0}));
}

TEST_CASE("A mover carries out one turn and one move a frame, and only when asked") {
    ToyStage stage;
    const ObjectRef unit = stage.object("unit");
    Mover mover(stage.toy);
    mover.moveForward(unit, 1000);
    mover.moveForward(unit, 64);  // the last one counts
    mover.turnRight(unit, 90 * 64);
    CHECK(positionOf(unit) == Vec3{});
    stage.step();
    CHECK(near(positionOf(unit), {1, 0, 0}));  // along the new forward axis
    stage.run(1);
    CHECK(near(positionOf(unit), {1, 0, 0}));
    mover.turnLeft(unit, 90 * 64);
    stage.step();
    CHECK(near(unit->forward(), {0, 0, 1}));
}

TEST_CASE("Straight to a point, by speed or in time") {
    ToyStage stage;
    const ObjectRef unit = stage.object("unit");
    MoveTo move(stage.toy, stage.tell("there"));
    move.atSpeed(unit, {0, 0, 2.5f}, 64);
    stage.step();
    CHECK(near(positionOf(unit), {0, 0, 1}));
    CHECK(stage.framesUntilNews() == 2);
    CHECK(positionOf(unit) == Vec3{0, 0, 2.5f});

    move.within(unit, {0, 0, 0.5f}, 4 / 64.f);
    stage.step();
    CHECK(near(positionOf(unit), {0, 0, 2}));
    CHECK(stage.framesUntilNews() == 3);
    CHECK(positionOf(unit) == Vec3{0, 0, 0.5f});
}

TEST_CASE("A timed gate lets something pass once in its time; what comes too early is lost") {
    ToyStage stage;
    TimedGate open(stage.toy), closed(stage.toy, false);
    CHECK(open.pass(0.5f));
    CHECK_FALSE(closed.pass(0.5f));
    stage.run(31 / 64.f);
    CHECK_FALSE(open.pass(0.5f));
    CHECK_FALSE(closed.pass(0.5f));
    stage.step();
    CHECK(open.pass(0));
    CHECK(closed.pass(0.5f));
    stage.run(1);
    CHECK_FALSE(open.pass(0.5f));  // closed for 0 seconds it never opens
    CHECK(closed.pass(0.5f));
}

TEST_CASE("A scene load goes on at once, or in the background once the new scene is there") {
    ToyStage stage;
    keepAcrossScenes(stage.toy.own());
    stage.object("rock");
    bool treeThere = false;
    SceneLoad load(stage.toy, [&] {
        stage.story += "loaded ";
        treeThere = bool(findObject(stage.toy, "tree"));
    });

    SUBCASE("at once") {
        load.begin("WOOD");
        CHECK(stage.story == "loaded ");
        CHECK_FALSE(treeThere);
        CHECK(findObject(stage.toy, "rock"));
        stage.step();
        CHECK_FALSE(findObject(stage.toy, "rock"));
        CHECK(findObject(stage.toy, "tree"));
    }
    SUBCASE("in the background") {
        load.begin("WOOD", true);
        CHECK(stage.story == nothing);
        CHECK(stage.framesUntilNews(10) > 1);
        CHECK(treeThere);
    }
    SUBCASE("an unknown one changes nothing") {
        load.begin("MOON", true);
        CHECK(stage.framesUntilNews(10) == 0);
        load.begin("MOON");
        CHECK(stage.story == "loaded ");
        CHECK(stage.world.log.errors().size() == 2);
        CHECK(findObject(stage.toy, "rock"));
    }
}

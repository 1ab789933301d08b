// The train: its wagons are drawn, fight one by one and end the stage.
#include <algorithm>

#include "battlefield.h"
#include "stage/_Scrolling.h"

namespace {
constexpr int kHead = 10;  // the wagon that leads

struct Railway : Battlefield {
    Railway() { setAngles(place("TRAIN"), {}); }
    Scrolling& scrolling = add<Scrolling>(world.master());

    ObjectRef wagon(int number) { return world.find("WAGON " + std::to_string(number)); }
    void destroyWagon(int number) { hit(wagon(number), 5000); }
    bool armed(int number) {
        for (const ObjectRef& part : childrenOf(value<ObjectRef>(wagon(number), "Z_MESH")))
            if (hasTag(part, "G_SLOT"))
                return isComponentOn(part, "UNIT_VAGON_TURRET_Component") ||
                       isComponentOn(part, "UNIT_VAGON_TURRET_SPAWN_Component");
        return false;
    }
};
}  // namespace

TEST_CASE("The wagons are drawn without repeating; each fights when the player has come to it") {
    Railway line;
    line.run(0.1f);
    std::vector<std::string> looks;
    for (int number = 1; number <= kHead; number++) {
        REQUIRE(line.value<ObjectRef>(line.wagon(number), "Z_MESH"));
        looks.push_back(nameOf(line.value<ObjectRef>(line.wagon(number), "Z_MESH")));
    }
    CHECK(looks.back() == "HEAD_1 copy");
    std::sort(looks.begin(), looks.end());
    CHECK(std::adjacent_find(looks.begin(), looks.end()) == looks.end());
    line.run(10.5f);
    CHECK_FALSE(line.armed(1));
    line.run(1);
    CHECK(line.armed(1));
    CHECK_FALSE(line.armed(2));

    line.destroyWagon(1);
    line.run(0.1f);
    CHECK(line.scrolling.FOLOWER_TARGET == line.wagon(2));
    CHECK(line.copies("Points") == 3);
    CHECK(line.world.clock.scale() < 1);
    line.run(6);
    CHECK(line.world.clock.scale() == 1);
    CHECK(line.armed(2));
    CHECK_FALSE(isActive(line.wagon(1)));
}

TEST_CASE("The head shows its health; when it falls, the stage is won") {
    Railway line;
    line.run(0.1f);
    const ObjectRef head = line.wagon(kHead), bar = childNamed(head, "UnitHP copy");
    line.hit(head, line.value<int>(line.world.find("HEAD_1 copy"), "Unit_Health") / 2);
    CHECK(bar->layer() == layer::interface);
    CHECK(scaleOf(childTagged(bar, "hp")).x == doctest::Approx(0.5f));
    CHECK_FALSE(line.profile.STAGE_COMPLETE);
    line.destroyWagon(kHead);
    line.run(4);
    CHECK(line.profile.STAGE_COMPLETE);
    CHECK_FALSE(isActive(bar));
}

TEST_CASE("A head that falls behind has been passed: the stage is won, the player stays") {
    Railway line;
    line.run(0.1f);
    line.scrolling.FOLOWER_TARGET = line.wagon(kHead);
    line.hit(line.wagon(kHead), 1, "deactivate");
    line.run(2);
    CHECK(line.scrolling.FOLOWER_TARGET == line.wagon(kHead));
    CHECK(line.profile.STAGE_COMPLETE);
}

TEST_CASE("An empty list of wagons leaves a gap, and the train goes on") {
    Railway line;
    const ObjectRef train = line.world.find("TRAIN");
    line.value<std::vector<std::string>>(train, "TAIL_VAGONS") = {"TAIL_1"};
    line.run(0.1f);
    CHECK(line.value<ObjectRef>(line.wagon(1), "Z_MESH"));
    CHECK_FALSE(line.value<ObjectRef>(line.wagon(2), "Z_MESH"));
    CHECK(line.value<ObjectRef>(line.wagon(kHead), "Z_MESH"));
}

TEST_CASE("A wagon shows what it has in store at half its health, and leaves the rest as it dies") {
    Railway line;
    const ObjectRef train = line.world.find("TRAIN");
    line.value<std::vector<std::string>>(train, "TAIL_VAGONS") = {"TAIL_9"};
    line.run(0.1f);
    const ObjectRef wagon = line.wagon(1), looks = line.value<ObjectRef>(wagon, "Z_MESH");
    const ObjectRef half = childNamed(looks, "Half"), last = childNamed(looks, "Last");
    REQUIRE(half);
    REQUIRE(last);
    const int health = line.value<int>(looks, "Unit_Health");
    line.hit(wagon, health / 3);
    CHECK_FALSE(isActive(half));
    line.hit(wagon, health / 3);
    CHECK(isActive(half));
    CHECK_FALSE(isActive(last));
    line.destroyWagon(1);
    line.run(0.1f);
    CHECK_FALSE(isActive(looks));
    CHECK(isActive(last));
}

TEST_CASE("Each wagon keeps to the bends of the rails where it is") {
    Railway line;
    const ObjectRef bend = line.spawn("RAILS/RIGHT", {0, -150, 500});
    setParent(bend, line.object("RAILS"));
    line.run(0.1f);
    const auto aside = [&](int number) { return positionOf(line.wagon(number)).x; };
    REQUIRE(positionOf(line.wagon(1)).z == 300);
    CHECK(aside(1) == 0);
    CHECK(aside(2) > 1);
    CHECK(anglesOf(line.wagon(2)).y > 1);
    CHECK(aside(3) == doctest::Approx(positionOf(childNamed(bend, "End")).x));

    setPosition(line.world.find("TRAIN"), {0, -150, 600});
    line.run(0.1f);
    CHECK(aside(1) > 1);
    CHECK(aside(1) < aside(2));
}

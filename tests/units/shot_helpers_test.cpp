// What the shots of ground units carry: the laser's place, and the shell that splits.
#include "battlefield.h"
#include "units/ground/SPAWNandDISTROYonDELAY.h"
#include "units/ground/setPosRelatedToObjectAndCamera.h"

TEST_CASE("A laser stays in line with its gun as the camera sees it, and goes with it") {
    struct Case {
        const char* end;
        bool gone;
    };
    for (const auto& [end, gone] :
         {Case{"gun off", true}, Case{"unit off", false}, Case{"gun destroyed", true}}) {
        CAPTURE(end);
        Battlefield field;
        const ObjectRef unit = field.object("unit", {50, -150, 200}),
                        gun = field.object("gun", {0, 25, 0}, unit);
        auto& laser = field.add<setPosRelatedToObjectAndCamera>("laser");
        laser.myGun = gun;
        setAngles(gun, {20, 140, 0});
        field.run(0.05f);
        const ObjectRef own = laser.own();
        const Vec3 camera = positionOf(field.world.find("GameCamera")), place = positionOf(own);
        CHECK(std::abs(place.y) < 0.2f);  // on the steering surface
        CHECK(dot(normalized(place - positionOf(gun)), normalized(camera - place)) > 0.9999f);
        CHECK(anglesOf(own).y == doctest::Approx(140));
        CHECK(anglesOf(own).x == doctest::Approx(0));

        if (std::string(end) == "gun off") switchOff(gun);
        if (std::string(end) == "unit off") switchOff(unit);
        if (std::string(end) == "gun destroyed") destroy(gun);
        field.run(0.05f);
        CHECK(!own == gone);
    }
}

TEST_CASE("A splitting shell becomes its parts where it flies, or just ends with its body") {
    for (const bool shotDown : {false, true}) {
        Battlefield field;
        const ObjectRef shell = field.spawn("BULLETS/Shell02_SPLIT");
        graphOn<SPAWNandDISTROYonDELAY>(shell)->DELAY = 0.5f;
        const ObjectRef whole = childNamed(shell, "Whole");
        field.run(0.4f);
        CHECK(field.count("Shell02_PARTS copy") == 0);
        const float way = positionOf(whole).z;
        CHECK(way > 80);
        if (shotDown) destroy(whole);
        field.run(0.2f);
        CHECK_FALSE(shell);
        CHECK(field.count("Shell02_PARTS copy") == (shotDown ? 0 : 1));
        if (!shotDown) CHECK(positionOf(field.world.find("Part 2")).z > way);
        CHECK(field.world.log.errors() == nothing);
    }
}

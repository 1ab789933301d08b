#include "engine/math.h"

#include <initializer_list>

#include "check.h"

TEST_CASE("Angles survive the way through a rotation") {
    for (const Vec3 degrees : {Vec3{10, 20, 30}, {350, 180, 5}, {0, 270, 0}, {65, 0, 0}}) {
        const Vec3 back = angles(rotation(degrees));
        CHECK(back.x == doctest::Approx(degrees.x).epsilon(0.001));
        CHECK(back.y == doctest::Approx(degrees.y).epsilon(0.001));
        CHECK(back.z == doctest::Approx(degrees.z).epsilon(0.001));
    }
}

TEST_CASE("A positive turn about y goes from forward to the right; looking undoes it") {
    const Vec3 forward = rotation(Vec3{0, 90, 0}) * Vec3{0, 0, 1};
    CHECK(forward.x == doctest::Approx(1));
    const Vec3 along = looking({3, -2, 5}) * Vec3{0, 0, 1};
    const Vec3 wanted = normalized(Vec3{3, -2, 5});
    CHECK(distance(along, wanted) < 0.0001f);
    CHECK(looking({}) == Quat{});
}

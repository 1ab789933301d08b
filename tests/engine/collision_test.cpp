/*
 * Checks a CollisionIndex from outside: which pairs of colliders it reports as touching, and which
 * collider a ray meets first. A collider is added with an owner and a layer, then placed with
 * shape, centre, turn and an optional sweep, and only then can pairs() or ray() find it. Two
 * layers are compared after meet() has joined them, while ray() picks its layers with a bit mask.
 * Expected results are worked out by hand from the geometry, often just inside and just outside a
 * limit. The last test measures time instead and is skipped unless asked for.
 */
#include "engine/collision.h"

#include <chrono>
#include <set>
#include <string>

#include "check.h"

namespace {
using Pairs = std::vector<std::pair<void*, void*>>;

// Sizes are half extents, measured from the centre: two box(1, 1, 1) reach each other up to 2
// units apart, not 1.
ColliderShape box(float x, float y, float z) { return {ColliderShape::box, {x, y, z}, 0}; }
ColliderShape sphere(float radius) { return {ColliderShape::sphere, {}, radius}; }

// The centre is where the shape stands at the end of the step, and sweep is the way it came.
// Centre z 9 with sweep z 18 means it flew from -9 to 9.
struct Placed {
    ColliderShape shape;
    Vec3 centre, degrees, sweep;
};

// Builds a fresh index for two shapes and tells whether they are reported as a pair. The stage
// turns the whole scene, centres and sweeps included, so it must not change the answer.
bool touch(const Placed& a, const Placed& b, Quat stage = {}) {
    CollisionIndex index;
    index.meet(0, 1);
    // The first shape goes on layer 0 and the second on layer 1, the one combination that meets
    // here.
    int layer = 0;
    for (const Placed* one : {&a, &b}) {
        // The shape's own turn applies first, then that of the stage.
        const Quat turn = one->degrees == Vec3{} ? stage : stage * rotation(one->degrees);
        index.place(index.add(nullptr, layer++), one->shape, stage * one->centre, turn,
                    stage * one->sweep);
    }
    Pairs pairs;
    index.pairs(pairs);
    return !pairs.empty();
}
}  // namespace

TEST_CASE("Shapes touch exactly, also on the way on which they came") {
    const ColliderShape cube = box(1, 1, 1), plate = box(5, 5, 0.05f), rod = box(5, 0.5f, 0.5f);
    const ColliderShape shot = box(0.1f, 0.1f, 0.1f), ball = sphere(1);
    // Most cases come in twos around a limit. A cube turned by 45 degrees reaches 1.414 sideways,
    // so at 2.4 it still touches a straight one (1 + 1.414). The rods' edges reach 0.707 each, so
    // they touch at 1.4 and miss at 1.43, which shows only along the axis perpendicular to both
    // long edges. A ball at 1.5, 1.5, 1.5 is 0.87 from the cube's corner, at 1.6 it is 1.04.
    const struct {
        std::string what;
        bool touches;
        // Both sweeps run over the same span of time. In the crossing cases the first shot passes
        // the origin halfway; one that ends at z 3 gets there after 15/18 of its way and misses
        // it, one that ends at z 9 arrives together with it.
        Placed a, b;
    } cases[] = {
        {"cubes side by side", true, {cube, {}, {}, {}}, {cube, {1.99f, 0, 0}, {}, {}}},
        {"a gap between cubes", false, {cube, {}, {}, {}}, {cube, {2.01f, 0, 0}, {}, {}}},
        {"an edge reaches further", true, {cube, {}, {}, {}}, {cube, {2.4f, 0, 0}, {0, 45, 0}, {}}},
        {"past a turned side", false, {cube, {}, {}, {}}, {cube, {2, 0, 2}, {0, 45, 0}, {}}},
        {"crossed rods, edge on edge",
         true,
         {rod, {}, {45, 0, 0}, {}},
         {rod, {0, 1.4f, 0}, {45, 90, 0}, {}}},
        {"crossed rods, edge above edge",
         false,
         {rod, {}, {45, 0, 0}, {}},
         {rod, {0, 1.43f, 0}, {45, 90, 0}, {}}},
        {"balls", true, {ball, {}, {}, {}}, {ball, {1.4f, 1.4f, 0}, {}, {}}},
        {"balls apart", false, {ball, {}, {}, {}}, {ball, {1.5f, 1.4f, 0}, {}, {}}},
        {"a ball at a corner", true, {ball, {1.5f, 1.5f, 1.5f}, {}, {}}, {cube, {}, {}, {}}},
        {"a ball past a corner", false, {ball, {1.6f, 1.6f, 1.6f}, {}, {}}, {cube, {}, {}, {}}},
        {"a shot through a plate", true, {shot, {0, 0, 9}, {}, {0, 0, 18}}, {plate, {}, {}, {}}},
        {"a shot that stops short", false, {shot, {0, 0, -1}, {}, {0, 0, 18}}, {plate, {}, {}, {}}},
        {"a shot on its way away", false, {shot, {0, 0, 19}, {}, {0, 0, 18}}, {plate, {}, {}, {}}},
        {"a ball through a plate", true, {ball, {3, 3, 9}, {}, {1, 1, 18}}, {plate, {}, {}, {}}},
        {"a ball flies past an edge",
         false,
         {ball, {4, 4, 0}, {}, {8, 0, 0}},
         {cube, {0, 1.9f, 0}, {}, {}}},
        {"side by side at the same speed",
         false,
         {shot, {0, 0, 9}, {}, {0, 0, 18}},
         {shot, {0, 0, 10}, {}, {0, 0, 18}}},
        {"ways cross, at different times",
         false,
         {shot, {9, 0, 0}, {}, {18, 0, 0}},
         {shot, {0, 0, 3}, {}, {0, 0, 18}}},
        {"ways cross at the same time",
         true,
         {shot, {9, 0, 0}, {}, {18, 0, 0}},
         {shot, {0, 0, 9}, {}, {0, 0, 18}}},
    };
    // A turned stage leaves no wall along an axis of the world.
    for (const Quat stage : {Quat{}, rotation(Vec3{25, 40, 10})})
        for (const auto& one : cases) {
            CAPTURE(one.what);
            CHECK(touch(one.a, one.b, stage) == one.touches);
            // Swapping the shapes also swaps their layers, so the answer may not depend on either
            // order.
            CHECK(touch(one.b, one.a, stage) == one.touches);
        }
}

// The distance is exactly the sum of both reaches, 1 + 1. Quarter turns are not exact in floats,
// so a comparison without tolerance could lose the contact at some of these angles.
TEST_CASE("Shapes that just touch count, whichever way they stand") {
    for (const float turn : {0.f, 90.f, 180.f, 270.f}) {
        CAPTURE(turn);
        const Placed cube{box(1, 1, 1), {}, {0, turn, 0}, {}};
        CHECK(touch(cube, {box(1, 1, 1), {2, 0, 0}, {0, turn, 0}, {}}));
        CHECK(touch(cube, {box(1, 1, 1), {0, 0, -2}, {}, {}}));
        CHECK(touch(cube, {sphere(1), {0, 2, 0}, {}, {}}));
    }
}

TEST_CASE("Each pair of meeting layers is found once while colliders come, go and change layer") {
    CollisionIndex index;
    // Joined as 11, 0 and asked as 0, 11: the relation holds both ways. A layer meets itself only
    // if told so, as 26 is.
    index.meet(11, 0);
    index.meet(26, 26);
    CHECK(index.meets(0, 11));
    CHECK_FALSE(index.meets(0, 0));

    constexpr int count = 55, inside = 30;  // targets in a row, the first ones inside the zone
    int zone, targets[count];
    ColliderId ids[count];
    const auto put = [&](int i) { index.place(ids[i], box(1, 1, 1), {i * 10.f, 0, 0}, {}); };
    // Gives the numbers of the targets paired with the zone. A multiset keeps duplicates, so a
    // pair reported twice fails the comparison.
    const auto met = [&] {
        Pairs pairs;
        index.pairs(pairs);
        std::multiset<int> found;
        for (auto [a, b] : pairs) {
            // The order within a pair is left open, so the zone is moved to second place.
            if (a == &zone) std::swap(a, b);
            CHECK(b == &zone);
            found.insert(static_cast<int>(static_cast<int*>(a) - targets));
        }
        return found;
    };
    // The zone ends at x = 295, between target 29 (up to 291) and target 30 (from 299).
    index.place(index.add(&zone, 11), box(inside * 10 - 5, 1, 1), {}, {});
    for (int i = 0; i < count; i++) ids[i] = index.add(&targets[i], 0);
    CHECK(met() == nothing);  // they have no place yet

    std::multiset<int> all, third;
    for (int i = 0; i < count; i++) put(i);
    // One third is removed, one third moves to layer 16, which meets nothing, and the rest stays:
    // 2, 5, up to 29 should be found.
    for (int i = 0; i < count; i++) {
        if (i < inside) all.insert(i);
        if (i % 3 == 0) index.remove(ids[i]);
        if (i % 3 == 1) index.setLayer(ids[i], 16);
        if (i % 3 == 2 && i < inside) third.insert(i);
    }
    CHECK(met() == third);

    for (int i = 0; i < count; i++) {
        if (i % 3 == 0) {
            // A removed collider comes back under a new id and needs a place again, unlike one
            // that only changed layer.
            ids[i] = index.add(&targets[i], 0);
            put(i);
        }
        if (i % 3 == 1) index.setLayer(ids[i], 0);  // still where it stood
    }
    CHECK(met() == all);

    for (const ColliderId id : ids) index.remove(id);
    CHECK(met() == nothing);
    for (int i = 0; i < 20; i++) index.place(index.add(nullptr, 26), sphere(1), {}, {});
    Pairs debris;
    index.pairs(debris);
    // All 20 share one spot and one layer, so each unordered pair counts once: 190. The zone is
    // still there, but layer 11 does not meet 26.
    CHECK(debris.size() == 20 * 19 / 2);
}

TEST_CASE("A ray meets the nearest collider of its layers that it does not start in") {
    CollisionIndex index;
    int zone, wall, ball, gate;
    index.place(index.add(&zone, 17), box(20, 20, 20), {}, {});
    index.place(index.add(&wall, 0), box(5, 5, 1), {0, 0, 40}, {});
    // The ray sees only where the ball ended. Had its way from z 5 counted, the hit would be at 3
    // instead of 28.
    index.place(index.add(&ball, 0), sphere(2), {0, 0, 30}, {}, {0, 0, 25});  // flew there
    index.place(index.add(&gate, 14), box(1, 1, 1), {0, 0, 10}, rotation(Vec3{0, 45, 0}));
    const struct {
        std::string what;
        Vec3 from, direction;
        float length;
        // Bit n stands for layer n, so 1 means layer 0 alone.
        uint32_t layers;
        void* owner;
        // Measured to the surface: the turned gate shows its edge at 10 - 1.414. The last case
        // runs from z 9 to 9.5 at x 1.2, within the gate's upright bounds but short of its side at
        // about 9.79.
        float distance;
    } cases[] = {
        {"the nearest", {}, {0, 0, 1}, 100, ~0u, &gate, 10 - std::sqrt(2.f)},
        {"of one layer", {}, {0, 0, 1}, 100, 1, &ball, 28},
        {"past the ball", {3, 0, 0}, {0, 0, 1}, 100, 1, &wall, 39},
        {"too short", {3, 0, 0}, {0, 0, 1}, 38.9f, 1, nullptr, 0},
        {"from behind", {0, 0, 50}, {0, 0, -1}, 100, 1, &wall, 9},
        {"away", {0, 0, 50}, {0, 0, 1}, 100, ~0u, nullptr, 0},
        {"out of the ball", {0, 0, 30}, {0, 0, 1}, 100, 1, &wall, 9},
        {"into the zone", {0, 30, 0}, {0, -1, 0}, 100, 1 << 17, &zone, 10},
        {"out of the zone", {}, {0, 1, 0}, 100, 1 << 17, nullptr, 0},
        {"past a turned side", {1.2f, 0, 9}, {0, 0, 1}, 0.5f, 1 << 14, nullptr, 0},
    };
    for (const auto& one : cases) {
        CAPTURE(one.what);
        const auto hit = index.ray(one.from, one.direction, one.length, one.layers);
        CHECK(hit.owner == one.owner);
        CHECK(hit.distance == doctest::Approx(one.distance));
        // A miss must leave distance and point at zero.
        const Vec3 point = one.owner ? one.from + one.direction * one.distance : Vec3{};
        CHECK(distance(hit.point, point) < 0.001f);
    }
}

TEST_CASE("A tap hits a small button far from the middle of the world") {
    CollisionIndex index;
    int button;
    // Floats near 100000 are about 0.008 apart, so the 0.1 between a hit at 1.9 and the rim at 2
    // is only some 13 steps. The tolerance on the distance below allows for that rounding.
    const Vec3 corner{100000, -100000, 100000};
    index.place(index.add(&button, 10), box(2, 2, 0.1f), corner + Vec3{0, 0, 50}, {});
    for (const float side : {-2.1f, -1.9f, 0.f, 1.9f, 2.1f}) {
        CAPTURE(side);
        const Vec3 to = Vec3{side, 0, 49.9f};  // from a camera that sees the button from the front
        const auto hit = index.ray(corner, normalized(to), 1000, 1 << 10);
        CHECK((hit.owner == &button) == (std::abs(side) < 2));
        if (hit.owner) CHECK(hit.distance == doctest::Approx(length(to)).epsilon(0.001));
    }
}

// Figures, not a check: tests --no-skip --test-case='Time of*'
TEST_CASE("Time of a step" * doctest::skip()) {
    // Mean time of one call over 100 runs.
    const auto microseconds = [](auto&& work) {
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < 100; i++) work();
        return std::chrono::duration<double, std::micro>(std::chrono::steady_clock::now() - start)
                   .count() /
               100;
    };
    const auto spread = [](int i) {  // over 300 x 300 units, near the ground
        return Vec3{std::fmod(i * 61.8f, 300.f), std::fmod(i * 7.3f, 30.f),
                    std::fmod(i * 27.1f, 300.f)};
    };
    const struct {
        std::string what;
        int many, few;
        Vec3 sweep;
    } scenes[] = {{"8000 swept bullets x 2 targets", 8000, 2, {1, -1, 2}},
                  {"200 shots x 300 units", 200, 300, {1, 0, 3}},
                  {"1200 pickups x 3", 1200, 3, {}}};
    for (const auto& scene : scenes) {
        CollisionIndex index;
        index.meet(0, 1);
        std::vector<std::pair<ColliderId, Vec3>> many;
        for (int i = 0; i < scene.many; i++) many.emplace_back(index.add(nullptr, 0), spread(i));
        for (int i = 0; i < scene.few; i++)
            index.place(index.add(nullptr, 1), box(3, 3, 3), spread(i * 7), rotation({0, 30, 0}));
        Pairs pairs;
        // The ids are kept, so after the first run this times moving colliders that already have a
        // place.
        const double place = microseconds([&] {
            for (const auto& [id, place] : many)
                index.place(id, box(0.5f, 0.5f, 0.5f), place, {}, scene.sweep);
        });
        const double find = microseconds([&] {
            pairs.clear();
            index.pairs(pairs);
        });
        MESSAGE(scene.what << ": placed in " << place << " us, compared in " << find << " us, "
                           << pairs.size() << " touch");
    }
    CollisionIndex index;
    for (int i = 0; i < 300; i++)
        index.place(index.add(nullptr, 14), box(4, 4, 4), spread(i), rotation({0, 30, 0}));
    // Sums 100 runs of 200 rays, hence the division by 20000; a miss adds 0 and lowers the mean.
    // Steps of 1.8 degrees make a full circle.
    float way = 0;
    const double rays = microseconds([&] {
        for (int i = 0; i < 200; i++)
            way += index.ray({150, 10, 150}, rotation({0, i * 1.8f, 0}) * Vec3{0, 0, 1}, 200, ~0u)
                       .distance;
    });
    MESSAGE("200 rays over 300 markers: " << rays << " us, " << way / 20000 << " long");
}

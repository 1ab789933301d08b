#include <algorithm>

#include "engine/visuals/widgets.h"
#include "stage.h"

TEST_CASE("Clouds are scattered one per frame between the start and the finish, in one colour") {
    TestStage stage;
    stage.object("LevelFINISH", {0, 0, 8000});
    const ObjectRef clouds = stage.spawn("STAGE/CLOUDS");
    const ObjectList all = childrenOf(clouds);
    REQUIRE(all.size() == 12);
    std::vector<Vec3> before;
    for (const ObjectRef& cloud : all) before.push_back(localPositionOf(cloud));
    const auto moved = [&] {
        int count = 0;
        for (size_t i = 0; i < all.size(); i++) count += localPositionOf(all[i]).x != before[i].x;
        return count;
    };
    while (moved() == 0) stage.step();
    stage.step();
    CHECK(moved() == 2);
    stage.run(10 * TestStage::kFrame);
    CHECK(moved() == 12);
    CHECK(isComponentOn(clouds, "CloudsGenerator_Component"));
    stage.step();
    CHECK_FALSE(isComponentOn(clouds, "CloudsGenerator_Component"));

    float nearest = 8000, farthest = 0;
    for (const ObjectRef& cloud : all) {
        const Vec3 place = localPositionOf(cloud);
        CHECK((std::abs(place.x) <= 200 && place.y >= -100 && place.y <= 50));
        nearest = std::min(nearest, place.z);
        farthest = std::max(farthest, place.z);
        CHECK(read(cloud, &Sprite::colour).a == 0.35f);
    }
    CHECK((nearest >= 0 && farthest <= 8000));
    CHECK(farthest - nearest > 3000);
}

// The missile silos of stage 11: under a shield, and with doors that open and close.
#include "core/GlobalVariables.h"
#include "core/_PlayerDATA.h"
#include "stage.h"

namespace {
struct SaltFlat : TestStage {
    explicit SaltFlat(const std::string& name) {
        silo = spawn("STAGE/" + name, {0, -150, 200});
        run(3);
    }
    // Shoots at whatever can be hit there now.
    void hit(const std::string& part, int damage = 100000) {
        const ObjectRef target = childNamed(silo, part, Depth::withDescendants);
        if (!target) return;
        const ObjectRef shot = box("shot", 11, target->toWorld({0, 40, 0}));
        add<GlobalVariables>(shot).Damage = damage;
        run(0.05f);
        destroy(shot);
        run(0.1f);
    }

    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    ObjectRef silo;
};
}  // namespace

TEST_CASE("A silo under a shield opens once both of its generators are gone") {
    SaltFlat flat("SHIELDED SILO");
    flat.hit("Generator 2");
    flat.hit("Body");
    CHECK(flat.silo);
    CHECK(childNamed(flat.silo, "Shut"));
    flat.hit("Generator 1");
    flat.run(2);  // the second one rises
    flat.hit("Body");
    CHECK(flat.silo);
    flat.hit("Generator 2");
    CHECK_FALSE(childNamed(flat.silo, "Shut"));
    flat.run(3);
    flat.hit("Body");
    CHECK_FALSE(flat.silo);
}

TEST_CASE("The last silo can only be hit while its doors are open") {
    SaltFlat flat("LAUNCHING SILO");
    for (const char* generator : {"Generator 1", "Generator 2"}) {
        flat.hit(generator);
        flat.run(2);
    }
    switchComponent(childNamed(flat.silo, "Body"), "Animation", true);  // nobody looks here
    int open = 0, closed = 0;
    for (int second = 0; second < 26; second++) {
        const int before = flat.value<int>(flat.silo, "Health");
        flat.hit("Body", 1);
        (flat.value<int>(flat.silo, "Health") < before ? open : closed)++;
        flat.run(0.85f);
    }
    CHECK(open > 10);
    CHECK(closed > 6);
}

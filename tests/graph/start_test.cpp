#include "stage.h"

namespace {
// Hears its start event from the moment it wakes.
struct Early final : LogicGraph {
    static constexpr bool ownerKnownAtWake = true;
    Early() {
        onStart([this] { begun = true, knewFriend = static_cast<bool>(friend_); });
    }
    bool begun = false, knewFriend = false;

private:
    NamedObject friend_{*this, "friend"};
};
const GraphType<Early> type{"test early starter"};

struct Maker final : LogicGraph {
    Maker() {
        onStart([this] {
            SceneObject& place = world().create("made");
            made = world().add<GraphHolder<Early>>(place).ExposedVariables.get();
        });
    }
    Early* made = nullptr;
};
const GraphType<Maker> makerType{"test maker"};
}  // namespace

TEST_CASE("What is made in a start event begins in the next frame, knowing its objects") {
    TestStage stage;
    stage.object("friend");
    const auto& maker = stage.add<Maker>("maker");
    stage.step();
    REQUIRE(maker.made);
    CHECK_FALSE(maker.made->begun);
    stage.step();
    CHECK(maker.made->begun);
    CHECK(maker.made->knewFriend);
}

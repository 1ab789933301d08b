#include "stage.h"

namespace {
// Hears its start event from the moment it wakes.
struct Early final : LogicGraph {
    static constexpr bool ownerKnownAtWake = true;
    Early() {
        onStart([this] {
            begun = true;
            knewFriend = static_cast<bool>(friend_);
        });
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

TEST_CASE("No graph hears of a frame before its start call") {
    struct Watchman final : LogicGraph {
        std::string heard;
        Watchman() {
            onPhysicsStep([this] { heard += "step "; });
            onPerFrame([this] { heard += "frame "; });
            onKeys([this] { heard += "keys "; });
            onLateFrame([this] { heard += "late "; });
        }

    protected:
        void onStartCall() override { heard += "start "; }
    };
    static const GraphType<Watchman> watchmanType{"test watchman"};

    TestStage stage;
    stage.world.input().press(key::w);
    Watchman* watchman = nullptr;
    struct Post final : Component {
        std::function<void()> relief;
        void enable() override { wantUpdates(true); }
        void update() override {
            std::exchange(relief, [] {})();
        }
    };
    static const PlainComponent<Post> postType{"test post"};
    stage.world.add<Post>(*stage.object("post")).relief = [&] {
        watchman = &stage.add<Watchman>("watchman");
    };
    stage.step();
    REQUIRE(watchman);
    CHECK(watchman->heard == "");
    stage.step(0.02f);
    CHECK(watchman->heard == "start frame keys late ");
}

namespace {
struct Counting final : LogicGraph {
    static constexpr bool countsSteps = true;
    int wanted = 0, done = 0, waited = 0;
    Delay wait{*this, [this] { waited++; }};
    ForEach<std::string> circle{*this, [this](const std::string& word) {
                                    done++;
                                    circle.begin({word});
                                }};
    Counting() {
        onSignal("SEND", [this] {
            for (int i = 0; i < wanted; i++) sendSignal(*this, "DONE", receiver);
        });
        onSignal("CIRCLE", [this] { circle.begin({"round"}); });
        onSignal("WAIT", [this] { wait.begin(0); });
    }
    ObjectRef receiver;
};
struct Receiver final : LogicGraph {
    int heard = 0;
    Receiver() {
        onSignal("DONE", [this] { heard++; });
    }
};
const GraphType<Counting> countingType{"test counting"};
const GraphType<Receiver> receiverType{"test receiver"};
}  // namespace

TEST_CASE("A graph that counts its steps is halted for good once it has used a thousand at once") {
    TestStage stage;
    auto& graph = stage.add<Counting>("graph");
    auto& receiver = stage.add<Receiver>("receiver");
    graph.receiver = receiver.own();
    stage.step();
    const auto send = [&](int wanted) {
        graph.wanted = wanted;
        sendSignal(receiver, "SEND", graph.own());
        return std::exchange(receiver.heard, 0);
    };
    const auto waits = [&] {
        sendSignal(receiver, "WAIT", graph.own());
        stage.run(0.125);
        return std::exchange(graph.waited, 0) == 1;
    };

    SUBCASE("just below, event after event, nothing is lost") {
        for (int i = 0; i < 5; i++) CHECK(send(999) == 999);
        CHECK(waits());
        CHECK(stage.world.log.errors() == nothing);
    }
    SUBCASE("the thousandth is still done, nothing after it") {
        CHECK(send(1000) == 1000);
        CHECK(stage.world.log.errors() == nothing);
        CHECK(send(1) == 0);
        CHECK_FALSE(waits());
        CHECK(stage.world.log.errors().front().find("test counting") != std::string::npos);
    }
    SUBCASE("one too many is left out and told by its name") {
        CHECK(send(1001) == 1000);
        REQUIRE(stage.world.log.errors().size() == 1);
        CHECK(stage.world.log.errors()[0].find("Send Signal") != std::string::npos);
    }
    SUBCASE("a circle of steps comes to an end") {
        sendSignal(receiver, "CIRCLE", graph.own());
        CHECK(graph.done == 1000);
        CHECK_FALSE(waits());
    }
    SUBCASE("a wait under way does not end any more") {
        graph.wait.begin(0.0625);
        CHECK(send(1000) == 1000);
        stage.run(0.25);
        CHECK(graph.waited == 0);
    }
}

// Films between flights: two are kept ready, and one is shown now and then.
#include "services/EverplayS.h"
#include "services/advertising.h"
#include "stage.h"

namespace {
constexpr int64_t kMinute = 600000000;  // ticks

// Answers inside the call, later or never, as the test wants.
struct Films final : AdsService {
    explicit Films(AdsListner& listener) : listener(listener) {}
    void initialize(const std::string& game) override {
        number = game;
        listener.initialized();
    }
    void load(const std::string& placement) override {
        loads++;
        if (answer == "loaded") listener.loaded(placement);
        if (answer == "refused") listener.notLoaded(placement, "no film");
        if (answer == "nonsense") {
            listener.notShown("a film", "");
            listener.completed("", true);
        }
    }
    void show(const std::string& placement) override {
        shown += placement + " ";
        if (closes) listener.completed(placement, toItsEnd);
    }
    AdsListner& listener;
    std::string answer = "loaded", shown, number;
    bool closes = true, toItsEnd = true;
    int loads = 0;
};

struct Player {
    Player() {
        films.service = &service;
        world.clock.setTicks(kMinute * 100);
    }
    ObjectRef begin() {
        const ObjectRef made = stage.object("ADS");
        made->world().keep(*made);
        world.add<ShowADS>(*made);
        stage.value<std::string>(made, "game") = "4711";  // as hub.json may say
        stage.step();
        return made;
    }
    void toMenu(int minute) {
        world.clock.setTicks(kMinute * minute);
        world.loadScene("MainMenu");
        stage.run(0.1f);
    }
    TestStage stage;
    World& world = stage.world;
    AdsListner& films = world.shared<AdsListner>();
    Films service{films};
};
}  // namespace

TEST_CASE("A film comes on the way back to the menu, at most every five minutes") {
    Player player;
    player.begin();
    CHECK(player.service.number == "4711");
    player.toMenu(100);
    CHECK(player.service.shown == nothing);  // the first time
    player.toMenu(101);
    CHECK(player.service.shown == "video ");
    CHECK(player.films.isReadyInterstitial);  // the next one
    player.toMenu(105);
    CHECK(player.service.shown == "video ");
    player.service.answer = "never";
    player.toMenu(106);
    CHECK(player.service.shown == "video video ");
    player.toMenu(112);
    CHECK(player.service.shown == "video video ");  // none is there
    player.films.loaded("video");
    player.toMenu(113);
    CHECK(player.service.shown == "video video video ");
}

TEST_CASE("A reward is for films seen to their end, once") {
    Player player;
    player.begin();
    int rewards = 0;
    const auto watch = [&] { player.films.ShowRewardedAd([&] { rewards++; }); };
    watch();
    CHECK(rewards == 1);
    player.films.completed("rewardedVideo", true);
    CHECK(rewards == 1);
    player.service.toItsEnd = false;
    watch();
    player.service.closes = false;
    watch();
    player.films.notShown("rewardedVideo", "broken");
    player.films.completed("rewardedVideo", true);
    CHECK(rewards == 1);

    watch();  // what the service says of others meanwhile doesn't count
    player.films.completed("video", true);
    player.films.notLoaded("video", "no film");
    CHECK(rewards == 1);
    player.films.completed("rewardedVideo", true);
    CHECK(rewards == 2);
}

TEST_CASE("A service that answers nonsense is asked no more often") {
    Player player;
    player.service.answer = "nonsense";
    player.begin();
    player.stage.run(60);
    CHECK(player.service.loads == 2);
}

TEST_CASE("A film that could not be loaded is asked for again, without haste") {
    Player player;
    player.service.answer = "refused";
    const ObjectRef host = player.begin();
    CHECK(player.service.loads == 2);
    player.world.clock.set(0);  // in a pause as well
    player.stage.run(29);
    CHECK(player.service.loads == 2);
    player.stage.run(2);
    CHECK(player.service.loads == 4);
    player.stage.run(300);  // without a network for long
    CHECK(player.service.loads == 24);
    player.world.destroy(*host);
    player.stage.run(60);
    CHECK(player.service.loads == 24);
}

TEST_CASE("A button for a film gives up after seven seconds") {
    TestStage stage;
    const ObjectRef object = stage.object("VUNGLE"), cover = stage.object("cover");
    switchOff(cover);
    auto& button = stage.world.add<VungleButton>(*object);
    button.v_fon_name = cover;
    button.CallAdvert();
    stage.run(6.9f);
    CHECK(isActive(cover));
    CHECK(button.init_param == 0);
    stage.run(0.2f);
    CHECK_FALSE(isActive(cover));
    CHECK_FALSE(isActive(object));
    CHECK(button.init_param == -1);
}

TEST_CASE("A picture of the flight is due when its countdown ends") {
    TestStage stage;
    const ObjectRef carrier = stage.object("SERVICES");
    stage.add("DopEverplayS", carrier);
    auto& film = stage.world.shared<EverplayS>();
    const std::string& state = stage.world.shared<DopEverplayS::Shared>().ui;
    film.rand_screen_val = 2;
    film.is_record_enable = true;
    film.onDoScreen.raise();
    stage.run(1.9f);
    CHECK(state == "yyyyyyeeess");
    stage.run(0.2f);
    CHECK(state == "hhhhyyyyyyeeess");
}

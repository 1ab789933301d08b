// A career with every service connected as docs/services.md says, each of which answers at once,
// late, twice, never or with nonsense.

#include <map>

#include "accounts/AccountServer.h"
#include "accounts/serverConnectorLogin.h"
#include "career/career.h"
#include "check.h"
#include "core/CoinFile.h"
#include "engine/preferences.h"
#include "graph/library.h"
#include "services/AppMetrics.h"
#include "services/DUreManager.h"
#include "services/DUreManagerStat.h"
#include "services/EverplayS.h"
#include "services/FlurryMain.h"
#include "services/SKConst.h"
#include "services/SKEventListener.h"
#include "services/TopScores.h"
#include "services/advertising.h"
#include "services/social.h"
#include "services/statistics.h"
#include "support/temporary_folder.h"

namespace {
// Used as an index into kNames, so both must keep the same order.
enum Manner : uint8_t { atOnce, late, twice, never, nonsense };
const std::string kNames[] = {"at once", "late", "twice", "never", "nonsense"};

// The answers under way.
class Line {
public:
    explicit Line(Manner manner) : manner_(manner) {}
    // For each new world. Answers still under way belong to the world before and are dropped, so
    // that an action which holds a reference to that world can't run after it is gone.
    void open(World& world) {
        world_ = &world;
        waiting_.clear();
        world.addSystem([this] { deliver(); });
    }
    // Passes on the sensible answer as the manner demands, or the odd one for nonsense. Where no
    // odd answer is given, nonsense amounts to silence.
    void answer(const Action& sensible, const Action& odd = {}) {
        if (manner_ == never) return;
        if (manner_ == nonsense) {
            if (odd) odd();
            return;
        }
        if (manner_ == late) {
            // Asked at second 10, it comes in the first frame at or after second 55. Answers due
            // at the same time keep the order in which they were asked.
            waiting_.emplace(world_->clock.realTime() + 45, sensible);
            return;
        }
        sensible();
        if (manner_ == twice) sensible();
    }
    World& game() { return *world_; }

private:
    void deliver() {
        while (!waiting_.empty() && waiting_.begin()->first <= world_->clock.realTime()) {
            // Copied and taken out before it runs: the action may call answer(), which changes the
            // map, and erasing the entry destroys the function held in it.
            const Action due = waiting_.begin()->second;
            waiting_.erase(waiting_.begin());
            due();
        }
    }

    Manner manner_;
    World* world_ = nullptr;
    std::multimap<double, Action> waiting_;
};

// One object plays all eight services and outlives the worlds it is connected to. The counts, the
// profile, the best score and the payment numbers therefore carry on when the app starts again, as
// they would on a real server.
class Services final : public CoinShop,
                       public AccountServer,
                       public Leaderboard,
                       public AdsService,
                       public FilmService,
                       public StatisticsService,
                       public SocialNetwork,
                       public GameCentre {
public:
    explicit Services(Manner manner) : line_(manner) {}

    void connect(World& world) {
        // Has to come first: a late answer, such as the settings below, reads the clock of the
        // world set here.
        line_.open(world);
        world.shared<SKEventListener>().shop = this;
        world.shared<AccountDoor>().server = this;
        world.shared<TopScores>().leaderboard = this;
        world.shared<AdsListner>().service = this;
        world.shared<EverplayS>().service = this;
        world.shared<StatisticsDoor>().service = this;
        // The same object is both social network and game centre, so a total score sent to both
        // arrives twice in post(int). The test counts on that.
        world.shared<SocialDoor>() = {this, this};
        world.shared<FlurryMain>().service = [this](auto...) { heard["taps"]++; };
        world.shared<AppMetrics>().service = [this](auto...) { heard["scenes"]++; };
        world.shared<DUreManager>().service = [this](std::string_view what, const auto&) {
            heard["reports"]++;
            if (what == "showAds") heard["showAds"]++;
        };
        line_.answer(
            [&world] {
                world.shared<DUreManagerStat>().received(
                    {{"IS_EVPL_ON", 1}, {"HELICOPTER_1", 100}, {"IS_HELI_LOCK", 1}});
            },
            [&world] {
                // Values at the edges: an empty name, a switch that is neither 0 nor 1, negative
                // prices and distances, and INT32_MIN, which has no positive counterpart in an
                // int.
                world.shared<DUreManagerStat>().received({{"", -1},
                                                          {"RATE_WINS", INT32_MIN},
                                                          {"IS_EVPL_ON", 77},
                                                          {"DISTANCE_TO_COINS_EP", -1},
                                                          {"IAP_COINS_PACK1", -2000000000},
                                                          {"AD_PLAYHAVEN_Frequency", INT32_MIN},
                                                          {"AD_FUSE_1_Sales_Numb_Show", -3},
                                                          {"x=1;y", 5}});
            });
    }

    // --- shop
    void askPrices(const std::vector<std::string>& products) override {
        heard["askPrices"]++;
        // The list is captured by value, since a late answer runs long after the caller's own list
        // may be gone.
        line_.answer(
            [this, products] {
                std::vector<SKEventListener::Offer> offers;
                for (const auto& product : products) offers.push_back({product, "1 €"});
                store().sells(offers);
            },
            [this] {
                store().sells({{"", ""}, {"x", "1"}, {SKConst::COINS_2000, "\n\n"}, {"x", "1"}});
            });
    }
    void buy(const std::string& product, int) override {
        // The number is drawn when the answer is delivered, not when it is asked for. Answering
        // twice thus gives payments 1 and 2, two purchases of the same product rather than one
        // reported again.
        line_.answer([this, product] { store().paid(std::to_string(++payments), product); },
                     [this, product] {
                         // A known product without a payment number, a payment for a product
                         // nobody sells, and a refusal of the same unknown one.
                         store().paid("", product);
                         store().paid("odd", "x");
                         store().refused("x");
                     });
    }
    void close(const std::string&) override { heard["close"]++; }

    // --- accounts
    void login(const std::string&, const std::string&, const std::string&,
               Answered answered) override {
        line_.answer(
            [this, answered] {
                // The profile is read on delivery, so a late login returns what was kept last,
                // even if that came after the question.
                answered({true, "ACE", profile});
            },
            [answered] {
                // Claims success, but with a blank name and a balance below zero.
                answered({true, "  ", {{"coins", "-1"}}});
            });
    }
    void enroll(const std::string&, const std::string&, const std::string&, const std::string&,
                Answered answered) override {
        line_.answer([answered] { answered({true}); });
    }
    void resetPassword(const std::string&, Answered answered) override {
        line_.answer([answered] { answered({true}); });
    }
    void loginWithProfile(const Login& login, Answered answered) override {
        // Kept before any answer and whatever the manner: a server that never replies has still
        // received the profile.
        keepProfile(login);
        line_.answer([answered] { answered({true}); }, [answered] { answered({false}); });
    }
    void keepProfile(const Login& login) override {
        heard["keepProfile"]++;
        profile = login.param_dic;
    }
    void greet(const std::string&, const std::string&) override { heard["greet"]++; }

    // --- leaderboard
    void post(int score, bool cheated, const std::string&) override {
        heard["week"]++;
        CHECK_FALSE(cheated);
        // The score may stay the same but never fall. As best outlives the worlds, this also holds
        // across a new start of the app.
        CHECK(score >= best);
        best = score;
        line_.answer(
            [this] {
                Ldrd::sendSuccess(line_.game(), {{1, "ACE", 1}}, 0);
            },
            [this] { Ldrd::sendSuccess(line_.game(), {}, -7); });
    }

    // --- films for advertising
    void initialize(const std::string&) override {
        heard["initialize"]++;
        line_.answer([this] { ads().initialized(); }, [this] { ads().notInitialized("?"); });
    }
    void load(const std::string& placement) override {
        line_.answer([this, placement] { ads().loaded(placement); },
                     [this, placement] { ads().notLoaded(placement, "?"); });
    }
    void show(const std::string& placement) override {
        heard["show"]++;
        // Answering twice reports one film as watched two times; nonsense reports a placement that
        // was not asked for.
        line_.answer([this, placement] { ads().completed(placement, true); },
                     [this] { ads().completed("?", true); });
    }

    // --- films of flights
    void start() override { heard["film"]++; }
    void pause() override {}
    void resume() override {}
    void stop() override {
        line_.answer([this] { films().ThumbnailSuccess("film.png"); },
                     [this] {
                         films().ThumbnailError("?");
                         films().UploadDidComplete(-1);
                         films().WasCloseEvent();
                     });
    }
    void describe(int, int) override {}
    void share() override {
        line_.answer([this] {
            films().UploadDidComplete(1);
            films().WasCloseEvent();
        });
    }

    // --- social network and game centre: the same score for both
    void login() override {}
    void invite() override {}
    void post(int) override { heard["total"]++; }
    void showLeaderboard() override {}
    void unlocked(const std::string&) override { heard["achievement"]++; }

    // --- statistics
    void playerIsHere() override { heard["here"]++; }
    void poster(bool, int) override {}
    void filmShared(int) override {}

    std::map<std::string, int> heard;
    LoginMailManager::Profile profile;
    int best = 0, payments = 0;

private:
    // These three look up the world that is open at the time of the call, so no answer keeps hold
    // of an object from an earlier one.
    SKEventListener& store() { return line_.game().shared<SKEventListener>(); }
    AdsListner& ads() { return line_.game().shared<AdsListner>(); }
    EverplayS& films() { return line_.game().shared<EverplayS>(); }

    Line line_;
};
}  // namespace

// Each manner gets a fresh folder and plays until stage 3 is won. After every flight the player
// also buys coins, and now and then logs in. Then the counts must fit the number of flights,
// however the services behaved.
TEST_CASE("A career with every service goes on, however they answer") {
    for (const Manner manner : {atOnce, late, twice, never, nonsense}) {
        CAPTURE(kNames[manner]);
        const TemporaryFolder folder;
        Services services(manner);
        Career career({.dataFolder = folder.path(),
                       .seed = 3,
                       .flightsBetweenStarts = 5,
                       .connect = [&](World& world) { services.connect(world); }});
        const Diary& diary = career.diary();
        size_t flights = 0;
        while (!diary.hasWon(3)) {
            career.step();
            // Asked for after each step, because the app is started anew every few flights and a
            // world kept from before would be out of date.
            World& world = career.world();
            if (!career.stuck().empty()) FAIL("stuck in " << career.stuck());
            if (manner != nonsense)  // which is told in the log
                for (const std::string& error : world.log.errors()) FAIL(error);
            // Goes on only in the step in which a flight was added to the diary; otherwise the
            // purchase below would be repeated in every frame.
            if (std::exchange(flights, diary.flights.size()) == diary.flights.size()) continue;
            world.shared<SKEventListener>().buyProduct(SKConst::COINS_2000, 1);
            // After flights 3, 7, 11 and so on.
            if (flights % 4 == 3)
                ownerOn<serverConnectorLogin>(world.find("Server"))
                    ->sendLoginDanToServer("ace@x.org", "secret");
        }
        career.world().files.save();  // what is paid is told to the shop once it is on the disk
        const int flown = static_cast<int>(diary.flights.size());
        // One score of the week for each flight, even if no answer ever comes: a missing reply
        // must neither stop the next post nor cause another.
        CHECK(services.heard["week"] == flown);
        CHECK(services.heard["total"] == 2 * flown);
        CHECK(services.heard["achievement"] > 0);
        const bool sells = manner != never && manner != nonsense;
        // Checks both directions: a real payment has to be closed at some time, and with silence
        // or nonsense nothing may be closed at all. A name never heard counts as 0, since the map
        // creates it on being asked.
        CHECK((services.heard["close"] > 0) == sells);
    }
}

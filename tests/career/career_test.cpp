// The beginning of a career, from the first start of the app on an empty folder.
#include "career/career.h"

#include <set>
#include <sstream>

#include "accounts/PrefDan.h"
#include "check.h"
#include "core/CoinFile.h"
#include "engine/preferences.h"
#include "support/temporary_folder.h"

namespace {
struct Beginning {
    TemporaryFolder folder;
    Career career;

    explicit Beginning(uint32_t seed) : career({.dataFolder = folder.path(), .seed = seed}) {}

    int coins() { return career.world().shared<CoinFile>().coins(); }
    void playUntilWon(int stage) {
        while (!career.diary().hasWon(stage)) {
            career.step();
            if (!career.stuck().empty()) FAIL("stuck in " << career.stuck());
            for (const std::string& error : career.world().log.errors()) FAIL(error);
        }
    }
    void restart() {
        career.quit();
        career.start();
    }
};

// Type and key of each: "i\tPLAYER_LEVEL".
std::set<std::string> preferencesIn(World& world) {
    world.preferences().writeDown();
    std::istringstream lines(world.files.read("preferences.txt").value_or(""));
    std::set<std::string> found;
    for (std::string line; std::getline(lines, line);)
        found.insert(line.substr(0, line.rfind('\t')));
    return found;
}

// A new phone makes these itself.
bool belongsToPhone(std::string_view key) {
    for (const char* own : {"DUre_FUSE_STAT", "RECORD", "ssstmr", "LAST STAGE"})
        if (key == own) return true;
    // Scenes that were loaded, flights begun and lost: counted for reports alone.
    return key.starts_with("load_") || key.ends_with("S_C") || key.ends_with("D_C");
}
}  // namespace

TEST_CASE("A beginner learns, wins, buys, comes back another day and wins the second stage") {
    for (const uint32_t seed : {1, 2}) {
        CAPTURE(seed);
        Beginning game(seed);
        const Diary& diary = game.career.diary();
        game.playUntilWon(1);
        CHECK(game.career.world().preferences().integer("tutorial") == 2);
        CHECK(diary.flights.size() <= 3);

        while (diary.next.spent == 0 && diary.flights.size() < 4) game.career.step();
        CHECK(diary.next.spent > 0);
        const int coins = game.coins();
        game.restart();
        CHECK(game.coins() == coins);

        game.playUntilWon(2);
        CHECK(diary.flights.size() <= 8);
        CHECK(diary.flights.back().equipment != "H01 G1 M1 ");
    }
}

TEST_CASE("All that a career has stored goes to the account server, or belongs to the phone") {
    Beginning game(1);
    game.playUntilWon(4);
    World &old = game.career.world(), fresh;
    PrefDan(old).loadAll();
    PrefDan(fresh).apply(old.shared<LoginMailManager>().pref_dic);
    const auto taken = preferencesIn(fresh);
    for (const std::string& preference : preferencesIn(old)) {
        INFO("PrefDan.cpp lists what a profile holds, and of which type.");
        CAPTURE(preference);
        CHECK((taken.count(preference) == 1) != belongsToPhone(preference.substr(2)));
    }
}

// Some graphs take them for on while they are missing, others for off.
TEST_CASE("Music and filming are settled before the first flight begins") {
    Beginning game(1);
    while (game.career.world().sceneName() != "1_1") game.career.step();
    for (const char* key : {"MUSIC", "RECORD"}) {
        CAPTURE(key);
        CHECK(game.career.world().preferences().has(key));
    }
}

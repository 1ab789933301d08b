// The beginning of a career, from the first start of the app on an empty folder.
#include "career/career.h"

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

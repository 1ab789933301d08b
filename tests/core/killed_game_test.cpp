// A game that is killed at any moment has kept each of its deeds whole or not at all.
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "core/CoinFile.h"
#include "core/Purse.h"
#include "core/_PlayerDATA.h"
#include "stage.h"
#include "support/temporary_folder.h"

namespace {

constexpr int kBegin = 1000000, kPrice = 7;

struct Customer final : LogicGraph {
    Purse purse{*this};
};
const GraphType<Customer> type{"Customer"};

// Buys one good after the other, now and then two in a frame, until it is killed.
[[noreturn]] void shopForever(const std::string& folder, int begun) {
    TestStage game({.dataFolder = folder});
    game.add<PlayerDATA>("_PlayerDATA");
    Purse& purse = game.add<Customer>("shop").purse;
    Preferences& preferences = game.world.preferences();
    for (int frame = 0;; frame++) {
        game.step(0.25f);
        for (int goods = frame % 3; goods > 0 && purse.buy(kPrice); goods--)
            preferences.set("GOODS", preferences.integer("GOODS") + 1);
        if (frame != 5) continue;
        game.world.save();
        if (write(begun, "!", 1) != 1) _exit(1);
    }
}

void killShopping(const std::string& folder, int microseconds) {
    int ends[2];
    REQUIRE(pipe(ends) == 0);
    const pid_t game = fork();
    REQUIRE(game >= 0);
    if (game == 0) shopForever(folder, ends[1]);
    close(ends[1]);
    char answer = 0;
    CHECK(read(ends[0], &answer, 1) == 1);
    close(ends[0]);
    usleep(microseconds);
    kill(game, SIGKILL);
    waitpid(game, nullptr, 0);
}

void killOften(int kills) {
    const TemporaryFolder folder;
    {
        World world{{.dataFolder = folder.path()}};
        world.shared<CoinFile>().save(kBegin);
    }
    for (int i = 0, before = 0; i < kills; i++) {
        killShopping(folder.path(), i * 7919 % 20000);
        World world{{.dataFolder = folder.path()}};
        world.log.keepLines();
        const int goods = world.preferences().integer("GOODS");
        REQUIRE(world.shared<CoinFile>().coins() + goods * kPrice == kBegin);
        REQUIRE(goods > before);
        REQUIRE(world.log.errors() == nothing);
        before = goods;
    }
}

}  // namespace

TEST_CASE("A game killed while it sells has taken the coins and given the goods, or neither") {
    killOften(30);
}

TEST_CASE("A game killed thousands of times" * doctest::skip()) { killOften(5000); }

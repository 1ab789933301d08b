// The app is killed in the middle of a career, again and again. Whatever is found then was the
// truth at the end of one frame: what was paid for is there, and what is there was paid for.
#include <signal.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <functional>
#include <thread>

#include "career/career.h"
#include "check.h"
#include "core/CoinFile.h"
#include "support/temporary_folder.h"

namespace {
size_t hashOf(World& world, const char* file) {
    return std::hash<std::string>()(world.files.read(file).value_or(""));
}
size_t stateOf(World& world) {
    return hashOf(world, "preferences.txt") * 31 + hashOf(world, "zanachka.ini");
}

// What the game that is killed leaves in memory for the one who looks afterwards.
struct Witness {
    static constexpr size_t kMost = 1 << 16;
    size_t states[kMost], count;
    int paidForNothing;

    static Witness& make() {
        void* place = mmap(nullptr, sizeof(Witness), PROT_READ | PROT_WRITE,
                           MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        REQUIRE(place != MAP_FAILED);
        return *static_cast<Witness*>(place);
    }
    void note(size_t state) {
        if (count > 0 && states[(count - 1) % kMost] == state) return;
        states[count % kMost] = state;
        count++;
    }
    bool knows(size_t state) const {
        const size_t* end = states + std::min(count, kMost);
        return std::find(states, end, state) != end;
    }
};

[[noreturn]] void play(const std::string& folder, uint32_t seed, Witness& witness) {
    Career career({.dataFolder = folder, .seed = seed});
    int coins = 0;
    size_t owned = 0;
    for (;;) {
        World& world = career.world();
        witness.note(stateOf(world));
        const int coinsNow = world.shared<CoinFile>().coins();
        const size_t ownedNow = hashOf(world, "preferences.txt");
        if (world.sceneName() == "MainMenu" && coinsNow < coins && ownedNow == owned)
            witness.paidForNothing++;
        coins = coinsNow;
        owned = ownedNow;
        career.step();
    }
}
}  // namespace

TEST_CASE("A career that is killed at any moment loses nothing") {
    const TemporaryFolder folder;
    Witness& witness = Witness::make();
    Random chance(7);
    for (uint32_t life = 1; life <= 25; life++) {
        CAPTURE(life);
        witness.count = 0;
        const pid_t game = fork();
        REQUIRE(game >= 0);
        if (game == 0) play(folder.path(), life, witness);
        std::this_thread::sleep_for(std::chrono::milliseconds(chance.between(20, 400)));
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        World after({.dataFolder = folder.path()});
        after.log.keepLines();
        if (witness.count > 0) CHECK(witness.knows(stateOf(after)));
        after.step(1 / 64.f);
        CHECK(after.log.errors() == nothing);
    }
    CHECK(witness.paidForNothing == 0);
    munmap(&witness, sizeof witness);
}

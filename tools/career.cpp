// A career from the first start to the last boss, played through touches alone, as a table.
//     career [seed] [foolish] [stages=15]
#include "career/career.h"

#include <cstdio>
#include <cstdlib>
#include <cstring>

#include "support/temporary_folder.h"

namespace {
void print(const Diary& diary) {
    const Diary::Flight& flight = diary.flights.back();
    std::printf("%4zu %5d %-4s %4.0f s %6d %6d %7d %4d  %-14s %5.2f h  %s\n", diary.flights.size(),
                flight.stage, flight.won ? "won" : "lost", double(flight.seconds), flight.earned,
                flight.spent, flight.coins, flight.rank, flight.equipment.c_str(),
                flight.ended / 3600, flight.news.c_str());
    std::fflush(stdout);
}
}  // namespace

int main(int count, char** words) {
    const TemporaryFolder folder;
    Career::Plan plan{.dataFolder = folder.path(), .flightsBetweenStarts = 7};
    int stages = 15;
    for (int i = 1; i < count; i++) {
        if (std::strcmp(words[i], "foolish") == 0)
            plan.habits.taste = Taste::foolish;
        else if (std::sscanf(words[i], "stages=%d", &stages) != 1)
            plan.seed = static_cast<uint32_t>(std::atoi(words[i]));
    }
    Career career(plan);
    const Diary& diary = career.diary();
    std::puts("flight stage       time earned  spent   coins rank  flown          played  new");
    for (size_t printed = 0; !diary.hasWon(stages); career.step()) {
        if (!career.stuck().empty()) {
            std::printf("Stuck in %s.\n", career.stuck().c_str());
            return 1;
        }
        if (diary.flights.size() > printed) printed++, print(diary);
    }
    print(diary);
}

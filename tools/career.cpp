// A career from the first start to the last boss, played through touches alone, as a table.
//     career [seed ...] [foolish] [slow] [distracted=0.2] [stages=15] [all]
// With several seeds: only what they come to. "all" goes on until nothing new has come for long.
#include "career/career.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <vector>

#include "support/temporary_folder.h"

namespace {
void print(const Diary& diary) {
    const Diary::Flight& flight = diary.flights.back();
    std::printf("%4zu %5d %-4s %4.0f s %6d %6d %7d %4d  %-17s %5.2f h  %s\n", diary.flights.size(),
                flight.stage, flight.won ? "won" : "lost", double(flight.seconds), flight.earned,
                flight.spent, flight.coins, flight.rank, flight.equipment.c_str(),
                flight.ended / 3600, flight.news.c_str());
    std::fflush(stdout);
}

// What a flight offers that is won, stage by stage: by this the missions' goals are set.
void printStages(const Diary& diary) {
    std::puts("\nstage flights won   time metres units  coins   first flown with");
    for (int number = 1; number <= diary.lastStage(); number++) {
        const Diary::Stage& stage = diary.stages.at(static_cast<size_t>(number));
        double seconds = 0, metres = 0, units = 0, pay = 0;
        std::string equipment;
        for (const Diary::Flight& flight : diary.flights) {
            if (flight.stage != number) continue;
            if (equipment.empty()) equipment = flight.equipment;
            if (!flight.won) continue;
            seconds += double(flight.seconds);
            metres += flight.metres;
            units += flight.units;
            pay += flight.pay;
        }
        const double won = std::max(stage.won, 1);
        std::printf("%5d %7d %3d %4.0f s %6.0f %5.0f %6.0f   %s\n", number, stage.flights,
                    stage.won, seconds / won, metres / won, units / won, pay / won,
                    equipment.c_str());
    }
}

void sumUp(const Diary& diary) {
    size_t lost = 0, quiet = 0, longest = 0, firstHour = 0;  // flights with nothing new before them
    double inTheAir = 0;
    for (const Diary::Flight& flight : diary.flights) {
        lost += !flight.won;
        inTheAir += double(flight.seconds);
        quiet = flight.news.empty() ? quiet + 1 : 0;
        longest = std::max(longest, quiet);
        if (flight.ended < 3600) firstHour = std::max(firstHour, quiet);
    }
    const double flights = static_cast<double>(diary.flights.size());
    std::printf("%.2f h, %.0f flights, %zu lost, %.0f s each and %.0f s between; ",
                diary.seconds / 3600, flights, lost, inTheAir / flights,
                (diary.seconds - inTheAir) / flights);
    std::printf("nothing new for %zu at most, in the first hour %zu; by stage", longest, firstHour);
    for (size_t number = 1; number < diary.stages.size(); number++)
        std::printf(" %d", diary.stages[number].flights);
    std::puts("");
    std::fflush(stdout);
}

// How far the player wants to go.
struct Goal {
    int stages = 0;  // 0: to the last one
    bool all = false;

    bool reached(const Diary& diary) const {
        if (!diary.hasWon(stages ? stages : diary.lastStage())) return false;
        const auto& flights = diary.flights;
        return !all || (flights.size() > 60 &&
                        std::all_of(flights.end() - 60, flights.end(),
                                    [](const Diary::Flight& f) { return f.news.empty(); }));
    }
};

bool play(const Career::Plan& plan, const Goal& goal, bool table) {
    Career career(plan);
    const Diary& diary = career.diary();
    if (table) std::puts("flight stage       time earned  spent   coins rank  flown");
    for (size_t printed = 0; !goal.reached(diary) || diary.flights.size() > printed;
         career.step()) {
        if (!career.stuck().empty()) {
            std::printf("Stuck in %s\n", career.stuck().c_str());
            return false;
        }
        if (diary.flights.size() == printed) continue;
        printed++;
        if (table) print(diary);
    }
    if (table) printStages(diary);
    sumUp(diary);
    return true;
}
}  // namespace

int main(int count, char** words) {
    Career::Plan plan;
    plan.habits.secondsToRead = 13;  // a minute between flights, with results, hangar and map
    plan.flightsBetweenStarts = 7;
    Goal goal;
    std::vector<uint32_t> seeds;
    for (int i = 1; i < count; i++) {
        const std::string word = words[i];
        if (word == "foolish")
            plan.habits.taste = Taste::foolish;
        else if (word == "all")
            goal.all = true;
        else if (word == "slow")
            plan.habits.framesToReact = 24;
        else if (std::sscanf(words[i], "distracted=%f", &plan.habits.distracted) != 1 &&
                 std::sscanf(words[i], "stages=%d", &goal.stages) != 1)
            seeds.push_back(static_cast<uint32_t>(std::atoi(words[i])));
    }
    if (seeds.empty()) seeds = {1};
    bool all = true;
    for (const uint32_t seed : seeds) {
        const TemporaryFolder folder;
        plan.dataFolder = folder.path();
        plan.seed = seed;
        all = play(plan, goal, seeds.size() == 1) && all;
    }
    return all ? 0 : 1;
}

#pragma once
// What a statistics service hears of. None is connected yet.
#include <string>

#include "core/Dictionary.h"
#include "engine/component.h"

class StatisticsService {
public:
    virtual ~StatisticsService() = default;
    virtual void playerIsHere() = 0;  // at each start, and after a long absence
    virtual void poster(bool opened, int stage) = 0;
    virtual void filmShared(int distance) = 0;  // a flight of this length earns coins for it
};

// Whoever connects one puts it here:   world.shared<StatisticsDoor>().service = ...
struct StatisticsDoor {
    StatisticsService* service = nullptr;
};

// Tells that the player is here, and keeps marks of what was sent beside the coins.
class InstStat final : public Component {
public:
    static void saveStatToFile(World& world, const Dictionary<std::string>& pairs);
    static std::string retFromKeyS(World& world, std::string_view key);
    static int retFromKeyI(World& world, std::string_view key);
    static bool isToDayValFromFileFree(World& world);  // nothing was sent today
    static bool isRegValFromFileFree(World& world);    // the player is not registered there

private:
    void enable() override;
    void disable() override;

    int here_ = 0;
};

// Tells of the poster and of shared films.
class InstPCR final : public Component {
    void enable() override;
    void disable() override;

    int poster_ = 0, film_ = 0;
};

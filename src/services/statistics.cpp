#include "services/statistics.h"

#include "core/CoinFile.h"
#include "core/dates.h"
#include "engine/texts.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "services/DUreManagerStat.h"
#include "services/EverplayS.h"
#include "services/LoginMailManager.h"

static const PlainComponent<InstStat> days{"InstStat"};
static const PlainComponent<InstPCR> reports{"InstPCR"};

static constexpr const char *KEY_TODAY = "ktd", *KEY_REG = "krg";

void InstStat::enable() {
    here_ = world().shared<LoginMailManager>().onSendStatToServer.join([this] {
        if (auto* service = world().shared<StatisticsDoor>().service) service->playerIsHere();
    });
}

void InstStat::disable() { world().shared<LoginMailManager>().onSendStatToServer.leave(here_); }

void InstStat::saveStatToFile(World& world, const Dictionary<std::string>& pairs) {
    world.shared<CoinFile>().append(pairs);
}

std::string InstStat::retFromKeyS(World& world, std::string_view key) {
    return world.shared<CoinFile>().load().get(key);
}

int InstStat::retFromKeyI(World& world, std::string_view key) {
    return wholeNumber(retFromKeyS(world, key)).value_or(0);
}

// Days are written as "20261223".
bool InstStat::isToDayValFromFileFree(World& world) {
    std::string today = dateText(world.clock.ticks()).substr(0, 10);
    std::erase(today, '-');
    return retFromKeyS(world, KEY_TODAY) != today;
}

bool InstStat::isRegValFromFileFree(World& world) { return retFromKeyI(world, KEY_REG) != 1; }

void InstPCR::enable() {
    poster_ = world().shared<DUreManagerStat>().onsendPCRDan.join([this](int is_show, int stage) {
        if (auto* service = world().shared<StatisticsDoor>().service)
            service->poster(is_show == 1, stage);
    });
    film_ = world().shared<EverplayS>().onsendEPSDan.join([this](int distance) {
        if (auto* service = world().shared<StatisticsDoor>().service) service->filmShared(distance);
    });
}

void InstPCR::disable() {
    world().shared<DUreManagerStat>().onsendPCRDan.leave(poster_);
    world().shared<EverplayS>().onsendEPSDan.leave(film_);
}

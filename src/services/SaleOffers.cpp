#include "services/SaleOffers.h"

#include <charconv>
#include <cstdio>

#include "core/IniFile.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "services/PaidMeanwhile.h"
#include "services/SKConst.h"

namespace {
constexpr const char *kFile = "rec.ini", *kNew = "FBFRSTSH";
constexpr int kOffers = std::size(SKConst::HELICOPTER_SALES);
constexpr int64_t kDay = 86400, kLastMinute = 60;  // seconds

std::string flagOf(int offer) { return "H" + std::to_string(offer) + "F"; }  // 1: on, -1: over
std::string timeOf(int offer) { return "H" + std::to_string(offer) + "T"; }  // when it began

int stageOf(int offer, const Dictionary<int>& settings) {
    const std::string key = "AD_FUSE_" + std::to_string(offer) + "_Sales_";
    return settings.get(key + "Available") == 0 ? -1 : settings.get(key + "Numb_Show");
}
}  // namespace

void SaleOffers::begin(int stage, const Dictionary<int>& settings) {
    if (stage == settings.get("NUM_STAGE_CLOSE_AD")) keep({{"VCLC", 1}});
    for (int offer = 1; offer <= kOffers; offer++) {
        if (stageOf(offer, settings) != stage ||
            world_.shared<SKConst>().getPriceFuseByNumb(offer).empty())
            continue;
        Dictionary<int64_t> values = {{kNew, 1}};
        for (int earlier = 1; earlier < offer; earlier++) values.set(flagOf(earlier), -1);
        values.set(timeOf(offer), world_.clock.ticks());
        values.set(flagOf(offer), 1);
        return keep(values);
    }
}

bool SaleOffers::isOn() {
    for (int offer = 1; offer <= kOffers; offer++)
        if (isOn(offer)) return true;
    return false;
}

bool SaleOffers::isOn(int offer) {
    if (kept().get(flagOf(offer)) != 1) return false;
    const auto& [product, helicopter] = SKConst::HELICOPTER_SALES[offer - 1];
    int64_t passed = secondsSince(kept().get(timeOf(offer)));
    if (passed < 0) {  // the phone's clock was set back: the day begins anew
        keep({{timeOf(offer), world_.clock.ticks()}});
        passed = 0;
    }
    if (world_.preferences().flag(helicopter) || passed + kLastMinute >= kDay) {
        keep({{flagOf(offer), -1}});
        return false;
    }
    // At a new start the shop may still be silent, or gone: nothing is sold without a price.
    const std::string price = world_.shared<SKConst>().getPriceFuseByNumb(offer);
    if (price.empty()) return false;
    helicopter_ = helicopter;
    product_ = product;
    price_ = price;
    secondsLeft_ = kDay - passed;
    return true;
}

bool SaleOffers::handOver(const std::string& product) {
    for (const auto& sale : SKConst::HELICOPTER_SALES) {
        if (product != sale.product) continue;
        world_.preferences().set(sale.helicopter, true);
        world_.shared<PaidMeanwhile>().note(product);
        return true;
    }
    return false;
}

std::string SaleOffers::timeLeft() const {
    char text[32];
    std::snprintf(text, sizeof text, "%02d:%02d", static_cast<int>(secondsLeft_ / 3600),
                  static_cast<int>(secondsLeft_ % 3600 / 60));
    return text;
}

int64_t SaleOffers::secondsSince(int64_t ticks) const {
    return (world_.clock.ticks() - ticks) / 10'000'000;
}

bool SaleOffers::isNew() { return kept().get(kNew) == 1; }
void SaleOffers::noteSeen() { keep({{kNew, 0}}); }

// --- the file

Dictionary<int64_t>& SaleOffers::kept() {
    if (std::exchange(loaded_, true)) return kept_;
    for (const auto& [key, value] : IniFile(world_).Load(kFile))
        if (int64_t number = 0;
            std::from_chars(value.data(), value.data() + value.size(), number).ec == std::errc())
            kept_.set(key, number);
    return kept_;
}

void SaleOffers::keep(const Dictionary<int64_t>& values) {
    Dictionary<std::string> texts;
    for (const auto& [key, value] : values) {
        kept().set(key, value);
        texts.set(key, std::to_string(value));
    }
    IniFile(world_).Append(kFile, texts);
}

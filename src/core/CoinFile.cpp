#include "core/CoinFile.h"

#include <algorithm>
#include <cstdint>

#include "core/IniFile.h"
#include "engine/device.h"
#include "engine/texts.h"
#include "engine/world.h"

static constexpr const char *kFile = "zanachka.ini", *kCoins = "MONEY", *kDevice = "IDIDHASH";

int CoinFile::coins() const {
    const auto data = load();
    const std::string* text = data.find(kCoins);
    const bool damaged = text && !wholeNumber(*text);
    if (damaged && !world_.files.setAside(kFile)) setNumber(kCoins, 0);
    return number(kCoins);
}

void CoinFile::save(int coins) {
    setNumber(kCoins, coins);
    newBalance.raise(coins);
}

int CoinFile::addBought(int coins, std::function<void()> kept) {
    const int sum = saturatedSum(this->coins(), coins);
    save(sum);
    if (kept) world_.files.whenKept(std::move(kept));
    return sum;
}

Dictionary<std::string> CoinFile::load() const { return world_.shared<IniFile>().Load(kFile); }

void CoinFile::append(const Dictionary<std::string>& pairs) const {
    world_.shared<IniFile>().Append(kFile, pairs);
}

int CoinFile::number(std::string_view key) const {
    const auto data = load();
    return data.has(kDevice) ? wholeNumber(data.get(key)).value_or(0) : 0;
}

void CoinFile::setNumber(std::string_view key, int value) const {
    append({{kDevice, userId()}, {std::string(key), std::to_string(value)}});
}

std::string CoinFile::userId() const { return world_.device().identifier; }

int saturatedSum(int a, int b) {
    return static_cast<int>(std::clamp<int64_t>(int64_t{a} + b, INT32_MIN, INT32_MAX));
}

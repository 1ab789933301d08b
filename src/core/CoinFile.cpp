#include "core/CoinFile.h"

#include <algorithm>
#include <cstdint>

#include "core/IniFile.h"
#include "engine/device.h"
#include "engine/texts.h"
#include "engine/world.h"

static constexpr const char *kFile = "zanachka.ini", *kCoins = "MONEY", *kDevice = "IDIDHASH";

static bool holdsCoins(const Dictionary<std::string>& data) {
    return data.has(kDevice) && wholeNumber(data.get(kCoins));
}

// The game never takes a key out of this file, so one that only the copy has was lost. And whoever
// brings the file of another device brings other coins.
static bool isDamaged(const Dictionary<std::string>& data, const Dictionary<std::string>& copy) {
    if (!holdsCoins(copy)) return data.has(kCoins) && !holdsCoins(data);
    const auto isLost = [&](const auto& pair) {
        const std::string* value = data.find(pair.first);
        return !value || (wholeNumber(pair.second) && !wholeNumber(*value));
    };
    return std::ranges::any_of(copy, isLost) ||
           (data.get(kCoins) == copy.get(kCoins) && data.get(kDevice) != copy.get(kDevice));
}

CoinFile::CoinFile(World& world) : world_(world) {
    if (isDamaged(load(), world.shared<IniFile>().LoadCopy(kFile)) && !world.files.setAside(kFile))
        setNumber(kCoins, 0);
}

// Price labels ask in every frame: the file is taken apart once after each change.
int CoinFile::coins() const {
    if (auto text = world_.files.read(kFile); text != text_) {
        text_ = std::move(text);
        coins_ = number(kCoins);
    }
    return coins_;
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

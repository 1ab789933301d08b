#pragma once
// "zanachka.ini": the player's coins and the week's score, on this device only.
#include <string>
#include <string_view>

#include "core/Dictionary.h"

class World;

class CoinFile {
public:
    static constexpr const char* OLD_PREFERENCE = "MONEY";  // where old versions kept the coins

    explicit CoinFile(World& world) : world_(world) {}

    // Always read from the file, any value is kept. A file that can't be read or written is told in
    // the log; reading it gives 0.
    int coins() const;
    void save(int coins);
    int add(int coins);  // of a purchase: throws when they could not be kept

    // What else is kept there.
    Dictionary<std::string> load() const;
    void append(const Dictionary<std::string>& pairs);
    int number(std::string_view key) const;  // 0 in a file without a device
    void setNumber(std::string_view key, int value);
    std::string userId() const;

private:
    World& world_;
};

int saturatedSum(int a, int b);

#pragma once
// What is paid for with money while a profile is on its way from the account server, or waits for
// the menu. It comes on top of that profile, in a later run as well if the game was killed.
#include <string>

class World;

class PaidMeanwhile {
public:
    explicit PaidMeanwhile(World& world) : world_(world) {}

    void note(int coins);
    void note(const std::string& product);  // a helicopter
    void forget();                          // an account has it, with all that is on this phone
    void handOver();

private:
    bool awaitsProfile() const;

    World& world_;
};

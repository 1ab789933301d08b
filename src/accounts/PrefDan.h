#pragma once
// What a player owns and has reached, as texts by key: so it goes to the account server and comes
// back.
#include <variant>

#include "services/LoginMailManager.h"

class World;

class PrefDan {
public:
    explicit PrefDan(World& world) : world_(world) {}

    void loadAll();      // gathers the profile into pref_dic; what is not stored is not in it
    void doAllMatrix();  // fills dic_matrix and dic_oname

    // False when anything in it makes no sense. Keys that the game does not know don't count.
    bool accepts(const LoginMailManager::Profile& received);
    void apply(const LoginMailManager::Profile& received);  // in place of what is on this device

private:
    using Value = std::variant<int, float, std::string>;
    std::map<std::string, Value> valuesOf(const LoginMailManager::Profile& received);

    World& world_;
};

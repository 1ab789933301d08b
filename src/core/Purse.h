#pragma once
// Pays with the player's coins. The balance in the coin store counts; the profile shows it. Without
// a profile nothing is for sale, since no balance could be trusted.
#include "graph/graph.h"

class Purse {
public:
    explicit Purse(LogicGraph& graph) : graph_(graph), profile_(graph, "_PlayerDATA") {}

    bool open() const;         // the profile is there
    bool affords(int price);   // reads the balance anew
    void pay(int price);       // once affords() has said yes
    void noteBalanceBefore();  // for the report of a purchase
    int balance() const;
    int earned() const;  // in this stage

private:
    LogicGraph& graph_;
    NamedObject profile_;
};

std::string coinText(int coins);  // as labels show them: "@" is drawn as a coin

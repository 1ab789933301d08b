#pragma once
// What fights against bosses share: knowing when all of it is gone, and ending the stage.
#include <utility>

#include "graph/library.h"

// One pass over a list of objects, an entry per update: those that no longer exist leave the list.
class SurvivorWalk {
public:
    struct Answers {
        Action emptied = {};  // the last entry has left the list
        Action done = {};     // the pass is over
    };
    SurvivorWalk(LogicGraph& graph, ObjectList& list, Answers answers);

    void begin() { walk_.begin(list_); }

private:
    void look(ObjectRef entry);

    ObjectList& list_;
    Answers answers_;
    ForEach<ObjectRef> walk_;
};

// The end of a stage that is won over a boss: what still lies about flies to the player first.
class StageEnd {
public:
    explicit StageEnd(LogicGraph& graph);

    void callPickupsAndWin();
    void finish(bool won);  // at once

private:
    LogicGraph& graph_;
    NamedObject profile_;
    ForEach<ObjectRef> pickups_;
};

// Coins that spring from a place, one per frame. Each is a signal to the graph itself, which
// answers "SPAWN REWARD" with a step.
class CoinShower {
public:
    CoinShower(LogicGraph& graph, const ObjectRef& source, Action over);

    void begin(int pickups, int money);  // money: what they add to the player's earnings
    void step();

private:
    LogicGraph& graph_;
    const ObjectRef& source_;
    Action over_;
    NamedObject profile_;
    int steps_ = 0, limit_ = 0;
    Delay next_;
};

#pragma once
// One piece of advertising after a stage: a poster for another game, or the film of a network.
#include "graph/steps.h"

class AdvertisingBreak {
public:
    // services: carries the remote configuration. curtain: shown while a film is awaited.
    AdvertisingBreak(LogicGraph& graph, const ObjectRef& services, const ObjectRef& curtain,
                     Action over);

    void decide();
    bool due() const { return due_; }
    void show();

private:
    void showService();
    void showSecondNetwork();
    void cover();  // while a film is awaited, but not for ever: a network may never answer
    bool mayWait() const;
    void awaitPoster();
    void awaitService();
    void awaitSecondNetwork();
    void filmOver();

    LogicGraph& graph_;
    const ObjectRef &services_, &curtain_;
    Action over_;
    bool due_ = false;
    double patience_ = 0;  // until then, in game time
    ObjectRef firstNetwork_, secondNetwork_, poster_;
    Delay posterPause_, servicePause_, networkPause_;
};

#pragma once
// One piece of advertising after a stage: a poster for another game, or the film of a network.
#include "graph/steps.h"
#include "interface/Patience.h"

class AdvertisingBreak {
public:
    // services: carries the remote configuration. curtain: shown while a film is awaited.
    AdvertisingBreak(LogicGraph& graph, const ObjectRef& services, const ObjectRef& curtain,
                     Action over);

    void prepare();  // a moment later it is decided: "IAM"
    void decide();
    bool due() const { return due_; }
    void show();

private:
    void showService();
    void showSecondNetwork();
    void cover();  // while a film is awaited
    void awaitPoster();
    void awaitService();
    void awaitSecondNetwork();
    void filmOver();

    LogicGraph& graph_;
    const ObjectRef &services_, &curtain_;
    Action over_;
    bool due_ = false;
    Patience patience_;
    ObjectRef firstNetwork_, secondNetwork_, poster_;
    Delay decisionPause_, posterPause_, servicePause_, networkPause_;
};

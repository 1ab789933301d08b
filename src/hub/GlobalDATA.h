#pragma once
// The hub's start: language, session count, remote configuration, prices, store. Once a run, on an
// object that outlives all scenes.
#include "graph/holder.h"
#include "graph/steps.h"

class GlobalDATA final : public LogicGraph {
public:
    GlobalDATA();

    NamedObject FACEBOOK{*this, "_FACEBOOK"};
    ObjectRef ZezeDevo;  // carries the remote configuration and the stage counters
    NamedObject IAP{*this, "_IAP"};
    NamedObject KTAppRater{*this, "KTAppRater"};
    bool GLOBAL_DATA_IS_INITED = false;  // the start is over
    bool IsSales_show = false;           // coin packs are on sale
    int SESSION_COUNT = 1;               // number of this session

    EXPOSE(FACEBOOK, ZezeDevo, IAP, GLOBAL_DATA_IS_INITED, IsSales_show, KTAppRater, SESSION_COUNT)

private:
    void begin();
    void countSession();
    void awaitRemoteParameters();
    void configure();

    NamedObject login_{*this, "FACEBOOK"};
    int checks_ = 0;  // for the remote parameters
    Delay pause_{*this, [this] { awaitRemoteParameters(); }};
};

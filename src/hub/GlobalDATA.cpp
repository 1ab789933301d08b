#include "hub/GlobalDATA.h"

#include "core/CoinFile.h"
#include "graph/library.h"
#include "services/CheckInternet.h"
#include "services/DUreManager.h"
#include "services/DUreManagerStat.h"
#include "services/SKConst.h"
#include "services/SKEventListener.h"
#include "services/social.h"

static const GraphType<GlobalDATA> type{"GlobalDATA"};

GlobalDATA::GlobalDATA() {
    onStart([this] { begin(); });
}

void GlobalDATA::begin() {
    sendSignal(*this, "initLang");
    write(login_, &FbLogin::myFbMyNamePhoto, FACEBOOK);
    write(login_, &FbLogin::myFbFriends, FACEBOOK);
    shared<CheckInternet>().getInternetConnect();
    switchOn(KTAppRater, Depth::withDescendants);
    countSession();
    awaitRemoteParameters();
}

void GlobalDATA::countSession() {
    constexpr const char* kKey = "SESSION_COUNT";
    Preferences& preferences = world().preferences();
    if (preferences.has(kKey)) SESSION_COUNT = saturatedSum(preferences.integer(kKey), 1);
    preferences.set(kKey, SESSION_COUNT);
}

void GlobalDATA::awaitRemoteParameters() {
    constexpr int kMostChecks = 20;
    const bool ready = shared<DUreManager>().init_global_param == 1;
    if (!shared<CheckInternet>().is_internet_connect || ready || ++checks_ >= kMostChecks)
        configure();
    else
        pause_.begin(0.2f);
}

void GlobalDATA::configure() {
    auto* configuration = ownerOn<DUreManagerStat_Component>(ZezeDevo);
    if (configuration) configuration->initDicStatGlobal();
    shared<DUreManagerStat>().getStaticDicGlobal();
    sendSignal(*this, "getHelicPrices");
    shared<SKConst>().initDicStat();
    if (auto* shop = ownerOn<SKEventListener_Component>(IAP)) shop->initParams();
    if (configuration) configuration->initDicStat();
    if (auto* counts = ownerOn<DUreManager_Component>(ZezeDevo)) counts->setDUreFullCointsBalance();
    if (configuration) IsSales_show = configuration->isSalesAvaible();
    sendSignal(*this, "initDaroduParam");
    GLOBAL_DATA_IS_INITED = true;
}

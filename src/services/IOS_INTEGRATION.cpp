#include "services/IOS_INTEGRATION.h"

#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "hub/GlobalVaraibles_Collection.h"
#include "language/LangManager.h"
#include "progress/MISSIONS_SETTINGS.h"
#include "services/DUreManager.h"
#include "services/DUreManagerStat.h"

static const GraphType<IOS_INTEGRATION> type{"IOS_INTEGRATION"};

namespace {
using Tables = GlobalVaraibles_Collection;
using Missions = MISSIONS_SETTINGS;

// In the order in which their texts are written.
const struct {
    Missions::Goals Missions::*goals;
    Missions::Texts Missions::*texts;
    bool Missions::*ready;
    std::string_view key;
} kMissionKinds[] = {
    {&Missions::missionsAA, &Missions::missionsAA_TEXT, &Missions::missionsAA_OK,
     AbstractLang::getMiniAchMetersInLevel()},
    {&Missions::missionsAX, &Missions::missionsAX_TEXT, &Missions::missionsAX_OK,
     AbstractLang::getMiniAchMetersInOneGo()},
    {&Missions::missionsBB, &Missions::missionsBB_TEXT, &Missions::missionsBB_OK,
     AbstractLang::getMiniDestroyEnemiesInLevel()},
    {&Missions::missionsBX, &Missions::missionsBX_TEXT, &Missions::missionsBX_OK,
     AbstractLang::getMiniDestroyEnemiesInOneGo()},
    {&Missions::missionsCC, &Missions::missionsCC_TEXT, &Missions::missionsCC_OK,
     AbstractLang::getMiniCollectCoinsInLevel()},
    {&Missions::missionsCX, &Missions::missionsCX_TEXT, &Missions::missionsCX_OK,
     AbstractLang::getMiniCollectCoinsInOneGo()},
};
}  // namespace

IOS_INTEGRATION::IOS_INTEGRATION()
    : pricePause_(*this, [this] { write(own(), &Tables::helicPrices_ok, true); }) {
    onSignal("initLang", [this] { chooseLanguage(); });
    onSignal("getHelicPrices", [this] { fetchPrices(); });
    onSignal("onStageStartDURE", [this] { reportStageStart(); });
    onSignal("initDaroduParam", [this] { destroy(VUNGLE); });
}

// --- texts

void IOS_INTEGRATION::chooseLanguage() {
    shared<LangManager>().initLang();
    languagePause_.begin(0.05f);
}

void IOS_INTEGRATION::writeBriefings() {
    write(own(), &Tables::brifStages, shared<LangManager>().getMasBrif());
    write(own(), &Tables::brifStages_ok, true);
    missions_ = spawnAt(*this, "Missions", "CHALANGES_SETTINGS", {}, {}, {}, "CHALANGES_SETTINGS");
    missionKind_ = 0;
    writeMissions();
}

void IOS_INTEGRATION::writeMissions() {
    goals_.begin(read(missions_, kMissionKinds[missionKind_].goals));
}

void IOS_INTEGRATION::addMissionText(Vec3 goal) {
    constexpr int kLettersInLine = 40;
    const auto& kind = kMissionKinds[missionKind_];
    if (auto* missions = graphOn<Missions>(missions_))
        (missions->*kind.texts)
            .push_back(shared<LangManager>().getTextByKeyWithValAndMax(kind.key, toInt(goal.x),
                                                                       kLettersInLine));
}

void IOS_INTEGRATION::endMissionKind() {
    write(missions_, kMissionKinds[missionKind_].ready, true);
    if (++missionKind_ < std::size(kMissionKinds)) writeMissions();
}

// --- prices and reports

void IOS_INTEGRATION::fetchPrices() {
    const auto prices = shared<DUreManagerStat>().getHelicPrices();
    if (auto* tables = graphOn<Tables>(own()))
        tables->helicPrices.insert(tables->helicPrices.end(), prices.begin(), prices.end());
    pricePause_.begin(0.2f);
}

void IOS_INTEGRATION::reportStageStart() {
    const PlayerDATA* player = graphOn<PlayerDATA>(findObject(*this, "_PlayerDATA"));
    auto* counts = ownerOn<DUreManager_Component>(ZezeDevo);
    if (player && counts)
        counts->setDUreStartStageEvent(player->STAGE_NUMBER, player->COINS_BALANCE,
                                       player->RANK_CURENT);
}

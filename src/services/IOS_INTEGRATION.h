#pragma once
// The hub's answers to signals: texts in the player's language, helicopter prices, reports.
#include "graph/holder.h"
#include "graph/steps.h"

class IOS_INTEGRATION final : public LogicGraph {
public:
    IOS_INTEGRATION();

    NamedObject VUNGLE{*this, "VUNGLE"};       // video advertisements
    NamedObject ZezeDevo{*this, "_ZezeDevo"};  // remote configuration and stage counters

    static void expose(Exposed<IOS_INTEGRATION>& values) {
        values("VUNGLE", &IOS_INTEGRATION::VUNGLE);
        values("_ZezeDevo", &IOS_INTEGRATION::ZezeDevo);
    }

private:
    void chooseLanguage();
    void writeBriefings();
    void writeMissions();
    void addMissionText(Vec3 goal);
    void endMissionKind();
    void fetchPrices();
    void reportStageStart();

    NamedObject missions_{*this, "CHALANGES_SETTINGS"};
    size_t missionKind_ = 0;
    Delay languagePause_{*this, [this] { writeBriefings(); }};
    ForEach<Vec3> goals_{*this, [this](Vec3 goal) { addMissionText(goal); },
                         [this] { endMissionKind(); }};
    Delay pricePause_;
};

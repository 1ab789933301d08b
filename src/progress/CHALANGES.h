#pragma once
// The small missions of the chosen stage: three at a time, with the rank that they lead to. Sits in
// the menu's missions window and in the results, which are there, unseen, during the flight.
#include <memory>
#include <string>
#include <vector>

#include "graph/holder.h"
#include "graph/steps.h"

class RankRow;

class CHALANGES final : public LogicGraph {
public:
    using Texts = std::vector<std::string>;
    CHALANGES();
    ~CHALANGES() override;

    ObjectList taskSlots;   // each holds its mission's button, or the mark of a finished one
    Texts STAGEMIS_ACTIVE;  // one a slot
    Texts STAGEMIS_DONE;
    std::string S_M_ACTIVE_VALUE;  // the active ones as they are stored
    std::string ResourcePath;      // where the button being made comes from
    bool IN_MAIN_MENU = false;
    NamedObject RANK_NUMBER{*this, "RANK_NUMBER"};
    ObjectList RankSlots;       // a mark for every point toward the next rank
    ObjectList STAGES_BUTTONS;  // told when the rank is shown
    std::string STAGE_MISSIONS = "STAGE 1";
    ObjectRef MISSIONS_LIST;                   // all missions of the stage
    std::string MISSION_NUMBER, MISSION_TYPE;  // of the button being made

    EXPOSE(taskSlots, STAGEMIS_ACTIVE, STAGEMIS_DONE, S_M_ACTIVE_VALUE, ResourcePath, IN_MAIN_MENU,
           RANK_NUMBER, RankSlots, STAGES_BUTTONS, STAGE_MISSIONS, MISSIONS_LIST, MISSION_NUMBER,
           MISSION_TYPE)

    void replaceActive(const std::string& entry, const std::string& next);
    void storeActive();

private:
    void findData();
    void load();
    void findStage();
    Texts storedActive() const;
    void recallReward();
    void loadStage();
    void choose();
    void replaceFinished();
    void dropFinished();
    void fillSlots();
    void fill(ObjectRef slot, const std::string& entry);
    void placeMission(ObjectRef slot, const std::string& entry);
    void placeReward(ObjectRef slot);
    void readName(const std::string& entry);

    std::unique_ptr<RankRow> rank_;
    NamedObject data_{*this, "CHALANGES_DATA"};
    std::string stage_;

    Delay firstLoad_;
    ForEach<ObjectRef> clearing_;    // the slots, after a change of stage
    ForEach<std::string> choosing_;  // the missions that are given
    Delay chosen_;
};

#pragma once
// The offer to bring a destroyed helicopter back: free at first, later for coins.
#include "core/Purse.h"
#include "core/SlowMotion.h"
#include "core/StageOutcome.h"
#include "graph/holder.h"
#include "graph/steps.h"

class REVIVE final : public LogicGraph {
public:
    REVIVE();

    float reviveTime = 5;  // time to decide, in lengths of the fade
    float fadeTime = 0.3;  // seconds
    int Free_Revive_Count = 3;
    int PRICE = 0;  // coins
    NamedObject Z_PRICE{*this, "PRICE"};
    NamedObject Z_PROGRESS{*this, "PROGRESS"};  // the time that is left

    EXPOSE(reviveTime, fadeTime, Free_Revive_Count, PRICE, Z_PRICE, Z_PROGRESS)

private:
    void setPrice();
    void decide();
    void takeRevive();
    void openStore();
    void watchStore();
    void lookAgain();
    void expire();
    void answer(const char* signal);
    void close();
    void withdraw();
    void fade(float alpha);

    NamedObject hub_{*this, "_GlobalDATA"};
    Purse purse_{*this};
    StageOutcome outcome_{*this};
    ObjectRef store_;
    bool free_ = false, answered_ = false, covered_ = false;

    SlowMotion slow_{*this};  // whatever boost or boss ends meanwhile, the offer keeps its time
    Delay crashSeen_;
    NextUpdate storeOpened_;
    Interpolate<float> fadeIn_;
    Interpolate<Vec3> countdown_;
    Interpolate<float> fadeOut_;
    Delay storeCheck_;
};

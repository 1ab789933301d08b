#pragma once
// How the stage ends. It is settled once, in the moment of the deed, and the first word counts.
// From then on nothing hurts, nothing is sold and no time runs out; whoever would do that asks
// here.
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "graph/graph.h"

using Deed = std::function<bool()>;  // true once it is done

// What the player's profile keeps of it.
class OutcomeRecord {
public:
    enum Word : uint8_t { open, won, lost };

    Word word();          // looks at the deeds first
    Word say(Word word);  // the first word counts
    void watch(std::weak_ptr<const Deed> deed) { deeds_.push_back(std::move(deed)); }

private:
    Word word_ = open;
    std::vector<std::weak_ptr<const Deed>> deeds_;
};

// The closing banner and the results name the reason, a word of assets/words.json, though the
// helicopter may be unhurt.
void nameLoss(const LogicGraph& graph, const char* reason);

class StageOutcome {
public:
    // victory: for who notices it by looking from time to time. Whoever asks looks too, so nothing
    // comes between the deed and its effect.
    explicit StageOutcome(LogicGraph& graph, Deed victory = {});

    bool settled() const { return word() != OutcomeRecord::open; }
    bool won() const { return word() == OutcomeRecord::won; }
    bool win() { return say(OutcomeRecord::won); }    // false: the stage is lost already
    bool lose() { return say(OutcomeRecord::lost); }  // false: it is won already

private:
    OutcomeRecord::Word word() const;
    bool say(OutcomeRecord::Word word);

    NamedObject profile_;
    std::shared_ptr<const Deed> victory_;
};

// Flies along with the player for a few seconds and sweeps a laser before itself.
#include "graph/library.h"

namespace {
class UNIT_KAMIKLASER final : public LogicGraph {
public:
    UNIT_KAMIKLASER() {
        onStart([this] { attack(); });
    }

    std::string LASER_TYPE;  // in "Bullets"
    float LIFE_TIME = 3;     // seconds

    EXPOSE(LASER_TYPE, LIFE_TIME)

private:
    void attack() {
        setParent(own(), frame_);
        laser_ = spawn(*this, "Bullets", LASER_TYPE, own());
        setParent(laser_, frame_);
        life_.begin(LIFE_TIME);
    }

    NamedObject frame_{*this, "_PlayerControls"};
    ObjectRef laser_;
    Delay life_{*this, [this] { destroy({own(), laser_}); }};
};

const GraphType<UNIT_KAMIKLASER> type{"UNIT_KAMIKLASER"};
}  // namespace

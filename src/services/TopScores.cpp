#include "services/TopScores.h"

#include "engine/log.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "services/LoginMailManager.h"

namespace {
// Hears the answers.
class TopScores_Component final : public Component {
    void enable() override {
        auto& scores = world().shared<TopScores>();
        success_ =
            scores.onsendTopScoresResponseSuccess.join([this](const Players& table, int player) {
                world().log.info("lp count: " + std::to_string(table.size()) +
                                 " u index: " + std::to_string(player));
            });
        failure_ =
            scores.onsendTopScoresResponseFailed.join([this] { world().log.info("failed"); });
    }
    void disable() override {
        world().shared<TopScores>().onsendTopScoresResponseSuccess.leave(success_);
        world().shared<TopScores>().onsendTopScoresResponseFailed.leave(failure_);
    }

    int success_ = 0, failure_ = 0;
};
const PlainComponent<TopScores_Component> scores{"TopScores"};
const PlainComponent<Ldrd> relay{"Ldrd"};
}  // namespace

void Ldrd::enable() {
    auto& scores = world().shared<TopScores>();
    withAccount_ = scores.onsendGetTopScoresServer.join([this](int score, bool cheated) {
        auto& leaderboard = world().shared<TopScores>().leaderboard;
        if (leaderboard)
            leaderboard->post(score, cheated, world().shared<LoginMailManager>().key_serv_pass);
    });
    without_ = scores.onsendGetTopScoresServerNoPass.join([this](int score, bool cheated) {
        auto& leaderboard = world().shared<TopScores>().leaderboard;
        if (leaderboard) leaderboard->post(score, cheated, "");
    });
}

void Ldrd::disable() {
    world().shared<TopScores>().onsendGetTopScoresServer.leave(withAccount_);
    world().shared<TopScores>().onsendGetTopScoresServerNoPass.leave(without_);
}

void Ldrd::sendSuccess(World& world, const Players& table, int player) {
    world.log.info("send Sc");
    world.shared<TopScores>().onsendTopScoresResponseSuccess.raise(table, player);
}

void Ldrd::sendFailed(World& world) {
    world.shared<TopScores>().onsendTopScoresResponseFailed.raise();
}

#include "services/Indexer.h"

#include "core/CoinFile.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "services/ABM.h"
#include "services/DUreManagerStat.h"

static constexpr const char *APP_SESSION_COUNT = "SESSION_COUNT",
                            *PREF_ACH_FUN_NAME = "ACH_FUN_TIME", *kForegroundTime = "ssstmr";

bool Indexer::isIOSplatform() const { return world_.device().platform == "ios"; }

int Indexer::getAppSession() const { return world_.preferences().integer(APP_SESSION_COUNT); }

void Indexer::setAppSession(int app_session_count) {
    world_.preferences().set(APP_SESSION_COUNT, app_session_count);
}

int Indexer::increaseAppSession() {
    const int count = saturatedSum(getAppSession(), 1);
    setAppSession(count);
    return count;
}

int Indexer::getFunTime() const { return world_.preferences().integer(PREF_ACH_FUN_NAME); }

void Indexer::setFunTime(int all_time, int save_time) {
    if (all_time > save_time)
        world_.preferences().set(PREF_ACH_FUN_NAME,
                                 saturatedSum(getFunTime(), all_time - save_time));
}

namespace {

constexpr int64_t kTicksPerSecond = 10000000;
constexpr int64_t SUBTRACT_DIF_COUNT_SECONDS = 900;

// Hears when the game goes to the background, comes back and ends. Dates are ticks of the clock.
class SessionWatch final : public Component {
    void start() override {
        session_timer_date = now();
        auto& achievements = world().shared<ABM>();
        if (!achievements.isAch(ABM::FAN)) achievements.setAch(ABM::FAN, sessions().getFunTime());
    }

    void applicationPaused(bool pauseStatus) override {
        if (pauseStatus) {
            addPlayTime();
            oldDate = now();
            session_timer_counter += now() - session_timer_date;
            return;
        }
        if (now() - oldDate > SUBTRACT_DIF_COUNT_SECONDS * kTicksPerSecond) {
            sessions().increaseAppSession();
            world().shared<DUreManagerStat>().game_count = 0;
            sessions().onfromTrei.raise();
        }
        session_timer_date = now();
    }

    void applicationQuits() override {
        addPlayTime();
        world().preferences().set(kForegroundTime,
                                  static_cast<int>(session_timer_counter / kTicksPerSecond));
    }

    void addPlayTime() {
        const int all_time = static_cast<int>(world().clock.time());
        sessions().setFunTime(all_time, save_time);
        save_time = all_time;
    }

    Indexer& sessions() { return world().shared<Indexer>(); }
    int64_t now() const { return world().clock.ticks(); }

    int64_t oldDate = 0;                // of the last pause; none: long ago
    int64_t session_timer_date = 0;     // since when the game is in front
    int64_t session_timer_counter = 0;  // how long it was, up to the last pause
    int save_time = 0;                  // game time that is counted already
};

const PlainComponent<SessionWatch> type{"Indexer"};

}  // namespace

// One of the thieves: it drives in, calls enemies and drains coins until its tank is full.
// Destroyed before that, it gives back what it took.
#include "bosses/thieves/BOSS_STAGE14.h"
#include "combat/units.h"

namespace {
constexpr Vec3 kEmpty{1, 128, 1}, kFull{1000, 128, 1};

class BOSS_STAGE14_TANK final : public LogicGraph {
public:
    BOSS_STAGE14_TANK();

    int Health = 0;
    WatchedObject UnitCollider{*this};
    ObjectList ShowDamage_On;
    ObjectRef HP_CONT, HP_ART, FUEL_CONT, FUEL_ART;  // the two bars and what fills them
    float FUEL_TIME = 10;                            // seconds until it is full
    int MONEY_TO_EAT = 5000, COLLECTED_MONEY = 0;
    ObjectRef BOSS_CONTROLLER, MAIN_UNIT;
    std::vector<std::string> WAVES_LIST;
    std::string WAVES_PATH;
    bool CYCLE = true;
    std::string DeathExplosionType = "ExplosionBig", Bonus = "Points";
    int Bonus_COUNT = 3;

    EXPOSE(Health, UnitCollider, ShowDamage_On, HP_CONT, HP_ART, FUEL_CONT, FUEL_ART, FUEL_TIME,
           MONEY_TO_EAT, COLLECTED_MONEY, BOSS_CONTROLLER, MAIN_UNIT, WAVES_LIST, WAVES_PATH, CYCLE,
           DeathExplosionType, Bonus, Bonus_COUNT)

private:
    void begin();
    void steal();
    void leaveFull();
    void stop();

    void survived();
    void explodeAtLast();
    void retire();
    void giveBack();

    int coins() const { return read(BOSS_CONTROLLER, &BOSS_STAGE14::MONEY); }
    void setCoins(int coins) { write(BOSS_CONTROLLER, &BOSS_STAGE14::MONEY, coins); }
    void callNext() { sendSignal(*this, "SPAWN_NEXT_BOSS", BOSS_CONTROLLER); }

    NamedObject spawner_{*this, "_SPAWNER"};
    int fullHealth_ = 0;
    int coinsBefore_ = 0;  // before it began to take or to give
    bool destroyed_ = false, full_ = false;
    Gate whole_;

    BonusDrop bonuses_{*this};
    CoinShower returned_{*this, MAIN_UNIT, [] {}, CoinShower::toThePlayer};
    ClipPlay entry_{*this, [this] {
                        sendSignal(*this, "S");
                        sendSignal(*this, "GTR");
                    }};
    ClipPlay exit_{*this, [this] { destroy(own()); }};
    // In the order in which they run.
    Interpolate<Vec3> fuel_{*this,
                            {.bound = [this](Vec3 size) { setScale(FUEL_ART, size); },
                             .finished = [this] { leaveFull(); }}};
    WaveSequence waves_{*this, WAVES_LIST, CYCLE, 0.2f};
    HitFlash flash_{*this, [this] { return ShowDamage_On; }, {.depth = Depth::alone}};
    Hits hits_{*this,
               UnitCollider,
               Health,
               flash_,
               {.survived = [this](ObjectRef) { survived(); },
                .killed = [this](ObjectRef) { colliderGone_.begin(UnitCollider); }}};
    Destroyer colliderGone_{*this, [this] { explodeAtLast(); }};
    Interpolate<int> theft_{*this, {.bound = [this](int taken) {
                                COLLECTED_MONEY = taken;
                                setCoins(wrapSubtract(coinsBefore_, taken));
                            }}};
    Interpolate<int> return_{
        *this,
        {.bound = [this](int given) { setCoins(wrapAdd(coinsBefore_, given)); },
         .finished = [this] { destroy(own()); }}};
};

const GraphType<BOSS_STAGE14_TANK> type{"BOSS_STAGE14_TANK"};

BOSS_STAGE14_TANK::BOSS_STAGE14_TANK() {
    onStart([this] { begin(); });
    onLateStart([this] { entry_.begin(MAIN_UNIT, "ST14_BOSS_IN"); });
    onPerFrame([this] {
        if (!destroyed_)
            setAngles(HP_CONT, {0, 180, 0});
        else if (whole_.pass())
            retire();
    });
    onSignal("S", [this] { waves_.step(WAVES_PATH, spawner_); });
    onSignal("GTR", [this] { steal(); });
    onSignal("STOP", [this] { stop(); });
    onSignal("RETURN", [this] { giveBack(); });
    onSignal("SPAWN REWARD", [this] { returned_.step(); });
}

void BOSS_STAGE14_TANK::begin() {
    waves_.count();
    fullHealth_ = Health;
    if (!MAIN_UNIT) tellMissing(*this, "its vehicle MAIN_UNIT");
    if (!graphOn<BOSS_STAGE14>(BOSS_CONTROLLER))
        tellMissing(*this, "the boss whose coins it steals in BOSS_CONTROLLER");
}

void BOSS_STAGE14_TANK::steal() {
    switchOn(ObjectList{FUEL_CONT, UnitCollider, HP_CONT}, Depth::withDescendants);
    fuel_.begin(kEmpty, kFull, FUEL_TIME);
    coinsBefore_ = coins();
    theft_.begin(0, MONEY_TO_EAT, FUEL_TIME);
}

void BOSS_STAGE14_TANK::leaveFull() {
    full_ = true;
    switchOff(ObjectList{FUEL_CONT, UnitCollider, HP_CONT}, Depth::withDescendants);
    if (!MAIN_UNIT) return;
    exit_.begin(MAIN_UNIT, "ST14_BOSS_OUT");
    callNext();
}

void BOSS_STAGE14_TANK::stop() {
    fuel_.stop();
    theft_.stop();
}

// --- destroyed

void BOSS_STAGE14_TANK::survived() {
    switchOn(HP_CONT, Depth::withDescendants);
    setLayer(HP_CONT, layer::interface, Depth::withDescendants);
    const float left = divide(*this, static_cast<float>(Health), static_cast<float>(fullHealth_));
    setScale(HP_ART, {left, left, left});
}

void BOSS_STAGE14_TANK::explodeAtLast() {
    spawn(*this, "_explosions", DeathExplosionType, MAIN_UNIT);
    bonuses_.drop(Bonus, Bonus_COUNT, MAIN_UNIT);
    destroyed_ = true;
    waves_.stop();
}

void BOSS_STAGE14_TANK::retire() {
    sendSignal(*this, "STOP");
    switchOff(MAIN_UNIT, Depth::withDescendants);
    waves_.stop();
    if (full_) return;  // it was on its way out, and has called the next one
    sendSignal(*this, "RETURN");
    callNext();
}

// Coins spring out of the wreck, so that everybody sees why there is more to win again.
void BOSS_STAGE14_TANK::giveBack() {
    constexpr int kCoinsPerPickup = 300;
    returned_.begin(COLLECTED_MONEY / kCoinsPerPickup, 0);
    coinsBefore_ = coins();
    return_.begin(0, COLLECTED_MONEY, 1);
}
}  // namespace

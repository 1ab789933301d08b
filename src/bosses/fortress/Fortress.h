#pragma once
// A fortress of many units: its guns fire in five groups, and it falls when all that are marked as
// its aims are destroyed.
#include "bosses/Arena.h"
#include "bosses/GunGroups.h"
#include "combat/bosses.h"

class Fortress : public LogicGraph, public GunLists {
public:
    ObjectList AIMS_TO_BE_DESTROYED;
    bool BOSS_DESTROYED = false;
    ObjectRef HEART;            // the last of its aims, shut until the others are gone
    ObjectRef SPAWN_CONTAINER;  // holds the waves that it sends
    ObjectRef Z_MESH, Z_Actor;  // read by nothing

protected:
    explicit Fortress(std::vector<std::string> unitComponents);

    template <class Boss>
    static void exposeShared(Exposed<Boss>& values) {
        using Shared = Fortress;
        exposeGuns(values);
        values.template all<&Shared::AIMS_TO_BE_DESTROYED, &Shared::BOSS_DESTROYED, &Shared::HEART,
                            &Shared::SPAWN_CONTAINER, &Shared::Z_MESH, &Shared::Z_Actor>();
    }

    virtual void arrive() = 0;  // beside the opening of the arena

private:
    void begin();
    void wakeUnits();
    void openFire();
    void count();
    void openHeart();
    void fall();
    void awaitWaves();

    const std::vector<std::string> unitComponents_;
    bool fighting_ = false;
    Gate heartOpens_;

    Arena arena_{*this, [this] { wakeUnits(); }};
    Delay firstOrder_{*this, [this] { openFire(); }};
    GunGroups guns_{*this, *this, BOSS_DESTROYED, GunGroups::goesOn};
    SurvivorWalk aims_{
        *this, AIMS_TO_BE_DESTROYED, {.emptied = [this] { fall(); }, .done = [this] { count(); }}};
    Delay waves_{*this, [this] { awaitWaves(); }};
    StageEnd end_{*this, [this] { return fighting_ && allGone(AIMS_TO_BE_DESTROYED); }};
};

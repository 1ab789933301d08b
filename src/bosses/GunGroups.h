#pragma once
// Five groups of guns that fire one after another, with a pause after each. A group whose guns are
// all gone is passed over.
#include <deque>

#include "graph/library.h"

// Base of the bosses that have them: what scenes set.
struct GunLists {
    ObjectList GUNS_1, GUNS_2, GUNS_3, GUNS_4, GUNS_5;
    float GUNS_1_2_INTERVAL = 1, GUNS_2_3_INTERVAL = 1, GUNS_3_4_INTERVAL = 1,
          GUNS_4_5_INTERVAL = 1, GUNS_5_1_INTERVAL = 1;  // seconds from one group to the next

    template <class Boss>
    static void exposeGuns(Exposed<Boss>& values) {
        using Guns = GunLists;
        values.template all<&Guns::GUNS_1, &Guns::GUNS_2, &Guns::GUNS_3, &Guns::GUNS_4,
                            &Guns::GUNS_5, &Guns::GUNS_1_2_INTERVAL, &Guns::GUNS_2_3_INTERVAL,
                            &Guns::GUNS_3_4_INTERVAL, &Guns::GUNS_4_5_INTERVAL,
                            &Guns::GUNS_5_1_INTERVAL>();
    }
    // Wakes what the guns are: turrets, spawners, vehicles.
    void switchOn(const std::vector<std::string>& components) const;
};

// "SHOOT" begins with the first group; "G1S" to "G5S" let a group fire: each gun hears "S".
class GunGroups {
public:
    enum Volley : uint8_t { breaksOff, goesOn };  // one that is under way when the boss falls
    GunGroups(LogicGraph& graph, GunLists& guns, const bool& bossDestroyed, Volley volley);

private:
    struct Group {
        Group(GunGroups& all, ObjectList& guns, const float& interval, int number);
        ObjectList& guns;
        const float& interval;
        std::string order;
        bool silent = false;
        ForEach<ObjectRef> volley;
        Delay pause;
    };
    void fireFrom(size_t group);
    void aim(Group& group, ObjectRef gun);

    LogicGraph& graph_;
    const bool& bossDestroyed_;
    Volley volley_;
    std::deque<Group> groups_;
};

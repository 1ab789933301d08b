#include "bosses/GunGroups.h"

#include <algorithm>

void GunLists::switchOn(const std::vector<std::string>& components) const {
    for (const ObjectList* guns : {&GUNS_4, &GUNS_1, &GUNS_2, &GUNS_3, &GUNS_5})
        switchComponents(*guns, components, true);
}

GunGroups::Group::Group(GunGroups& all, ObjectList& guns, const float& interval, int number)
    : guns(guns),
      interval(interval),
      order("G" + toText(number) + "S"),
      volley(all.graph_, [&all, this](ObjectRef gun) { all.aim(*this, gun); }),
      pause(all.graph_, [&all, number] { all.fireFrom(number); }) {}

GunGroups::GunGroups(LogicGraph& graph, GunLists& guns, const bool& bossDestroyed, Volley volley)
    : graph_(graph), bossDestroyed_(bossDestroyed), volley_(volley) {
    groups_.emplace_back(*this, guns.GUNS_1, guns.GUNS_1_2_INTERVAL, 1);
    groups_.emplace_back(*this, guns.GUNS_2, guns.GUNS_2_3_INTERVAL, 2);
    groups_.emplace_back(*this, guns.GUNS_3, guns.GUNS_3_4_INTERVAL, 3);
    groups_.emplace_back(*this, guns.GUNS_4, guns.GUNS_4_5_INTERVAL, 4);
    groups_.emplace_back(*this, guns.GUNS_5, guns.GUNS_5_1_INTERVAL, 5);
    graph.onSignal("SHOOT", [this] {
        if (!bossDestroyed_) fireFrom(0);
    });
    for (Group& group : groups_)
        graph.onSignal(group.order, [this, &group] {
            if (!bossDestroyed_) group.volley.begin(group.guns);
        });
}

void GunGroups::fireFrom(size_t group) {
    while (group < groups_.size() && groups_[group].silent) group++;
    if (group < groups_.size()) {
        sendSignal(graph_, groups_[group].order);
        groups_[group].pause.begin(groups_[group].interval);
    } else if (!std::ranges::all_of(groups_, &Group::silent)) {  // else nobody could fire any more
        sendSignal(graph_, "SHOOT");
    }
}

void GunGroups::aim(Group& group, ObjectRef gun) {
    if (!gun) {
        removeFirst(group.guns, gun);
        group.silent = group.guns.empty();
    } else if (!bossDestroyed_ || volley_ == goesOn) {
        sendSignal(graph_, "S", gun);
    }
}

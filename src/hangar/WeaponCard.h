#pragma once
// What the player sees of a weapon in the shop: name, damage bars, and the one button that counts.
#include <string>

#include "hangar/ComparedBars.h"

class WeaponCard {
public:
    static constexpr int kLevels = 3;

    // Finds its parts in a copy of "BUTTON_CONTENT"; a missing one is told, and false.
    bool open(const LogicGraph& graph, ObjectRef content, const std::string& weapon);

    void offer(int price);  // to a player whose rank allows it
    void lock(int rank);    // until then
    void endSale();
    void showOwned(bool mounted, bool complete);
    void showLevel(int level);
    void showUpgradePrice(int price);

    // Damage a second of what is mounted and of this one, as shares of the most there is. On the
    // card of what is mounted the second bar is its next level.
    void showDamage(float mounted, float own) { bars_.show(mounted, own); }
    // The same in figures; gain: what the next level adds.
    void showFigures(int damage, int gain, int mounted);

    ObjectRef rankLock() const { return rankLock_; }

private:
    void showForSale(bool open);

    ObjectRef sale_, saleBack_, price_, rankLock_, rank_;
    ObjectRef damage_, figures_, figure_, gain_;
    ComparedBars bars_{.height = 52, .behind = 3, .inFront = 6};
    ObjectRef equip_, upgrade_, upgradePrice_, complete_;
    ObjectList lit_, unlit_;  // a star for each level
};

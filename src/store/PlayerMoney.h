#pragma once
// The label that shows the coins whenever a shop's own buttons have sold some.
#include "engine/variables.h"

class PlayerMoney final : public Component {
public:
    ObjectRef label;

    static void expose(Exposed<PlayerMoney>& values) { values.all<&PlayerMoney::label>(); }
    static void UpdateMoney(World& world, int coins);  // on the label that started last

protected:
    void start() override;
    void destroyed() override;
};

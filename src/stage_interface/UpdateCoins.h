#pragma once
// Keeps a label at the player's coin balance.
#include "engine/component.h"
#include "engine/variables.h"

class UpdateCoins final : public Component {
public:
    ObjectRef label;

    static void expose(Exposed<UpdateCoins>& values) { values.all<&UpdateCoins::label>(); }

private:
    void enable() override { wantUpdates(true); }
    void start() override;
    void update() override;

    ObjectRef profile_;
};

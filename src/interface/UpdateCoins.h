#pragma once
// Keeps a label at the player's coins.
#include "engine/component.h"
#include "engine/variables.h"

class UpdateCoins final : public Component {
public:
    ObjectRef label;

    static void expose(Exposed<UpdateCoins>& values) { values.all<&UpdateCoins::label>(); }

protected:
    void enable() override;
    void start() override { show(); }
    void disable() override;

private:
    void show() const;

    int place_ = 0;  // among those who hear of changes
};

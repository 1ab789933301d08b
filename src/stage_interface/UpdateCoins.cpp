// Keeps a label at the player's coin balance.
#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

class UpdateCoins final : public Component {
public:
    ObjectRef label;

    static void expose(Exposed<UpdateCoins>& values) { values("label", &UpdateCoins::label); }

private:
    void enable() override { wantUpdates(true); }
    void start() override { profile_ = world().find("_PlayerDATA"); }
    void update() override {
        if (const auto* profile = graphOn<PlayerDATA>(profile_))
            write(label, &Label::text, "@" + toText(profile->PlayerMoney));
    }

    ObjectRef profile_;
};
static const PlainComponent<UpdateCoins> type{"UpdateCoins"};

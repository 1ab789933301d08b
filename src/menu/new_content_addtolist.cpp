// A badge. With "stage" in its name it tells of new stages, else of new weapons.
#include "graph/library.h"
#include "menu/new_content_available.h"

namespace {
class new_content_addtolist final : public LogicGraph {
public:
    new_content_addtolist() {
        onStart([this] {
            auto* badges = graphOn<new_content_available>(profile_);
            if (!badges) return;
            const bool stages = contains(nameOf(own()), "stage");
            (stages ? badges->new_stage_av : badges->new_ammo_av).push_back(own());
        });
    }

private:
    NamedObject profile_{*this, "_PlayerDATA"};
};

const GraphType<new_content_addtolist> type{"new_content_addtolist"};
}  // namespace

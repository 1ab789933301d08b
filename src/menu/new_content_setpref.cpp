// Where it appears, something new has come: the badges of the menu show. A new stage may also
// begin a sale.
#include "graph/library.h"
#include "services/DUreManagerStat.h"

namespace {
class new_content_setpref final : public LogicGraph {
public:
    new_content_setpref() {
        onStart([this] { announce(); });
    }

    std::string PREF = "NEWSTAGE";  // or "NEWAMMO"
    int send_int = 0;               // stage whose sale may begin

    EXPOSE(PREF, send_int)

private:
    void announce() {
        world().preferences().set(PREF, true);
        if (profile_) sendSignal(*this, "CNC", profile_);
        if (!contains(PREF, "NEWSTAGE")) return;
        // An empty signal, which nobody here answers.
        if (hub_) sendSignal(*this, "", hub_);
        if (auto* settings = ownerOn<DUreManagerStat_Component>(settings_))
            settings->startSalesBaner(send_int);
    }

    NamedObject profile_{*this, "_PlayerDATA"}, hub_{*this, "_GlobalDATA"},
        settings_{*this, "_ZezeDevo"};
};

const GraphType<new_content_setpref> type{"new_content_setpref"};
}  // namespace

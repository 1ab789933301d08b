// Scene data knows it as "price": the price on the label beside it is red while the player has too
// few coins, and a "panel group" that holds it fades to `cardLeft`.
#include "core/CoinFile.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

namespace {
constexpr Colour kTooDear{1, 0.62f, 0.55f, 1};

class Price final : public Component {
public:
    float cardLeft = 1;  // share of its opacity

    static void expose(Exposed<Price>& values) { values.all<&Price::cardLeft>(); }

protected:
    void wake() override {
        if (const auto* label = object().component<Label>()) usual_ = label->colour;
        wantUpdates(true);
    }
    void enable() override { update(); }
    void update() override {
        auto* label = object().component<Label>();
        if (!label) return;
        long price = 0;
        for (const char c : label->text)
            if (c >= '0' && c <= '9') price = std::min(price * 10 + (c - '0'), 10'000'000'000);
        const bool tooDear = price > world().shared<CoinFile>().coins();
        label->colour = tooDear ? kTooDear : usual_;
        if (cardLeft < 1) write(parentOf(&object()), &PanelGroup::alpha, tooDear ? cardLeft : 1);
    }

private:
    Colour usual_{1, 1, 1, 1};
};

const PlainComponent<Price> type{"price"};
}  // namespace

// Scene data knows it as "price": while the player has too few coins, the price on the label beside
// it is red, the `face` of its button loses its colour, and a "panel group" that holds it fades to
// `cardLeft`.
#include <algorithm>

#include "core/CoinFile.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

namespace {
constexpr Colour kTooDear{1, 0.62f, 0.55f, 1};
constexpr Colour kAsleep{0.13f, 0.21f, 0.29f, 1}, kAsleepEdge{0.31f, 0.41f, 0.5f, 1};

class Price final : public Component {
public:
    float cardLeft = 1;  // share of its opacity
    ObjectRef face;

    EXPOSE(cardLeft, face)

protected:
    void wake() override {
        if (const auto* label = object().component<Label>()) usual_ = label->colour;
        faceColour_ = read(face, &Sprite::colour);
        faceEdge_ = read(face, &Sprite::borderColour);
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
        write(face, &Sprite::colour, tooDear ? kAsleep : faceColour_);
        write(face, &Sprite::borderColour, tooDear ? kAsleepEdge : faceEdge_);
        if (cardLeft < 1) write(parentOf(&object()), &PanelGroup::alpha, tooDear ? cardLeft : 1);
    }

private:
    Colour usual_{1, 1, 1, 1}, faceColour_, faceEdge_;
};

const PlainComponent<Price> type{"price"};
}  // namespace

#include "menu/CoinLabel.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"

CoinLabel::CoinLabel(MainMenu& menu) : menu_(menu) {
    // Whoever pays or earns has stored the balance already.
    menu.onSignal("SPEND_MONEY",
                  [this] { write(menu_.MONEY, &Label::text, coinText(purse_.balance())); });
}

// Opens a page with more games; the menu and its settings are deaf until it is closed.
#include "graph/library.h"
#include "menu/MainMenu.h"
#include "services/advertising.h"
#include "settings/SETTINGS_WINDOW.h"

class B_MORE_GAMES_android final : public LogicGraph {
public:
    B_MORE_GAMES_android();
    EXPOSE(ADD_LOAD_TRIGGER)

    NamedObject ADD_LOAD_TRIGGER{*this, "ADD_LOAD_TRIGGER"};  // covers the menu meanwhile

private:
    void open();
    void awaitClose();
    void cover(bool covered);

    ObjectRef network_;
    Hold<bool> menuCovered_{*this};
    NamedObject settings_{*this, "SETTINGS_WINDOW"};
    Delay closeCheck_{*this, [this] { awaitClose(); }};
};

static const GraphType<B_MORE_GAMES_android> type{"B_MORE_GAMES_android"};

B_MORE_GAMES_android::B_MORE_GAMES_android() {
    onSignal("A", [this] { open(); });
}

void B_MORE_GAMES_android::open() {
    network_ = findObject(*this, "PlayHaven");
    if (!network_) return;
    cover(true);
    if (auto* network = ownerOn<PlayHavenEventListener>(network_)) network->showMoreGames();
    awaitClose();
}

void B_MORE_GAMES_android::awaitClose() {
    if (read(network_, &PlayHavenEventListener::is_close))
        cover(false);
    else
        closeCheck_.begin(0.5f);
}

void B_MORE_GAMES_android::cover(bool covered) {
    write(settings_, &SETTINGS_WINDOW::SHOWED, !covered);
    switchObject(ADD_LOAD_TRIGGER, covered, Depth::withDescendants);
    if (covered)
        menuCovered_.begin(master(), &MainMenu::IAP_SHOP, true);
    else
        menuCovered_.end();
}

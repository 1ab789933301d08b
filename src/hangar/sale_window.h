#pragma once
#include "graph/library.h"
#include "menu/MainMenu.h"
#include "services/SaleOffers.h"

// Opens the window of the helicopter that is on sale; false: there is none any more, or another
// window lies over the menu.
inline bool openSaleWindow(const LogicGraph& graph) {
    const ObjectRef menu = graph.master();
    auto& offers = graph.world().shared<SaleOffers>();
    if (read(menu, &MainMenu::IAP_SHOP) || !offers.isOn()) return false;
    return bool(spawnAt(graph, "SALES", offers.helicopter(), {-99562.24f, -99562.24f, 99999}));
}

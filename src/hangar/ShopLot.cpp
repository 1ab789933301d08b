// A place in the weapon shop: puts the weapon of its number there.
#include "graph/library.h"
#include "menu/MainMenu.h"

class ShopLot final : public LogicGraph {
public:
    ShopLot() {
        onStart([this] { fill(); }, On::master);
    }

    std::string LOT_type;    // "G" for guns, "M" for missiles
    std::string LOT_Curent;  // the weapon, "G3"

    EXPOSE(LOT_type, LOT_Curent)

private:
    void fill() {
        LOT_Curent = LOT_type + nameOf(own());
        const ObjectRef weapon = spawn(*this, "P_GUNS", LOT_Curent, own(), {}, LOT_Curent);
        setParent(weapon, own());
        auto* menu = graphOn<MainMenu>(master());
        if (menu && weapon) menu->AllShopLots.push_back(weapon);
    }
};

static const GraphType<ShopLot> type{"ShopLot"};

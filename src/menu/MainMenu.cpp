#include "menu/MainMenu.h"

#include "engine/device.h"
#include "engine/input.h"
#include "engine/sound/source.h"
#include "graph/library.h"
#include "menu/parts.h"

static const GraphType<MainMenu> type{"MainMenu"};

MainMenu::MainMenu() : parts_(std::make_unique<MenuParts>(*this)) {}
MainMenu::~MainMenu() = default;

bool MainMenu::answers() const { return loaded && world().findTagged("LoadingScreen").empty(); }
bool MainMenu::takesTouches() const { return !busy && !IAP_SHOP && answers(); }

// The same way on the glass of a coarse and of a fine screen.
bool MainMenu::fingerMoved() {
    const Device& screen = world().device();
    const auto step = static_cast<float>(std::min(screen.width, screen.height)) * 15 / 360;
    mouse_X_HELD = input().pointer().x;
    CanScroll_INT = toInt((mouse_X_DOWN - mouse_X_HELD) / step);
    return CanScroll_INT != 0;
}

void MainMenu::sound(const std::string& clip) {
    if (!clip.empty()) world().shared<Sounds>().play(*master(), clip);
}

std::string MainMenu::chosenStage() const { return world().preferences().text("STAGE", "1"); }

void MainMenu::expose(Exposed<MainMenu>& values) {
    values("Raycast_ScrollStart_pos", &MainMenu::Raycast_ScrollStart_pos);
    values("Raycast_Scroll_pos", &MainMenu::Raycast_Scroll_pos);
    values("AmmoRaycast_Scroll_pos", &MainMenu::AmmoRaycast_Scroll_pos);
    values("StagesPOS_X", &MainMenu::StagesPOS_X);
    values("StagesPOS_Y", &MainMenu::StagesPOS_Y);
    values("StagesPOS_Z", &MainMenu::StagesPOS_Z);
    values("CheckedShopButton", &MainMenu::CheckedShopButton);
    values("mouse_X_HELD", &MainMenu::mouse_X_HELD);
    values("CanScroll_INT", &MainMenu::CanScroll_INT);
    values("equipedGUN_OBJ", &MainMenu::equipedGUN_OBJ);
    values("equipedGUN_POS", &MainMenu::equipedGUN_POS);
    values("equipedMISS_OBJ", &MainMenu::equipedMISS_OBJ);
    values("equipedMISS_POS", &MainMenu::equipedMISS_POS);
    values("AllShopLots", &MainMenu::AllShopLots);
    values("MONEY", &MainMenu::MONEY);
    values("AmmoPOS_X", &MainMenu::AmmoPOS_X);
    values("AmmoPOS_Z", &MainMenu::AmmoPOS_Z);
    values("AmmoPOS_Y", &MainMenu::AmmoPOS_Y);
    values("AmmoScrollToX", &MainMenu::AmmoScrollToX);
    values("All_HELICLots", &MainMenu::All_HELICLots);
    values("s_stageScroll", &MainMenu::s_stageScroll);
    values("s_HelicShopIntro", &MainMenu::s_HelicShopIntro);
    values("s_HangarPressed", &MainMenu::s_HangarPressed);
    values("s_equipWeapon", &MainMenu::s_equipWeapon);
    values("s_WeaponScroll", &MainMenu::s_WeaponScroll);
    values("s_ExitHungar", &MainMenu::s_ExitHungar);
    values("s_HelicsScroll", &MainMenu::s_HelicsScroll);
    values("s_EuipHelic", &MainMenu::s_EuipHelic);
    values("mouse_X_DOWN", &MainMenu::mouse_X_DOWN);
    values("AmmoRaycast_ScrollStart_pos", &MainMenu::AmmoRaycast_ScrollStart_pos);
    values("RIGHT_SCROLL_BORDER", &MainMenu::RIGHT_SCROLL_BORDER);
    values("KRATNOE", &MainMenu::KRATNOE);
    values("s_stageSelected", &MainMenu::s_stageSelected);
    values("Z_AMMOButtons", &MainMenu::Z_AMMOButtons);
    values("Z_MapButtons", &MainMenu::Z_MapButtons);
    values("Z_HANGARButtons", &MainMenu::Z_HANGARButtons);
    values("Z_BoostsUpgrade", &MainMenu::Z_BoostsUpgrade);
    values("MAP_Stages", &MainMenu::MAP_Stages);
    values("MAP_Stages_BUTTONS", &MainMenu::MAP_Stages_BUTTONS);
    values("QUIT_WINDOW", &MainMenu::QUIT_WINDOW);
    values("IAP_SHOP", &MainMenu::IAP_SHOP);
    values("SETTINGS_WINDOW", &MainMenu::SETTINGS_WINDOW);
    values("MapSelectButton_hited", &MainMenu::MapSelectButton_hited);
    values("GlobalDATA", &MainMenu::GlobalDATA);
    values("ScrollToX", &MainMenu::ScrollToX);
}

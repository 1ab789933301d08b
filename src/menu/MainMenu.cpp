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
    values.all<&MainMenu::Raycast_ScrollStart_pos, &MainMenu::Raycast_Scroll_pos,
               &MainMenu::AmmoRaycast_Scroll_pos, &MainMenu::StagesPOS_X, &MainMenu::StagesPOS_Y,
               &MainMenu::StagesPOS_Z, &MainMenu::CheckedShopButton, &MainMenu::mouse_X_HELD,
               &MainMenu::CanScroll_INT, &MainMenu::equipedGUN_OBJ, &MainMenu::equipedGUN_POS,
               &MainMenu::equipedMISS_OBJ, &MainMenu::equipedMISS_POS, &MainMenu::AllShopLots,
               &MainMenu::MONEY, &MainMenu::AmmoPOS_X, &MainMenu::AmmoPOS_Z, &MainMenu::AmmoPOS_Y,
               &MainMenu::AmmoScrollToX, &MainMenu::All_HELICLots, &MainMenu::s_stageScroll,
               &MainMenu::s_HelicShopIntro, &MainMenu::s_HangarPressed, &MainMenu::s_equipWeapon,
               &MainMenu::s_WeaponScroll, &MainMenu::s_ExitHungar, &MainMenu::s_HelicsScroll,
               &MainMenu::s_EuipHelic, &MainMenu::mouse_X_DOWN,
               &MainMenu::AmmoRaycast_ScrollStart_pos, &MainMenu::RIGHT_SCROLL_BORDER,
               &MainMenu::KRATNOE, &MainMenu::s_stageSelected, &MainMenu::Z_AMMOButtons,
               &MainMenu::Z_MapButtons, &MainMenu::Z_HANGARButtons, &MainMenu::Z_BoostsUpgrade,
               &MainMenu::MAP_Stages, &MainMenu::MAP_Stages_BUTTONS, &MainMenu::QUIT_WINDOW,
               &MainMenu::IAP_SHOP, &MainMenu::SETTINGS_WINDOW, &MainMenu::MapSelectButton_hited,
               &MainMenu::GlobalDATA, &MainMenu::ScrollToX>();
}

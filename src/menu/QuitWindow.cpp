#include "menu/QuitWindow.h"

#include "engine/device.h"
#include "graph/library.h"

QuitWindow::QuitWindow(MainMenu& menu)
    : menu_(menu),
      menuCovered_(menu),
      opens_(menu,
             [this] {
                 open_ = true;
                 menuCovered_.begin(menu_.IAP_SHOP, true);
             }),
      closes_(menu, [this] {
          switchOff(menu_.QUIT_WINDOW, Depth::withDescendants);
          open_ = false;
          menuCovered_.end();
      }) {
    menu.onKeys([this] { feel(); });
}

void QuitWindow::open() {
    switchOn(menu_.QUIT_WINDOW, Depth::withDescendants);
    opens_.begin(menu_.QUIT_WINDOW, kClip);
}

void QuitWindow::close() { closes_.begin(menu_.QUIT_WINDOW, kClip, {.speed = -1}); }

void QuitWindow::feel() {
    if (!open_ || busy() || !menu_.answers()) return;
    const std::string answer = nameOf(tap_.pressed());
    if (answer == "0") close();
    if (answer == "1") menu_.world().device().quit();
}

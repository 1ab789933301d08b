#include "menu/Splash_Screen.h"

#include "graph/library.h"

static const GraphType<Splash_Screen> type{"Splash_Screen"};

Splash_Screen::Splash_Screen() : uncovers_(*this, [this] { destroy(own()); }) {
    onStart([this] { appears_.begin(animationContainer, "fade inn", {.speed = 0.2f}); });
}

void Splash_Screen::load() {
    bar_.begin(animationContainer, "prog1", {.speed = 0.1f});
    menu_.begin("MainMenu", true);
}

void Splash_Screen::close() {
    covers_.begin(animationContainer, "loading_finished", {.speed = 0.5f});
}

void Splash_Screen::uncover() {
    switchOff(hideObjects, Depth::withDescendants);
    uncovers_.begin(animationContainer, "loading_finished", {.speed = -0.5f});
}

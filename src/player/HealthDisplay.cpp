#include "player/HealthDisplay.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"

void HealthDisplay::show(int health, int full) {
    width_ = divide(graph_, static_cast<float>(health), static_cast<float>(full)) * 10000;
    write(bar_, &Sprite::colour, Colour{0.9448277f, 1, 0, 1});
    flash_.begin(0.1f);
}

void HealthDisplay::settle() {
    write(bar_, &Sprite::colour, Colour{0.2827586f, 1, 0, 1});
    setScale(bar_, {width_, 450, 1});
}

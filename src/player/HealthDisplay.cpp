#include "player/HealthDisplay.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"

static constexpr float kFullWidth = 10000, kHeight = 450;

void HealthDisplay::show(int health, int full) {
    width_ = divide(graph_, static_cast<float>(health), static_cast<float>(full)) * kFullWidth;
    write(bar_, &Sprite::colour, Colour{0.9448277f, 1, 0, 1});
    flash_.begin(0.1f);
}

void HealthDisplay::settle() {
    write(bar_, &Sprite::colour, Colour{0.2827586f, 1, 0, 1});
    setScale(bar_, {width_, kHeight, 1});
}

void HealthDisplay::fill() {
    write(bar_, &Sprite::colour, Colour{0.2827586f, 1, 0, 0.7843137f});
    setScale(bar_, {kFullWidth, 300, 1});
}

void HealthDisplay::empty() {
    flash_.stop();
    setScale(bar_, {0, kHeight, 1});
}

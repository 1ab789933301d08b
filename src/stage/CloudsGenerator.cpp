#include "stage/CloudsGenerator.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const GraphType<CloudsGenerator> type{"CloudsGenerator"};

CloudsGenerator::CloudsGenerator() {
    onLateStart([this] { begin(); });
}

void CloudsGenerator::begin() {
    length_ = positionOf(finish_).z;
    clouds_.begin(childrenOf(own()));
}

void CloudsGenerator::place(ObjectRef cloud) {
    Random& random = world().random;
    const float z = random.between(0.f, length_);
    const float y = random.between(-100.f, 50.f);
    const float x = random.between(-200.f, 200.f);
    setLocalPosition(cloud, {x, y, z});
    write(cloud, &Sprite::colour, CloudsColor);
}

void CloudsGenerator::rest() { sleep(); }

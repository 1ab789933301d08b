#pragma once
// Scatters the clouds below it over the length of the stage, each time in other places.
#include "graph/holder.h"
#include "graph/steps.h"

class CloudsGenerator final : public LogicGraph {
public:
    CloudsGenerator();

    Colour CloudsColor{1, 1, 1, 1};

    EXPOSE(CloudsColor)

private:
    void begin();
    void place(ObjectRef cloud);
    void rest();

    NamedObject finish_{*this, "LevelFINISH"};
    float length_ = 0;
    ForEach<ObjectRef> clouds_{*this, [this](ObjectRef cloud) { place(cloud); },
                               [this] { rest(); }};
};

#pragma once
// What stands along the way in great number, by short lines:
//     snow fir every 26 from 130 to 340 size 0.8 1.4
// A model of assets/models (or, with a "rate", an effect of assets/effects.json), then how it
// stands; what is missing takes the value in brackets:
//     every 26         one on each side of the middle every so many units
//     only left        or right, or middle (both sides)
//     from 130 to 340  how far from the middle (0; to: the same as from)
//     turn 90          90 faces the middle (any turn, and up to 0.4 steps out of line)
//     shift 40         all of them so far along (0)
//     size 0.8 1.4     smallest and largest (1 1)
//     high 10          above the object (0)
//     off 30           no part of it nears the middle by less: ponds lie beside a road
//     #e8b430 #a8562c  one of these tints it (white)
//     free             nothing of the lines after it stands in it
//     rate 9           of an effect, in particles per second
// It never moves, and costs nothing where nobody looks. What would stand in the water where a land
// slopes into it is left out; only what is in the middle, as roads are, reaches over the shore.
#include "engine/picture/frame.h"
#include "engine/visuals/visual.h"

class Scenery final : public Visual {
public:
    std::vector<std::string> grows;
    float begins = -1000, ends = 9500;  // along the way
    bool round = false;                 // around the object instead; "from" and "to" count from it
    int chance = 1;                     // another number, another arrangement

    struct Growth;  // one line
    struct Thing {
        std::string_view model;
        size_t end = 0;  // of its shapes in the stretch
    };
    struct Stretch {  // of the way: all that stands there
        Vec3 middle;
        float radius = 0;
        std::vector<Thing> things;
        std::vector<ShapeInstance> shapes;
        std::vector<RibbonInstance> ribbons;
    };

    Scenery() : Visual(scenery) {}
    EXPOSE(grows, begins, ends, round, chance)

    const std::vector<Stretch>& stretches() const { return stretches_; }

protected:
    void start() override;

private:
    void grow(const Growth& growth, uint32_t seed, class Soil& soil);
    void plant(const Growth& growth, const struct ModelPlace& place,
               const std::vector<struct ModelPart>& parts, Soil& soil);
    void addSource(const Growth& growth, Vec3 place);

    std::vector<Stretch> stretches_;
    int planted_ = 0;
};

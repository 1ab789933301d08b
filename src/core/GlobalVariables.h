#pragma once
// What an object carries into a fight: the health it takes from whatever it hits, and its own.
#include "graph/holder.h"

class GlobalVariables final : public LogicGraph {
public:
    int Damage = 0;
    float Distance_to_rotate = 0;
    float Rotation_Speed = 0;
    float Speed = 0;
    int Unit_Health = 0;

    EXPOSE(Damage, Distance_to_rotate, Rotation_Speed, Speed, Unit_Health)
};

#pragma once
// An unarmed platform that drives along its path.
#include "units/ground/PathUnit.h"

class Unit_CAR_platform final : public PathUnit {
public:
    // SPAWNED: a path vehicle on the same object goes on beside it; else it waits for its zone.
    static void expose(Exposed<Unit_CAR_platform>& values) { exposeShared(values); }

private:
    void setUp() override;
    void frame() override;

    Gate start_;
};

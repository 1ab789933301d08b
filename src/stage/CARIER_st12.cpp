#include "stage/CARIER_st12.h"

#include "combat/units.h"

static const GraphType<CARIER_st12> type{"CARIER_st12"};

int CARIER_st12::takeHarmOf(ObjectRef hitter) { return damageOf(hitter); }

#pragma once
// Tilting the phone sways the far scenery.
#include "graph/holder.h"

class ACCELEROMETR_CONTROLS final : public LogicGraph {};

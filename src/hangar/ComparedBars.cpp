#include "hangar/ComparedBars.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"

namespace {
constexpr float kLength = 1000;
constexpr Colour kCommon{0.91f, 0.93f, 0.95f, 1}, kMore{0.31f, 0.8f, 0.42f, 1},
    kLess{0.8f, 0.27f, 0.2f, 1};
}  // namespace

void ComparedBars::show(float inUseShare, float offeredShare) const {
    const bool better = offeredShare >= inUseShare;
    setScale(inUse, {inUseShare * kLength, height, 1});
    setScale(offered, {offeredShare * kLength, height, 1});
    write(offered, &Sprite::depth, better ? behind : inFront);
    write(offered, &Sprite::colour, better ? kMore : kCommon);
    write(inUse, &Sprite::colour, better ? kCommon : kLess);
}

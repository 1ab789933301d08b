#pragma once
// A turning ring over short waits. Any signal sends it away.
#include "graph/holder.h"
#include "graph/steps.h"

class loadingRing final : public LogicGraph {
public:
    // It can be sent away before it has begun.
    static constexpr bool ownerKnownAtWake = true;
    loadingRing();

    NamedObject panel{*this, "panel"}, load{*this, "load"};  // its parts
    NamedObject LL_Camera{*this, "LL_Camera"};

    EXPOSE(panel, load, LL_Camera)

private:
    void open();
    void close();
    void end();

    bool closing_ = false;
    ClipPlay opening_{*this};
    ClipPlay leaving_{*this, [this] { end(); }};
};

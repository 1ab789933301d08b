#pragma once
// A poster for another game, which may come up after a stage. The back key closes it at once; its
// own button for that comes after three seconds.
#include "graph/library.h"
#include "interface/Freeze.h"
#include "interface/Tap.h"

class MD_comersial final : public LogicGraph {
public:
    MD_comersial();

    ObjectRef CAMERA;
    NamedObject Z_OK{*this, "RESTORE"}, Z_CLOSE{*this, "RESTORE"};
    bool CHECK_BOOL = true;  // takes no taps
    bool MDPlakatClosed = false;

    EXPOSE(CAMERA, Z_OK, Z_CLOSE, CHECK_BOOL, MDPlakatClosed)

private:
    void show();
    void close();
    void feelTap();
    void leave();

    NamedObject profile_{*this, "_PlayerDATA"};
    Freeze behind_{*this};
    Tap tap_{*this, CAMERA, layer::normal};
    Delay beforeClose_{*this, [this] { switchOn(Z_CLOSE, Depth::withDescendants); }};
    Delay beforeEnd_{*this, [this] { destroy(own()); }};
};

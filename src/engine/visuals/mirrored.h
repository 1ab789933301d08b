#pragma once
// In a language that is read from the right, the label or picture beside it stands on the other
// side of `about`, and a bar grows from its right end. Scene data knows it as "mirrored".
#include "engine/component.h"
#include "engine/variables.h"

class Mirrored final : public Component {
public:
    float about = 0;  // x, as the object's own place

    static void expose(Exposed<Mirrored>& values) { values.all<&Mirrored::about>(); }

protected:
    void enable() override;

private:
    bool done_ = false;
};

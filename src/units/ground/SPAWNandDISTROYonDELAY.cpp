#include "units/ground/SPAWNandDISTROYonDELAY.h"

#include "graph/library.h"

static const GraphType<SPAWNandDISTROYonDELAY> type{"SPAWNandDISTROYonDELAY"};

SPAWNandDISTROYonDELAY::SPAWNandDISTROYonDELAY() {
    onStart([this] { waitToChange(); });
}

void SPAWNandDISTROYonDELAY::waitToChange() {
    body_ = childTagged(own(), "bullet");
    if (body_) flight_.begin(DELAY);
}

void SPAWNandDISTROYonDELAY::change() {
    if (body_) {
        const ObjectRef next = spawn(*this, RESOURCE_PATH, PREFAB_NAME, body_);
        if (PARENT_TO_CAMERA) setParent(next, frame_);
    }
    destroy(own());
}

#include "stage/FieldOfView.h"

#include "engine/camera.h"
#include "graph/library.h"

float FieldOfView::degrees() const { return read(camera_, &Camera::fieldOfView); }

void FieldOfView::set(float degrees) const {
    for (const ObjectRef& camera : {camera_, back_, front_})
        write(camera, &Camera::fieldOfView, degrees);
}

#include "stage/ACTIVATE.h"

#include "graph/library.h"

static const GraphType<ACTIVATE> type{"ACTIVATE"};

ACTIVATE::ACTIVATE() {
    onVisible([this] {
        switchComponent(own(), "LASER_Component", true);
        sleep();
    });
}

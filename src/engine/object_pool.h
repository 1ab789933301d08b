#pragma once
// Memory of scene objects. It is never given back, so that a reference to an object that is long
// gone can still be asked whether it is missing. Used again, an object keeps its lists' memory.
#include <memory>
#include <vector>

#include "engine/object.h"

class ObjectPool {
public:
    static SceneObject& take();
    static void giveBack(SceneObject& object);

private:
    std::vector<std::unique_ptr<SceneObject[]>> blocks_;
    std::vector<SceneObject*> free_;
    uint32_t age_ = 0;

    static ObjectPool& pool();
};

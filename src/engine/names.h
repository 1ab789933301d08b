#pragma once
// All objects of one name (or one tag), so that a look-up costs nothing whatever else is in the
// scene.
#include <algorithm>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/object.h"

struct NameList {
    std::vector<SceneObject*> objects;  // with gaps
    int gaps = 0;
    uint32_t youngest = 0;  // that has joined
    bool sorted = true;

    void join(SceneObject& object, int SceneObject::*place) {
        if (hasManyGaps()) tidy(place);  // nobody may ever ask for this name
        sorted = sorted && youngest < object.age();
        youngest = std::max(youngest, object.age());
        object.*place = static_cast<int>(objects.size());
        objects.push_back(&object);
    }
    void leave(SceneObject& object, int SceneObject::*place) {
        objects[object.*place] = nullptr;
        object.*place = -1;
        gaps++;
    }
    // Active ones, oldest first.
    template <class Visit>
    void walk(int SceneObject::*place, Visit&& visitUntilFalse) {
        if (!sorted || hasManyGaps()) tidy(place);
        for (SceneObject* object : objects)
            if (object && object->active_ && !visitUntilFalse(*object)) return;
    }
    bool hasManyGaps() const { return gaps > 16 && gaps * 2 > static_cast<int>(objects.size()); }
    void tidy(int SceneObject::*place);

    static constexpr int SceneObject::*kName = &SceneObject::namePlace_;
    static constexpr int SceneObject::*kTag = &SceneObject::tagPlace_;
};

struct TextHash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>{}(text); }
};

class NameLists {
public:
    NameList* find(std::string_view text) {
        const auto place = lists_.find(text);
        return place == lists_.end() ? nullptr : place->second.get();
    }
    NameList& made(std::string_view text) {
        if (NameList* list = find(text)) return *list;
        return *lists_.emplace(text, std::make_unique<NameList>()).first->second;
    }

private:
    std::unordered_map<std::string, std::unique_ptr<NameList>, TextHash, std::equal_to<>> lists_;
};

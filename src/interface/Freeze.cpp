#include "interface/Freeze.h"

#include <algorithm>

#include "core/_PlayerDATA.h"
#include "graph/library.h"

namespace {
// Of the whole world: how many windows keep a component off.
struct Frozen {
    struct Entry {
        ObjectRef object;  // missing when it has been destroyed, and the component with it
        Component* component;
        int windows;
    };
    std::vector<Entry> all;

    Entry* find(const Component* component) {
        std::erase_if(all, [](const Entry& entry) { return !entry.object; });
        const auto found = std::find_if(all.begin(), all.end(), [component](const Entry& entry) {
            return entry.component == component;
        });
        return found == all.end() ? nullptr : &*found;
    }
};
}  // namespace

void Freeze::begin() {
    const ObjectRef results =
        read(findObject(window_, "_PlayerDATA"), &PlayerDATA::Z_MissionStatistic);
    begin({results, window_.master(), findObject(window_, "Camera3dGUI")},
          {"MainMenu_Component", "PlayerControls_Component", "FINAL_STATISTIC_Component",
           "INGAME_GUI_PREPARE_Component"});
}

void Freeze::begin(const ObjectList& objects, const std::vector<std::string>& components) {
    auto& frozen = window_.world().shared<Frozen>();
    for (const ObjectRef& object : objects)
        for (const std::string& type : components) {
            Component* component = object ? object->component(type) : nullptr;
            if (!component) continue;
            const std::pair holder{object, component};
            if (std::find(held_.begin(), held_.end(), holder) != held_.end()) continue;
            if (auto* known = frozen.find(component))
                known->windows++;
            else if (component->on())
                frozen.all.push_back({object, component, 1});
            else
                continue;  // off for reasons of its own
            held_.push_back(holder);
            component->setOn(false);
        }
}

void Freeze::end() {
    auto& frozen = window_.world().shared<Frozen>();
    for (const auto& [object, component] : std::exchange(held_, {})) {
        auto* known = frozen.find(component);
        if (!object || !known || --known->windows > 0) continue;
        frozen.all.erase(frozen.all.begin() + (known - frozen.all.data()));
        component->setOn(true);
    }
}

// The life of scene objects: made, found, destroyed at the end of a frame.
#include <algorithm>
#include <utility>

#include "engine/master.h"
#include "engine/object_pool.h"
#include "engine/world_rosters.h"

SceneObject& World::make(std::string_view name, SceneObject& parent) {
    SceneObject& object = ObjectPool::take();
    object.world_ = this;
    object.linkUnder(parent);
    object.setName(name);
    return object;
}

SceneObject& World::create(std::string_view name, SceneObject* parent) {
    SceneObject& object = make(name, parent ? *parent : *root_);
    object.refreshActive();
    return object;
}

Component& World::attach(SceneObject& object, const ComponentType& type, bool on) {
    Component& component = *object.components_.emplace_back(type.make());
    component.object_ = &object;
    component.type_ = &type;
    component.on_ = on;
    rosters_->updates.join(component);
    return component;
}

Component& World::addComponent(SceneObject& object, const ComponentType& type, bool on) {
    Component& component = attach(object, type, on);
    component.followState();
    return component;
}

ObjectRef World::find(std::string_view name) {
    ObjectRef found;
    if (NameList* list = rosters_->names.find(name))
        list->walk(NameList::kName, [&](SceneObject& object) {
            found = object;
            return false;
        });
    return found;
}

static ObjectList all(NameList* list, int SceneObject::*place) {
    ObjectList found;
    if (list)
        list->walk(place, [&](SceneObject& object) {
            found.emplace_back(object);
            return true;
        });
    return found;
}

ObjectList World::findAll(std::string_view name) {
    return all(rosters_->names.find(name), NameList::kName);
}

ObjectList World::findTagged(std::string_view tag) {
    return all(rosters_->tags.find(tag), NameList::kTag);
}

ObjectRef World::master() {
    if (master_) return master_;
    for (const ObjectRef& candidate : findAll("_GraphMaster")) {
        if (!master_) master_ = candidate;
        const auto* master = candidate->component<GraphMaster>();
        if (master && master->useAsMaster) return master_ = candidate;
    }
    return master_;
}

void World::destroy(SceneObject& object, float delay) {
    if (&object == root_) return;
    if (delay > 0) {
        rosters_->deaths.push({clock.time() + delay, rosters_->deathOrder++, object});
    } else if (!object.dying_) {
        object.dying_ = true;
        rosters_->dyingNow.emplace_back(object);
    }
}

void World::remove(Component& component) {
    if (std::exchange(component.leaving_, true)) return;
    rosters_->leaving.emplace_back(component.object(), &component);
}

void World::removeComponents() {
    for (size_t i = 0; i < rosters_->leaving.size(); i++) {
        const ObjectRef object = rosters_->leaving[i].first;
        Component* component = rosters_->leaving[i].second;
        if (!object) continue;
        component->setOn(false);
        guarded([&] { component->destroyed(); });
        forget(*component);
        std::erase_if(object->components_, [&](auto& held) { return held.get() == component; });
    }
    rosters_->leaving.clear();
}

void World::forget(Component& component) {
    if (!component.started_)
        std::replace(rosters_->toStart.begin(), rosters_->toStart.end(), &component,
                     static_cast<Component*>(nullptr));
    rosters_->updates.leave(component);
    rosters_->lateUpdates.leave(component);
    rosters_->physicsSteps.leave(component);
}

// The end of an object and all below it: disable calls, "destroyed" events, destroy calls.
void World::bury(SceneObject& object) {
    object.setActive(false);
    ObjectList parts{object};
    object.eachBelow([&](SceneObject& part) { parts.emplace_back(part); });
    for (const ObjectRef& part : parts)
        if (EventSource* state = part->events(EventFamily::state))
            state->raise({.family = EventFamily::state, .phase = Event::destroyed});
    for (const ObjectRef& part : parts)
        if (part) free(*part);  // wherever it hangs by now
}

void World::free(SceneObject& object) {
    for (size_t i = 0; i < object.components_.size(); i++) {
        Component& component = *object.components_[i];
        if (component.awake_) guarded([&] { component.destroyed(); });
    }
    while (object.firstChild_) free(*object.firstChild_);  // also what was hung on it just now
    for (const auto& component : object.components_) forget(*component);
    object.components_.clear();
    object.events_.clear();
    object.unlink();
    if (object.names_) object.names_->leave(object, NameList::kName);
    if (object.tags_) object.tags_->leave(object, NameList::kTag);
    object.names_ = object.tags_ = nullptr;
    object.tag_.clear();
    object.layer_ = 0;
    object.active_ = object.dying_ = object.movedNoted_ = false;
    object.colliders_ = nullptr;
    object.activeSelf_ = object.stale_ = true;
    object.localPosition_ = {};
    object.localRotation_ = {};
    object.localScale_ = {1, 1, 1};
    ObjectPool::giveBack(object);
}

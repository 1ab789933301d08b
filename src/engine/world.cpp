#include "engine/world.h"

#include <algorithm>
#include <utility>

#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/device.h"
#include "engine/input.h"
#include "engine/master.h"
#include "engine/object_pool.h"
#include "engine/physics.h"
#include "engine/preferences.h"
#include "engine/visuals/model.h"
#include "engine/visuals/touch.h"
#include "engine/world_rosters.h"

static const PlainComponent<GraphMaster> masterType{"GraphMaster"};

World::World(const WorldOptions& options)
    : random(options.seed),
      files(options.dataFolder, log),
      options_(options),
      rosters_(std::make_unique<Rosters>()),
      assets_(Assets::load(options.assets)),
      physics_(std::make_unique<Physics>(*this)),
      input_(std::make_unique<Input>()),
      preferences_(std::make_unique<Preferences>(files)),
      device_(std::make_unique<Device>()) {
    root_ = &ObjectPool::take();
    root_->world_ = this;
    root_->active_ = true;
    static std::weak_ptr<const Assets> told;  // once, though a test makes many worlds of them
    if (told.lock() == assets_) return;
    told = assets_;
    for (const std::string& problem : assets_->problems()) log.runtime(Log::error, problem);
}

World::~World() {
    root_->active_ = false;  // nothing that is made on the way wakes any more
    free(*root_);
}

void World::logError(const std::exception& error) { log.runtime(Log::error, error.what()); }

// --- one frame

void World::step(float realSeconds) {
    advance(realSeconds);
    Camera::eachOn(*this, [this](Camera&) { raiseRendered(); });
    endFrame();
}

void World::advance(float realSeconds) {
    input_->latch();
    for (const bool gained : input_->focus_)
        broadcast({.family = EventFamily::focus, .flag = gained});
    clock.advance(realSeconds);
    physics_->run(clock.delta());
    startCalls();
    rosters_->updates.walk([this](Component& component) { guarded([&] { component.update(); }); });
    raiseStarts(Event::begins);
    for (const Vec3 reading : input_->tilts_)
        broadcast({.family = EventFamily::tilt, .vector = reading});
    broadcast({.family = EventFamily::perFrame});
    raiseInput();
    for (size_t i = 0; i < rosters_->systems.size(); i++) guarded(rosters_->systems[i]);
    raiseStarts(Event::ends);
    broadcast({.family = EventFamily::lateFrame});
    rosters_->lateUpdates.walk(
        [this](Component& component) { guarded([&] { component.lateUpdate(); }); });
}

void World::pause(bool begins) {
    tellComponents([&](Component& component) { component.applicationPaused(begins); });
    if (begins) save();
}

void World::quit() {
    tellComponents([](Component& component) { component.applicationQuits(); });
    save();
}

void World::save() {
    preferences_->writeDown();
    files.save();
}

void World::startCalls() {
    auto& waiting = rosters_->toStart;
    for (size_t i = 0; i < waiting.size(); i++) {
        Component* component = waiting[i];
        if (!component || component->started_ || !component->enabled_) continue;
        component->started_ = true;
        component->applyWants();
        guarded([&] { component->start(); });
    }
    waiting.clear();
}

void World::broadcast(const Event& event) {
    EventSource* first = nullptr;
    if (const ObjectRef object = master()) first = object->events(event.family);
    if (first && first->object().active()) first->raise(event);
    rosters_->events[static_cast<int>(event.family)].walk([&](EventSource& source) {
        if (&source != first) source.raise(event);
    });
}

// What has woken since the start calls of this frame waits for those of the next.
bool World::hasStarted(const SceneObject& object) {
    return std::ranges::all_of(object.components_, [](const auto& component) {
        return component->started_ || !component->enabled_;
    });
}

// Each source of start events raises its two once in its life; the late one follows the first.
void World::raiseStarts(int phase) {
    const Event event{.family = EventFamily::start, .phase = static_cast<Event::Phase>(phase)};
    const int before = phase == Event::begins ? 0 : 1;
    const auto raise = [&](EventSource& source) {
        if (source.startsRaised != before) return;
        if (phase == Event::begins && !hasStarted(source.object())) return;
        source.startsRaised++;
        source.raise(event);
    };
    auto& sources = rosters_->events[static_cast<int>(EventFamily::start)];
    EventSource* first = nullptr;
    if (const ObjectRef object = master()) first = object->events(EventFamily::start);
    if (first && sources.isOn(*first)) raise(*first);
    sources.walk([&](EventSource& source) {
        raise(source);
        if (source.startsRaised == 2) sources.switchTo(source, false);
    });
}

void World::raiseInput() {
    if (input_->anyHeld_ || input_->heldBefore_) broadcast({.family = EventFamily::keys});
    shared<Touches>().raiseClicks();
}

void World::raiseRendered() { broadcast({.family = EventFamily::rendered}); }

void World::addSystem(std::function<void()> advance) {
    rosters_->systems.push_back(std::move(advance));
}

// A model has come into a picture that it was not in during the last frame.
void World::raiseVisible() {
    auto& watched = rosters_->events[static_cast<int>(EventFamily::visible)];
    if (!watched.anyOn()) return;
    const std::vector<Camera*> cameras = Camera::allOn(*this);
    watched.walk([&](EventSource& source) {
        SceneObject& object = source.object();
        auto* model = object.component<Model>();
        if (!model || !static_cast<Component*>(model)->started_) return;
        const bool seen = model->enabled() && model->isSeenBy(cameras);
        if (seen && !std::exchange(model->wasSeen, seen))
            source.raise({.family = EventFamily::visible});
        model->wasSeen = seen;
    });
}

void World::endFrame() {
    raiseVisible();
    removeComponents();
    auto& deaths = rosters_->deaths;
    while (!deaths.empty() && deaths.top().time <= clock.time()) {
        rosters_->dyingNow.push_back(deaths.top().object);
        deaths.pop();
    }
    for (size_t i = 0; i < rosters_->dyingNow.size(); i++)
        if (const ObjectRef object = rosters_->dyingNow[i]) bury(*object);
    rosters_->dyingNow.clear();
    preferences_->writeDown();
    files.endFrame(nextSceneData_ ? 1 : clock.realDelta());  // the next scene may take long to load
    if (nextSceneData_) changeScene();
    rosters_->updates.tidy();
    rosters_->lateUpdates.tidy();
    rosters_->physicsSteps.tidy();
    for (auto& roster : rosters_->events) roster.tidy();
}

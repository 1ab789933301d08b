#pragma once
// The world: every scene object and what they share. It is handed around, never a global, so that
// a test can have two.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/clock.h"
#include "engine/folders.h"
#include "engine/log.h"
#include "engine/object.h"
#include "engine/random.h"
#include "engine/saved_files.h"

class Assets;
class Device;
class Input;
class Physics;
class Preferences;
struct Event;

struct WorldOptions {
    std::string assets = assetsFolder();
    std::string dataFolder = {};  // preferences and INI files; empty: kept in memory
    uint32_t seed = 1;
    bool headless = true;
};

class World {
public:
    explicit World(const WorldOptions& options = {});
    ~World();
    World(const World&) = delete;

    // One whole frame of the given real length, without a window.
    void step(float realSeconds);
    // With a window: advance, draw every camera and call raiseRendered() after each, end the frame.
    void advance(float realSeconds);
    void raiseRendered();
    void endFrame();

    // Between frames: the game goes to the background (or comes back), and ends. Components hear of
    // it, and what the player has reached is saved.
    void pause(bool begins);
    void quit();
    void save();  // between frames; returns when all is on the disk

    // --- what objects share
    Clock clock;
    Log log;
    Random random;
    SavedFiles files;  // outlive restarts and updates
    Physics& physics() { return *physics_; }
    Input& input() { return *input_; }
    Preferences& preferences() { return *preferences_; }
    Device& device() { return *device_; }
    const Assets& assets() const { return *assets_; }
    const WorldOptions& options() const { return options_; }
    float listenerVolume = 1;  // may exceed 1; the output is limited, the value is not

    // The one object of a plain class that all share: made at its first use with this world as its
    // argument, or without one. Lives as long as the world, whatever the scene.
    template <class Shared>
    Shared& shared() {
        auto& place = shared_[typeid(Shared)];
        if (!place) {
            if constexpr (std::is_constructible_v<Shared, World&>)
                place = std::make_shared<Shared>(*this);
            else
                place = std::make_shared<Shared>();
        }
        return *static_cast<Shared*>(place.get());
    }

    // --- scene objects
    SceneObject& create(std::string_view name, SceneObject* parent = nullptr);
    Component& addComponent(SceneObject& object, const struct ComponentType& type, bool on = true);
    template <class C>
    C& add(SceneObject& object, bool on = true);

    // Copies a template at once: complete, awake and enabled when the call returns. Null and an
    // error line when there is none of that key ("Folder/Name"). An empty name gives the
    // template's own with " copy".
    SceneObject* spawn(std::string_view key, Vec3 position, Quat rotation = {},
                       std::string_view name = {}, SceneObject* parent = nullptr);

    ObjectRef find(std::string_view name);        // the oldest active one
    ObjectList findAll(std::string_view name);    // active ones, oldest first
    ObjectList findTagged(std::string_view tag);  // active ones, oldest first
    ObjectRef master();                           // "_GraphMaster"
    template <class Visit>                        // every object, parents first
    void eachObject(Visit&& visit) {
        root_->eachBelow(visit);
    }

    // Waits for the end of the frame, and with a delay until that much game time has passed.
    void destroy(SceneObject& object, float delay = 0);
    void remove(Component& component);  // at the end of the frame

    // --- scenes
    // Replaces the scene at the end of this frame, or, loading in the background, of a later one.
    // Unknown names are logged and change nothing.
    bool loadScene(std::string_view name, bool inBackground = false);
    void keep(SceneObject& object);  // survives scene changes with its children
    const std::string& sceneName() const { return sceneName_; }
    int sceneCount() const { return sceneCount_; }  // how many have been entered

    // Runs a call of the game; an error thrown inside is logged and ends that call only.
    template <class Call>
    void guarded(Call&& call) {
        try {
            call();
        } catch (const std::exception& error) {
            logError(error);
        }
    }

    // To everyone in the scene who listens to events of that family, the master first.
    void broadcast(const Event& event);

    // Runs in every frame after its events and before late updates: animation, particles, sound.
    void addSystem(std::function<void()> advance);

private:
    friend class SceneObject;
    friend class Component;
    friend class EventSource;
    friend class Physics;
    struct Rosters;

    void logError(const std::exception& error);
    template <class Call>
    void tellComponents(Call&& call);  // the enabled ones
    void startCalls();
    void raiseVisible();
    static bool hasStarted(const SceneObject& object);
    void raiseStarts(int phase);
    void raiseInput();
    void removeComponents();
    void forget(Component& component);
    void changeScene();
    void leaveScene();
    void bury(SceneObject& object);
    void free(SceneObject& object);
    SceneObject& make(std::string_view name, SceneObject& parent);
    Component& attach(SceneObject& object, const struct ComponentType& type, bool on);
    std::vector<SceneObject*> build(const struct Template& source, SceneObject& parent,
                                    std::string_view name);

    WorldOptions options_;
    std::unique_ptr<Rosters> rosters_;
    std::shared_ptr<const Assets> assets_;
    std::unique_ptr<Physics> physics_;
    std::unique_ptr<Input> input_;
    std::unique_ptr<Preferences> preferences_;
    std::unique_ptr<Device> device_;
    std::unordered_map<std::type_index, std::shared_ptr<void>> shared_;
    SceneObject* root_ = nullptr;
    ObjectRef master_;
    std::string sceneName_, nextScene_;
    const struct Template* nextSceneData_ = nullptr;
    int sceneCount_ = 0, sceneDelay_ = 0;
};

#include "engine/component.h"

template <class C>
C& World::add(SceneObject& object, bool on) {
    return static_cast<C&>(addComponent(object, ComponentType::of<C>(), on));
}

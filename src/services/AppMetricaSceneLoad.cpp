// Reports the first visit to each scene, once for each installation.
#include "engine/preferences.h"
#include "engine/variables.h"
#include "engine/world.h"
#include "services/AppMetrics.h"

namespace {
class AppMetricaSceneLoad final : public Component {
    void start() override {
        const ObjectRef self = object();
        world().onSceneLoaded([self](const std::string& scene) {
            if (auto* still = self ? self->component<AppMetricaSceneLoad>() : nullptr)
                still->loaded(scene);
        });
    }

    void loaded(const std::string& scene) {
        const std::string key = "load_" + scene;
        if (world().preferences().integer(key) == 1) return;
        world().preferences().set(key, 1);
        world().shared<AppMetrics>().report("LoadScene", {{"Name", scene}});
    }
};

const PlainComponent<AppMetricaSceneLoad> type{"AppMetricaSceneLoad"};
}  // namespace

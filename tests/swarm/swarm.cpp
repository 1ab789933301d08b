// How long a frame takes with many units, shots and one trigger zone, made of real objects, holders
// and graphs.   swarm UNITS   ends with a line of JSON.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <fstream>

#include "graph/library.h"

namespace {

constexpr int kWarmUp = 120, kFrames = 1200, kFireEvery = 30;
constexpr float kFrame = 1 / 60.f;

struct Counts {
    int playerHits = 0, groundHits = 0, entered = 0, left = 0, frame = 0;
};

// Flies straight on until it hits something.
struct SwarmShot final : LogicGraph {
    SwarmShot() {
        onContact({.begins = [this](ObjectRef other) { hit(other); }});
    }
    void hit(ObjectRef other) {
        if (std::exchange(spent_, true)) return;
        Counts& counts = shared<Counts>();
        (other->layer() == 12 ? counts.playerHits : counts.groundHits)++;
        destroy(own());
    }

private:
    bool spent_ = false;
};

// Turns to the player, creeps nearer and fires now and then.
struct SwarmUnit final : LogicGraph {
    int number = 0;
    SwarmUnit() {
        onStart([this] { gun_ = childNamed(own(), "gun"); });
        onPerFrame([this] { act(); });
    }

private:
    void act() {
        if (!player_) return;
        face(own(), player_->position(), LockAxis::y);
        mover_.moveForward(own(), 5);
        if ((shared<Counts>().frame + number) % kFireEvery == 0) fire();
    }
    void fire() {
        const Vec3 from = gun_->position();
        const ObjectRef shot = spawnAt(*this, "", "SWARM SHOT", from);
        shot->component<Body>()->velocity = normalized(player_->position() - from) * 150;
        destroy(shot, 2);
    }

    NamedObject player_{*this, "player"};
    ObjectRef gun_;
    Mover mover_{*this};
};

struct SwarmZone final : LogicGraph {
    SwarmZone() {
        onTrigger({.enter = [this](ObjectRef) { shared<Counts>().entered++; },
                   .exit = [this](ObjectRef) { shared<Counts>().left++; }});
    }
};

const GraphType<SwarmShot> shotType{"SwarmShot"};
const GraphType<SwarmUnit> unitType{"SwarmUnit"};
const GraphType<SwarmZone> zoneType{"SwarmZone"};

ObjectRef body(World& world, const char* name, int layer, Vec3 position, Vec3 size, bool moves) {
    SceneObject& object = world.create(name);
    object.setLayer(layer);
    object.setPosition(position);
    world.add<Collider>(object).size = size;
    if (moves) world.add<Body>(object);
    return object;
}

void fill(World& world, int units) {
    world.create("_GraphMaster");
    body(world, "ground", 25, {0, -10, 0}, {2000, 20, 2000}, false);
    body(world, "player", 12, {0, 25, 0}, {12, 4, 4}, true);
    const ObjectRef zone = body(world, "zone", 17, {200, 50, 0}, {100, 120, 100}, true);
    zone->component<Collider>()->trigger = true;
    world.add<GraphHolder<SwarmZone>>(*zone);
    for (int i = 0; i < units; i++) {
        const float angle = 2.4f * i, radius = 120 + 180 * (i + 0.5f) / units;
        const ObjectRef unit =
            body(world, "unit", 21,
                 {radius * std::cos(angle), i % 2 ? 100.f : 1.f, radius * std::sin(angle)},
                 {4, 2, 6}, false);
        world.create("gun", unit.get()).setLocalPosition({0, 1, 3});
        world.add<GraphHolder<SwarmUnit>>(*unit).ExposedVariables->number = i;
    }
}

float peakMegabytes() {
    long kilobytes = 0;
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word;)
        if (word == "VmHWM:") status >> kilobytes;
    return kilobytes / 1024.f;
}

}  // namespace

int main(int argc, char** argv) {
    const int units = argc > 1 ? std::atoi(argv[1]) : 100;
    const int inactive = argc > 2 ? std::atoi(argv[2]) : 0;  // objects that must cost nothing
    WorldOptions options;
    options.assets = SKYREND_SWARM_ASSETS;
    World world(options);
    fill(world, units);
    for (int i = 0; i < inactive; i++) world.spawn("SWARM SHOT", {0, 500, 0})->setActive(false);

    const ObjectRef player = world.find("player"), zone = world.find("zone");
    Counts& counts = world.shared<Counts>();
    std::vector<double> times;
    for (int frame = 0; frame < kWarmUp + kFrames; frame++) {
        const auto start = std::chrono::steady_clock::now();
        const float time = frame * kFrame;
        counts.frame = frame;
        player->setPosition({40 * std::sin(0.5f * time), 25, 0});
        zone->setPosition({200 * std::cos(0.3f * time), 50, 200 * std::sin(0.3f * time)});
        world.step(kFrame);
        const std::chrono::duration<double, std::milli> spent =
            std::chrono::steady_clock::now() - start;
        if (frame >= kWarmUp) times.push_back(spent.count());
    }
    std::sort(times.begin(), times.end());
    std::printf(
        "{\"units\": %d, \"median_ms\": %.3f, \"p95_ms\": %.3f, \"p99_ms\": %.3f, "
        "\"player_hits\": %d, \"ground_hits\": %d, \"entered\": %d, \"left\": %d, "
        "\"peak_mib\": %.1f}\n",
        units, times[kFrames / 2], times[kFrames * 95 / 100], times[kFrames * 99 / 100],
        counts.playerHits, counts.groundHits, counts.entered, counts.left, peakMegabytes());
}

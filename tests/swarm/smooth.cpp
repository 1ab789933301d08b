// What a player would see as a stutter, and what a frame asks of the graphics chip.
//   smooth [SCENE [SECONDS]]   prints a table; the pilot flies
#include <GLES3/gl3.h>
#include <dlfcn.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/camera.h"
#include "engine/device.h"
#include "engine/physics.h"
#include "engine/picture/renderer.h"
#include "engine/picture/scene_picture.h"
#include "engine/picture/window.h"
#include "pilot/pilot.h"

namespace {
struct Work {  // of one frame
    long draws = 0, triangles = 0, uploaded = 0;
};
Work work;

template <class Call>
Call* driver(const char* name) {
    return reinterpret_cast<Call*>(dlsym(RTLD_NEXT, name));
}
}  // namespace

// The renderer's calls come by here on their way to the graphics driver.
extern "C" {
void glDrawArraysInstanced(GLenum mode, GLint first, GLsizei count, GLsizei instances) {
    static const auto real = driver<decltype(glDrawArraysInstanced)>("glDrawArraysInstanced");
    work.draws++;
    work.triangles += long{count - 2} * instances;
    real(mode, first, count, instances);
}
void glDrawElementsInstanced(GLenum mode, GLsizei count, GLenum type, const void* indices,
                             GLsizei instances) {
    static const auto real = driver<decltype(glDrawElementsInstanced)>("glDrawElementsInstanced");
    work.draws++;
    work.triangles += long{count / 3} * instances;
    real(mode, count, type, indices, instances);
}
void glBufferData(GLenum target, GLsizeiptr size, const void* data, GLenum usage) {
    static const auto real = driver<decltype(glBufferData)>("glBufferData");
    work.uploaded += size;
    real(target, size, data, usage);
}
}

namespace {
struct Flight {
    int seen = 0, repeated = 0;  // moving bodies in all frames; those that stood still
    std::vector<double> logic;   // milliseconds of each frame, without the picture
    std::vector<Work> works;
};

class Places {
public:
    void compare(World& world, Flight& flight) {
        const Physics::Glimpse now(world.physics());
        std::unordered_map<uint32_t, Vec3> places;
        world.eachObject([&](SceneObject& object) {
            const Body* body = object.active() ? object.component<Body>() : nullptr;
            if (!body || body->velocity == Vec3{}) return;
            const auto before = before_.find(object.age());
            if (before != before_.end()) {
                flight.seen++;
                if (before->second == object.position()) flight.repeated++;
            }
            places[object.age()] = object.position();
        });
        before_ = std::move(places);
    }

private:
    std::unordered_map<uint32_t, Vec3> before_;
};

Flight fly(const std::string& scene, float seconds, int rate, Renderer* renderer) {
    using Clock = std::chrono::steady_clock;
    Flight flight;
    World world;
    world.log.keepLines();
    world.device().width = 540;
    world.device().height = 960;
    if (!world.loadScene(scene)) std::exit(1);
    Pilot pilot(world);
    ScenePicture picture(world);
    Places places;
    world.step(0);
    for (int frame = 0; frame < static_cast<int>(seconds) * rate; frame++) {
        pilot.act();
        const auto start = Clock::now();
        world.advance(1.f / static_cast<float>(rate));
        const auto end = Clock::now();
        flight.logic.push_back(std::chrono::duration<double, std::milli>(end - start).count());
        places.compare(world, flight);
        work = {};
        if (renderer) renderer->draw(picture.take(), 540, 960);
        flight.works.push_back(work);
        Camera::eachOn(world, [&](Camera&) { world.raiseRendered(); });
        world.endFrame();
    }
    return flight;
}

template <class Value>
Value at(std::vector<Value> values, double share) {
    std::sort(values.begin(), values.end());
    return values[static_cast<size_t>(static_cast<double>(values.size() - 1) * share)];
}
}  // namespace

int main(int count, char** words) {
    const std::string scene = count > 1 ? words[1] : "1_1";
    const float seconds = count > 2 ? std::strtof(words[2], nullptr) : 60;
    std::printf("%-28s", "frames a second");
    std::vector<Flight> flights;
    for (const int rate : {60, 90, 120}) {
        std::printf("%10d", rate);
        flights.push_back(fly(scene, seconds, rate, nullptr));
        // Other programs disturb: what a frame takes is the shortest of three equal flights.
        for (int again = 0; again < 2; again++) {
            const Flight same = fly(scene, seconds, rate, nullptr);
            for (size_t i = 0; i < same.logic.size(); i++)
                flights.back().logic[i] = std::min(flights.back().logic[i], same.logic[i]);
        }
    }
    const auto row = [&](const char* what, auto&& value) {
        std::printf("\n%-28s", what);
        for (const Flight& flight : flights) std::printf("%10.3f", value(flight));
    };
    row("shots that stand still, %",
        [](const Flight& f) { return 100. * f.repeated / std::max(1, f.seen); });
    row("median frame, ms", [](const Flight& f) { return at(f.logic, 0.5); });
    row("99.9th frame, ms", [](const Flight& f) { return at(f.logic, 0.999); });
    row("worst frame, ms", [](const Flight& f) { return at(f.logic, 1); });

    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    Window window("smooth", 540, 960);
    Renderer renderer;
    const Flight shown = fly(scene, std::min(seconds, 20.f), 15, &renderer);
    std::printf("\n\n%-28s%10s%10s", "to the graphics chip", "median", "most");
    const auto asked = [&](const char* what, long Work::*part) {
        std::vector<long> values;
        for (const Work& frame : shown.works) values.push_back(frame.*part);
        std::printf("\n%-28s%10ld%10ld", what, at(values, 0.5), at(values, 1));
    };
    asked("draw calls", &Work::draws);
    asked("triangles", &Work::triangles);
    asked("bytes uploaded", &Work::uploaded);
    std::printf("\n");
}

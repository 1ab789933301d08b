#include "services/CheckInternet.h"

#include "engine/device.h"
#include "engine/variables.h"
#include "engine/world.h"

bool CheckInternet::getInternetConnect() {
    if (world_.device().networkReachable) is_internet_connect = true;
    return is_internet_connect;
}

namespace {

// Devices with little memory draw a smaller picture.
class SmallPicture final : public Component {
    void start() override {
        Device& device = world().device();
        if (device.memoryMegabytes > 1249) return;
        device.width = 480;
        device.height = 800;
    }
};

const PlainComponent<SmallPicture> type{"CheckInternet"};

}  // namespace

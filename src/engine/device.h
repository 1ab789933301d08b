#pragma once
// What the game asks of the phone. Without a window: fixed values, and a record of what was asked.
#include <cstdint>
#include <string>
#include <vector>

enum class Orientation : uint8_t { portrait, landscape };

class Device {
public:
    std::string identifier = "headless";
    std::string platform = "desktop";
    std::string language = "English";  // English name or culture code
    int memoryMegabytes = 4096;
    bool networkReachable = true;
    int width = 1080, height = 1920;  // pixels of the picture
    Orientation orientation = Orientation::portrait;
    int targetFrameRate = 60;
    bool quitAsked = false;
    std::vector<std::string> openedAddresses;

    void openAddress(const std::string& address) { openedAddresses.push_back(address); }
    void quit() { quitAsked = true; }
};

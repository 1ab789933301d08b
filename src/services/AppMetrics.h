#pragma once
// The way to the phone's service for usage figures; without one connected, reports go nowhere.
#include <functional>
#include <string>
#include <string_view>

#include "core/Dictionary.h"

struct AppMetrics {
    using Service =
        std::function<void(std::string_view event, const Dictionary<std::string>& values)>;
    Service service;

    void report(std::string_view event, const Dictionary<std::string>& values) const {
        if (service) service(event, values);
    }
};

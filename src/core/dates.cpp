#include "core/dates.h"

#include <time.h>

static constexpr int64_t kTicksTo1970 = 621355968000000000, kTicksPerSecond = 10000000;
static constexpr const char* kForm = "%Y-%m-%d %H:%M:%S";

std::string dateText(int64_t ticks) {
    const time_t seconds = (ticks - kTicksTo1970) / kTicksPerSecond;
    tm date{};
    gmtime_r(&seconds, &date);  // the ticks are local time already
    char text[64];
    return {text, strftime(text, sizeof text, kForm, &date)};
}

std::optional<int64_t> dateTicks(const std::string& text) {
    tm date{};
    const char* end = strptime(text.c_str(), kForm, &date);
    if (!end || *end) return {};
    return timegm(&date) * kTicksPerSecond + kTicksTo1970;
}

#include "engine/log.h"

#include <cstdio>

void Log::info(const std::string& line) {
    if (keep_)
        infos_.push_back(line);
    else if (verbose_)
        std::fprintf(stderr, "%s\n", line.c_str());
}

void Log::runtime(Level level, const std::string& line) {
    if (level == debug) return;
    if (level == error) errorCount_++;
    if (keep_) {
        (level == error ? errors_ : level == warning ? warnings_ : infos_).push_back(line);
        return;
    }
    if (level == information && !verbose_) return;
    const char* name = level == error ? "error" : level == warning ? "warning" : "information";
    std::fprintf(stderr, "[graphs] %s: %s\n\n%s\n", name, line.c_str(),
                 std::string(40, '_').c_str());
}

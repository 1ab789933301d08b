#pragma once
// A window that nobody sees: hideNextWindow(), then make it, then windowIsThere().
#include <cstdlib>

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>
#endif

inline void hideNextWindow() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
#ifdef __SANITIZE_ADDRESS__
    __lsan_disable();  // graphics drivers keep some memory of each window for good
#endif
}

inline void windowIsThere() {
#ifdef __SANITIZE_ADDRESS__
    __lsan_enable();
#endif
}

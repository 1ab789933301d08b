#pragma once
// Makes the next window one that nobody sees. Call `shown` once it is there.
#include <cstdlib>

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>
#endif

namespace HiddenWindow {
inline void hide() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
#ifdef __SANITIZE_ADDRESS__
    __lsan_disable();  // graphics drivers keep some memory of each window for good
#endif
}
inline void shown() {
#ifdef __SANITIZE_ADDRESS__
    __lsan_enable();
#endif
}
}  // namespace HiddenWindow

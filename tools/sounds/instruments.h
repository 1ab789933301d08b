#pragma once
// One note or beat at a time, for the music and the short signals.
#include <string_view>

#include "sound.h"

float pitch(std::string_view note);  // "a4" is 440, "f#5" a sharp

Sound kick();
Sound snare();
Sound hat(float seconds);
Sound crash();

Sound bass(float hz, float seconds);
Sound lead(float hz, float seconds);
Sound pluck(float hz, float seconds);
Sound pad(float hz, float seconds);
Sound brass(float hz, float seconds);
Sound bell(float hz, float seconds);

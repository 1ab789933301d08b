#pragma once
// A service that films flights, as far as the game can tell.
#include <string>

#include "services/EverplayS.h"

struct Filming final : FilmService {
    std::string heard;
    int described = 0;  // the score

    void start() override { heard += "start "; }
    void pause() override { heard += "pause "; }
    void resume() override { heard += "resume "; }
    void stop() override { heard += "stop "; }
    void describe(int scores, int) override { described = scores; }
    void share() override { heard += "share "; }
};

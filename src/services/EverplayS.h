#pragma once
// Films the player's flights and offers to share them, once a service for it is connected.
#include <deque>
#include <string>

#include "core/Announcement.h"
#include "engine/component.h"

// A real service. It answers by the calls at the end of EverplayS.
class FilmService {
public:
    virtual ~FilmService() = default;
    virtual void start() = 0;
    virtual void pause() = 0;
    virtual void resume() = 0;
    virtual void stop() = 0;
    virtual void describe(int scores, int stage) = 0;
    virtual void share() = 0;  // opens its window
};

// What all share.
class EverplayS {
public:
    explicit EverplayS(World& world) : world_(world) {}

    FilmService* service = nullptr;

    bool is_record_enable = false;
    bool is_thumb_load = false;     // there is a small picture of the last film:
    std::string previousThumbnail;  // this file
    bool is_auto_screenshot = true;
    bool is_ipad = false;              // a tablet: the camera moves less to the sides
    bool is_window_evp_close = false;  // the window for sharing a film has been closed
    bool is_evp_thm_null = true;
    int rand_screen_val = 0;  // seconds until a picture is taken

    Announcement<> onDoScreen;
    Announcement<int> onsendEPSDan;  // a film was shared; flights of this length earn coins for it

    void starRecord() {
        if (service) service->start();
    }
    void pauseRecord() {
        if (service) service->pause();
    }
    void resumeRecord() {
        if (service) service->resume();
    }
    void stopRecord() {
        if (service) service->stop();
    }
    void setMeta(int user_scores, int user_stage) {
        if (service) service->describe(user_scores, user_stage);
    }
    void startRandScreenShot() {}
    void showRecordWindow();

    // --- the service's answers
    void WasCloseEvent() { is_window_evp_close = true; }
    void ThumbnailSuccess(const std::string& texture);
    void ThumbnailError(const std::string& error);
    void UploadDidComplete(int videoId);

private:
    World& world_;
    std::deque<bool> underWay_;  // films that have not arrived yet: whether they earn coins
};

// Counts down to a picture of the flight.
class DopEverplayS final : public Component {
public:
    struct Shared {
        std::string ui = "noo";  // how it went last
    };

private:
    void enable() override;
    void disable() override;
    void update() override;

    int asked_ = 0;
    float left_ = 0;  // seconds
};

#pragma once
// Films the player's flights, once a service for it is connected.

struct EverplayS {
    bool is_ipad = false;              // a tablet: the camera moves less to the sides
    bool is_window_evp_close = false;  // the window for sharing a film has been closed

    void starRecord() {}
    void pauseRecord() {}
    void resumeRecord() {}
    void stopRecord() {}
    void setMeta(int /*user_scores*/, int /*user_stage*/) {}
    void startRandScreenShot() {}
    void showRecordWindow() {}
};

#pragma once
// Counts sessions and the time played: coming back after more than a quarter of an hour is a new
// session.
#include "core/Announcement.h"

class World;

class Indexer {
public:
    explicit Indexer(World& world) : world_(world) {}

    Announcement<> onfromTrei;  // a new session has begun

    bool isIOSplatform() const;
    int getAppSession() const;
    void setAppSession(int app_session_count);
    int increaseAppSession();
    int getFunTime() const;  // seconds of game time, over all runs
    void setFunTime(int all_time, int save_time);

private:
    World& world_;
};

#pragma once
// Whether there is a network. Once it has been seen, it counts as there for the rest of the run.
class World;

class CheckInternet {
public:
    explicit CheckInternet(World& world) : world_(world) {}
    bool is_internet_connect = false;
    bool getInternetConnect();

private:
    World& world_;
};

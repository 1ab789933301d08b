#pragma once
// What a social network and a game centre offer. None is connected yet: the player is not logged in
// and has no friends there. Whoever connects one fills in the values of the components, which sit
// on the hub's objects.
#include <string>
#include <vector>

#include "engine/component.h"
#include "engine/variables.h"

class SocialNetwork {
public:
    virtual ~SocialNetwork() = default;
    virtual void login() = 0;
    virtual void invite() = 0;         // friends
    virtual void post(int score) = 0;  // of all flights, after each
};

class GameCentre {
public:
    virtual ~GameCentre() = default;
    virtual void post(int score) = 0;  // of all flights, after each
    virtual void showLeaderboard() = 0;
    virtual void unlocked(const std::string& achievement) = 0;
};

// Whoever connects one puts it here:   world.shared<SocialDoor>().network = ...
struct SocialDoor {
    SocialNetwork* network = nullptr;
    GameCentre* centre = nullptr;
};

class FakeFbLogin final : public Component {
public:
    ObjectRef myFbFriends;  // who knows the friends

    static void expose(Exposed<FakeFbLogin>& values) { values.all<&FakeFbLogin::myFbFriends>(); }
    void CallFBLogin();
};

class FbFriends final : public Component {
public:
    int my_position = 0;  // among the friends
    ObjectList user_photos;
    bool isLoaded = false;
    bool isLoggedIn = false;
    int init_param = 0;
    std::vector<std::string> buf_list_names_arr;  // a friend each, like the next two
    std::vector<int> buf_list_scores_arr;
    std::vector<std::string> buf_list_textures_arr;
    int friend_lenta = 0;
    std::string title_lenta = "Joing friends", description_lenta = "Add your friends";

    void getStarted() {}
    bool isFbIsLogin() const { return isLoggedIn; }
    int getTop5Dan(const std::string& /*name*/, int /*score*/, const std::string& /*photo*/) {
        return 0;
    }
    void showFeed();
};

class FbLogin final : public Component {
public:
    ObjectRef myFbFriends, myFbMyNamePhoto;  // who knows the friends, and the player's name
    bool isInit = false;                     // the network has answered
    bool is_FbFriens_and_Me_isload = false;
    int init_param = 0;

    EXPOSE(myFbFriends, myFbMyNamePhoto, isInit)
};

class FbMyNamePhoto final : public Component {
public:
    int init_param = 0;
    std::string fb_user_name, fb_user_photo;
};

class FbScore final : public Component {
public:
    int score = 0;
    void setScoreToFB() { setScoreToFBWithVal(score); }
    void setScoreToFBWithVal(int myscore);
};

// The leaderboard of the game centre.
class GCManageer final : public Component {
public:
    void showLedearBoard();
    void saveDanLedearboard(int val);
};

class GiFiManager final : public Component {
public:
    static constexpr const char* NAME_SAVE_PREF_SCORE = "SCORES";
    std::string ach_finish_clip;  // the sound of a finished achievement

    EXPOSE(ach_finish_clip)
    void saveGcAchievements(const std::string& /*name_ach*/, int /*percent*/) {}
};

#include "services/social.h"

#include "engine/world.h"

static const PlainComponent<FakeFbLogin> button{"FakeFbLogin"};
static const PlainComponent<FbFriends> friends{"FbFriends"};
static const PlainComponent<FbLogin> login{"FbLogin"};
static const PlainComponent<FbMyNamePhoto> player{"FbMyNamePhoto"};
static const PlainComponent<FbScore> score{"FbScore"};
static const PlainComponent<GCManageer> leaderboard{"GCManageer"};
static const PlainComponent<GiFiManager> centre{"GiFiManager"};

void FakeFbLogin::CallFBLogin() {
    if (auto* network = world().shared<SocialDoor>().network) network->login();
}

void FbFriends::showFeed() {
    if (auto* network = world().shared<SocialDoor>().network) network->invite();
}

void FbScore::setScoreToFBWithVal(int myscore) {
    if (auto* network = world().shared<SocialDoor>().network) network->post(myscore);
}

void GCManageer::showLedearBoard() {
    if (auto* centre = world().shared<SocialDoor>().centre) centre->showLeaderboard();
}

void GCManageer::saveDanLedearboard(int val) {
    if (auto* centre = world().shared<SocialDoor>().centre) centre->post(val);
}

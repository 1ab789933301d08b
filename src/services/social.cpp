#include "services/social.h"

static const PlainComponent<FakeFbLogin> button{"FakeFbLogin"};
static const PlainComponent<FbFriends> friends{"FbFriends"};
static const PlainComponent<FbLogin> login{"FbLogin"};
static const PlainComponent<FbMyNamePhoto> player{"FbMyNamePhoto"};
static const PlainComponent<FbScore> score{"FbScore"};
static const PlainComponent<GCManageer> leaderboard{"GCManageer"};
static const PlainComponent<GiFiManager> centre{"GiFiManager"};

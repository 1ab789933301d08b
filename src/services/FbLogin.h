#pragma once
// What a social network offers: the objects that know the player's friends, name and photo.
#include "engine/component.h"
#include "engine/variables.h"

class FbLogin final : public Component {
public:
    ObjectRef myFbFriends;
    ObjectRef myFbMyNamePhoto;
    bool isInit = false;  // the network has answered

    static void expose(Exposed<FbLogin>& values) {
        values("myFbFriends", &FbLogin::myFbFriends);
        values("myFbMyNamePhoto", &FbLogin::myFbMyNamePhoto);
        values("isInit", &FbLogin::isInit);
    }
};

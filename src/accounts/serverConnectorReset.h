#pragma once
// Asks the server to send a forgotten password's owner a new one.
#include "accounts/AccountServer.h"
#include "engine/component.h"
#include "engine/world.h"

class serverConnectorReset final : public Component {
public:
    struct Shared {
        int isis = 0;             // of the last request: 0 not answered yet, 1 done, -1 refused
        bool is_reg_enbl = true;  // false once a request was sent
        Announcement<const std::string&> onLoginAnswer;
        Announcement<const std::string&> onLoginCopmletedReset;  // "y" or "n"
    };
    std::string error_message;  // in the player's language, when refused

    int isis() const { return world().shared<Shared>().isis; }
    void setResetData(const std::string& uemail);
    void giveUp();  // the answer takes too long

    void setRegData(const std::string& uemail);
    bool validateData();
    void resetPassw(const std::string& email);
    void positiveCompleted();
    void negativeCompleted();
    void setEnableReset() { world().shared<Shared>().is_reg_enbl = true; }
    void setDisReset() { world().shared<Shared>().is_reg_enbl = false; }

private:
    std::string email_;  // as typed
    AccountRequest request_;
};

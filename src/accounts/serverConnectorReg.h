#pragma once
// Makes a new account: checks what was typed, asks the server and tells how it went.
#include "accounts/account_attempt.h"
#include "engine/component.h"
#include "engine/world.h"

class serverConnectorReg final : public Component {
public:
    struct Shared {
        int isis = 0;            // of the last registration: 0 not answered yet, 1 accepted, -1 not
        std::string mypassword;  // as typed, until its digest is made
        Announcement<const std::string&> onLoginAnswer;
        Announcement<const std::string&> onLoginCopmletedReg;  // "y" or "n"
    };
    std::string error_message;  // in the player's language, when refused

    int isis() const { return world().shared<Shared>().isis; }
    void sendRegisterDanToServer(const std::string& uemail, const std::string& upassword,
                                 const std::string& uname);
    void giveUp();  // the answer takes too long

    void setRegData(const std::string& uemail, const std::string& upassword,
                    const std::string& uname);
    bool validateData();
    void checkLoginToServer(const std::string& email);
    void positiveCompleted();
    void negativeCompleted();
    void goToMainScene() { world().loadScene("MainMenu"); }

private:
    std::string name_, email_;  // as typed, the name in capitals
    AccountAttempt attempt_;
};

#pragma once
// Logs in: checks what was typed, asks the server and tells how it went.
#include "accounts/account_attempt.h"
#include "engine/component.h"
#include "engine/world.h"

class serverConnectorLogin final : public Component {
public:
    struct Shared {
        int isis = 0;             // of the last login: 0 not answered yet, 1 accepted, -1 refused
        std::string mypassword;   // as typed, until its digest is made
        bool is_reg_enbl = true;  // false once a login was sent
        Announcement<const std::string&> onLoginAnswer;
        Announcement<const std::string&> onLoginCopmletedLog;  // "y" or "n"
    };
    std::string error_message;  // in the player's language, when refused

    int isis() const { return world().shared<Shared>().isis; }
    void sendLoginDanToServer(const std::string& uemail, const std::string& upassword);
    void giveUp();  // the answer takes too long

    void setRegData(const std::string& login, const std::string& password);
    bool validateData();
    void loginToServer(const std::string& email, const std::string& upass,
                       const std::string& unic_device_id, int check_update);
    void positiveCompleted();
    void negativeCompleted();
    void setEnableLog() { world().shared<Shared>().is_reg_enbl = true; }
    void setDisLog() { world().shared<Shared>().is_reg_enbl = false; }

private:
    void enable() override;
    void disable() override;
    void setToServer(const LoginMailManager::Login& login);  // with the kept account
    void heard(const AccountServer::Answer& answer);
    std::string email_;  // as typed
    AccountAttempt attempt_;
    AccountRequest start_;
    int kept_ = 0;
};

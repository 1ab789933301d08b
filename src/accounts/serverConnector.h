#pragma once
// What all account clients tell the account manager, and the requests that nobody waits for.
#include "accounts/AccountServer.h"
#include "engine/component.h"

class serverConnector final : public Component {
public:
    struct Shared {
        bool is_reg_enbl = true;                            // false once an account was asked for
        Announcement<const std::string&> onLoginAnswer;     // as the server gave it
        Announcement<const std::string&> onLoginCopmleted;  // "y" or "n"
    };

    static void positiveCompleted(World& world);
    static void negativeCompleted(World& world);

private:
    void enable() override;
    void disable() override;
    void setToServerQuit(const LoginMailManager::Login& login);

    int profile_ = 0;
};

// Greets the server at each start.
class serverConnectorAllUsers final : public Component {
private:
    void enable() override;
    void disable() override;

    int greeting_ = 0;
};

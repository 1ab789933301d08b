#pragma once
// The door to a server that keeps accounts and profiles. None stands behind the game yet.
#include <functional>
#include <memory>
#include <string>

#include "services/LoginMailManager.h"

// Answers come on the game's own thread: at once, later or never. A late one is ignored.
class AccountServer {
public:
    struct Answer {
        bool accepted = false;
        std::string name = {};                   // of the player, to a login
        LoginMailManager::Profile profile = {};  // what was kept for the player, to a login
    };
    using Answered = std::function<void(const Answer&)>;
    using Login = LoginMailManager::Login;

    virtual ~AccountServer() = default;
    virtual void login(const std::string& email, const std::string& digest,
                       const std::string& device, Answered answered) = 0;
    virtual void enroll(const std::string& name, const std::string& email,
                        const std::string& digest, const std::string& device,
                        Answered answered) = 0;
    virtual void resetPassword(const std::string& email, Answered answered) = 0;
    virtual void loginWithProfile(const Login& login, Answered answered) = 0;  // at each start
    virtual void keepProfile(const Login& login) = 0;
    virtual void greet(const std::string& email, const std::string& type) = 0;  // empty: nobody
};

// Whoever connects a server puts it here:   world.shared<AccountDoor>().server = ...
struct AccountDoor {
    AccountServer* server = nullptr;
};

// One request at a time. The answer to an earlier one, or to one that was given up, is not heard.
class AccountRequest {
public:
    AccountServer::Answered open(AccountServer::Answered answered) {
        waiting_ = std::make_shared<AccountServer::Answered>(std::move(answered));
        return [this, asked = std::weak_ptr(waiting_)](const AccountServer::Answer& answer) {
            const auto hears = asked.lock();  // it lives as long as the request
            if (!hears) return;
            giveUp();
            (*hears)(answer);
        };
    }
    void giveUp() { waiting_.reset(); }
    bool waits() const { return waiting_ != nullptr; }

private:
    std::shared_ptr<AccountServer::Answered> waiting_;
};

#pragma once
// A form that was sent: what it says counts as the player's account until it is refused.
#include <optional>

#include "accounts/AccountServer.h"

class AccountAttempt {
public:
    void begin(LoginMailManager& account) {
        before_ = {account.uname, account.upass, account.uemail};
        request.giveUp();
    }
    // Nothing changes when no answer is waited for.
    void refuse(LoginMailManager& account) {
        if (!before_) return;
        request.giveUp();
        account.uname = before_->name;
        account.upass = before_->digest;
        account.uemail = before_->email;
        before_.reset();
    }
    void accept() { before_.reset(); }

    AccountRequest request;

private:
    struct Values {
        std::string name, digest, email;
    };
    std::optional<Values> before_;
};

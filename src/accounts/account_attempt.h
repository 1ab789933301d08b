#pragma once
// A form that was sent: what it says stands in the player's account until it is refused. Nobody is
// logged in meanwhile, so that nothing goes out under it.
#include <optional>

#include "accounts/AccountServer.h"
#include "engine/world.h"
#include "language/LangManager.h"

class AccountAttempt {
public:
    // The answer may bring another profile, or the one of this account as the server knows it: what
    // was reached since then goes there first.
    void begin(LoginMailManager& account) {
        account.onSendDataToServer.raise();
        before_ = {account.uname, account.upass, account.uemail, account.is_auto_login_comp};
        account.is_auto_login_comp = 0;
        request.giveUp();
    }
    // Nothing changes when no answer is waited for.
    void refuse(LoginMailManager& account) {
        if (!before_) return;
        request.giveUp();
        account.uname = before_->name;
        account.upass = before_->digest;
        account.uemail = before_->email;
        account.is_auto_login_comp = before_->state;
        before_.reset();
    }
    void accept() { before_.reset(); }

    AccountRequest request;

private:
    struct Values {
        std::string name, digest, email;
        int state;
    };
    std::optional<Values> before_;
};

// Every client says no in the same way: a reason in the player's language, and its state.
template <class Client>
bool refuseForm(Client& client, std::string_view reason) {
    client.error_message = client.world().template shared<LangManager>().getSRText(reason);
    client.world().template shared<typename Client::Shared>().isis = -1;
    return false;
}

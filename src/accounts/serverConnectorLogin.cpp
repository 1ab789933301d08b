#include "accounts/serverConnectorLogin.h"

#include "accounts/PrefDan.h"
#include "accounts/entries.h"
#include "accounts/serverConnector.h"
#include "engine/device.h"
#include "engine/log.h"
#include "engine/texts.h"
#include "engine/variables.h"
#include "engine/world.h"

static const PlainComponent<serverConnectorLogin> type{"serverConnectorLogin"};

void serverConnectorLogin::sendLoginDanToServer(const std::string& uemail,
                                                const std::string& upassword) {
    setRegData(uemail, upassword);
    validateData();
}

void serverConnectorLogin::setRegData(const std::string& login, const std::string& password) {
    email_ = trimmed(login);
    world().shared<Shared>().mypassword = trimmed(password);
}

// A form that is refused leaves the player's account as it is.
bool serverConnectorLogin::validateData() {
    Shared& shared = world().shared<Shared>();
    const std::string password = std::exchange(shared.mypassword, {});
    shared.isis = 0;
    error_message.clear();
    if (!isPassword(password)) return refuseForm(*this, "AU_SU_ERR_PASSWORD_NOTTRUE_TEXT");
    if (!isAddress(email_)) return refuseForm(*this, "AU_SU_ERR_EMAIL_NOTTRUE_TEXT");

    auto& account = world().shared<LoginMailManager>();
    attempt_.refuse(account);  // the one before, if it is still waited for
    attempt_.begin(account);
    account.uemail = email_;
    account.upass = GetMd5Hash(password);
    setDisLog();
    loginToServer(account.uemail, account.upass, world().device().identifier, 0);
    return true;
}

void serverConnectorLogin::loginToServer(const std::string& email, const std::string& upass,
                                         const std::string& unic_device_id, int /*check_update*/) {
    if (upass.empty() || email.empty() || unic_device_id.empty()) return;
    world().log.info("\n startLOGIN");
    if (AccountServer* server = world().shared<AccountDoor>().server)
        server->login(email, upass, unic_device_id,
                      attempt_.request.open([this](const auto& answer) { heard(answer); }));
}

// Without the player's name the account could not be kept. And who is logged in sends what is on
// this phone: a profile that can't be read here, maybe of a newer version, would be lost.
void serverConnectorLogin::heard(const AccountServer::Answer& answer) {
    const bool readable = answer.profile.empty() || PrefDan(world()).accepts(answer.profile);
    if (!readable)
        world().log.runtime(Log::error, "The profile from the account server makes no sense.");
    if (!answer.accepted || !isPlayerName(answer.name) || !readable) return negativeCompleted();
    auto& account = world().shared<LoginMailManager>();
    account.uname = answer.name;
    account.received = answer.profile;
    positiveCompleted();
}

void serverConnectorLogin::positiveCompleted() {
    attempt_.accept();
    world().shared<Shared>().isis = 1;
    serverConnector::positiveCompleted(world());
    world().shared<Shared>().onLoginCopmletedLog.raise("y");
}

void serverConnectorLogin::negativeCompleted() {
    attempt_.refuse(world().shared<LoginMailManager>());
    world().shared<Shared>().onLoginCopmletedLog.raise("n");
    refuseForm(*this, "AU_ALL_ERR_SERVER_ERR_TEXT");
}

void serverConnectorLogin::giveUp() {
    if (isis() == 0) negativeCompleted();
}

void serverConnectorLogin::enable() {
    kept_ = world().shared<LoginMailManager>().onLoginFormLogin.join(
        [this](const LoginMailManager::Login& login) { setToServer(login); });
}

void serverConnectorLogin::disable() {
    world().shared<LoginMailManager>().onLoginFormLogin.leave(kept_);
}

void serverConnectorLogin::setToServer(const LoginMailManager::Login& login) {
    AccountServer* server = world().shared<AccountDoor>().server;
    if (!server || login.upass.empty()) return;
    server->loginWithProfile(login, start_.open([this, digest = login.upass, email = login.email](
                                                    const AccountServer::Answer& answer) {
        const auto& account = world().shared<LoginMailManager>();
        if (account.upass != digest || account.uemail != email) return;  // another one by now
        if (answer.accepted)
            serverConnector::positiveCompleted(world());
        else
            serverConnector::negativeCompleted(world());
    }));
}

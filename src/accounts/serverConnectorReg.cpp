#include "accounts/serverConnectorReg.h"

#include "accounts/entries.h"
#include "accounts/serverConnector.h"
#include "engine/device.h"
#include "engine/texts.h"
#include "engine/variables.h"
#include "engine/world.h"

static const PlainComponent<serverConnectorReg> type{"serverConnectorReg"};

void serverConnectorReg::sendRegisterDanToServer(const std::string& uemail,
                                                 const std::string& upassword,
                                                 const std::string& uname) {
    setRegData(uemail, upassword, uname);
    validateData();
}

void serverConnectorReg::setRegData(const std::string& uemail, const std::string& upassword,
                                    const std::string& uname) {
    name_ = trimmed(inCapitals(uname));
    email_ = trimmed(uemail);
    world().shared<Shared>().mypassword = trimmed(upassword);
}

// A form that is refused leaves the player's account as it is.
bool serverConnectorReg::validateData() {
    Shared& shared = world().shared<Shared>();
    const std::string password = std::exchange(shared.mypassword, {});
    shared.isis = 0;
    error_message.clear();
    if (!isPlayerName(name_)) return refuseForm(*this, "AU_SU_ERR_USERNAME_NOTTRUE_TEXT");
    if (!isPassword(password)) return refuseForm(*this, "AU_SU_ERR_PASSWORD_NOTTRUE_TEXT");
    if (!isAddress(email_)) return refuseForm(*this, "AU_SU_ERR_EMAIL_NOTTRUE_TEXT");

    auto& account = world().shared<LoginMailManager>();
    attempt_.refuse(account);  // the one before, if it is still waited for
    attempt_.begin(account);
    account.uname = name_;
    account.uemail = email_;
    account.upass = GetMd5Hash(password);
    world().shared<serverConnector::Shared>().is_reg_enbl = false;
    checkLoginToServer(account.uemail);
    return true;
}

void serverConnectorReg::checkLoginToServer(const std::string& email) {
    AccountServer* server = world().shared<AccountDoor>().server;
    if (!server) return;
    const auto& account = world().shared<LoginMailManager>();
    server->enroll(account.uname, email, account.upass, world().device().identifier,
                   attempt_.request.open([this](const AccountServer::Answer& answer) {
                       if (answer.accepted)
                           positiveCompleted();
                       else
                           negativeCompleted();
                   }));
}

// The account is kept before the profile goes out under it: the one on this phone, not what may
// still wait from a login into another account.
void serverConnectorReg::positiveCompleted() {
    attempt_.accept();
    world().shared<LoginMailManager>().received.clear();
    serverConnector::positiveCompleted(world());
    world().shared<Shared>().onLoginCopmletedReg.raise("y");
    world().shared<Shared>().isis = 1;
}

void serverConnectorReg::negativeCompleted() {
    attempt_.refuse(world().shared<LoginMailManager>());
    world().shared<Shared>().onLoginCopmletedReg.raise("n");
    refuseForm(*this, "AU_ALL_ERR_SERVER_ERR_TEXT");
}

void serverConnectorReg::giveUp() {
    if (isis() == 0) negativeCompleted();
}

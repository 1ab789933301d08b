#include "accounts/serverConnector.h"

#include "engine/log.h"
#include "engine/variables.h"
#include "engine/world.h"

static const PlainComponent<serverConnector> type{"serverConnector"};
static const PlainComponent<serverConnectorAllUsers> allUsers{"serverConnectorAllUsers"};

void serverConnector::positiveCompleted(World& world) {
    world.log.info("AAA Ok!: ");
    world.shared<Shared>().onLoginCopmleted.raise("y");
}

void serverConnector::negativeCompleted(World& world) {
    world.shared<Shared>().onLoginCopmleted.raise("n");
}

void serverConnector::enable() {
    profile_ = world().shared<LoginMailManager>().onQuit.join(
        [this](const LoginMailManager::Login& login) { setToServerQuit(login); });
}

void serverConnector::disable() { world().shared<LoginMailManager>().onQuit.leave(profile_); }

void serverConnector::setToServerQuit(const LoginMailManager::Login& login) {
    AccountServer* server = world().shared<AccountDoor>().server;
    if (server && !login.upass.empty()) server->keepProfile(login);
}

void serverConnectorAllUsers::enable() {
    greeting_ = world().shared<LoginMailManager>().onsendToServForAll.join(
        [this](const std::string& user_name, const std::string& type_user) {
            AccountServer* server = world().shared<AccountDoor>().server;
            if (server) server->greet(user_name, type_user);
        });
}

void serverConnectorAllUsers::disable() {
    world().shared<LoginMailManager>().onsendToServForAll.leave(greeting_);
}

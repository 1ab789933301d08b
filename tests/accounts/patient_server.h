#pragma once
#include <vector>

#include "accounts/AccountServer.h"

// Keeps each question until the test answers it.
class PatientServer final : public AccountServer {
public:
    std::vector<Answered> asked;
    LoginMailManager::Profile profile;  // sent last

    void login(const std::string&, const std::string&, const std::string&,
               Answered answered) override {
        asked.push_back(std::move(answered));
    }
    void enroll(const std::string&, const std::string&, const std::string&, const std::string&,
                Answered answered) override {
        asked.push_back(std::move(answered));
    }
    void resetPassword(const std::string&, Answered answered) override {
        asked.push_back(std::move(answered));
    }
    void loginWithProfile(const Login&, Answered answered) override {
        asked.push_back(std::move(answered));
    }
    void keepProfile(const Login& login) override { profile = login.param_dic; }
    void greet(const std::string&, const std::string&) override {}
};

#pragma once
// The player's account, and what is told when it changes. The account clients fill it in, the
// account manager keeps it.
#include <map>
#include <string>

#include "core/Announcement.h"

struct LoginMailManager {
    using Profile = std::map<std::string, std::string>;  // texts by key

    int is_auto_login_comp = 0;        // 1: logged in, -1: not, 0: not known yet
    std::string TTYPE = "uf";          // type of the account
    std::string uname, upass, uemail;  // name in capitals, digest of the password, address
    std::string key_serv_pass;         // for the leaderboard; empty: it is asked without
    std::string message;               // status line of the developers' form

    Profile pref_dic;               // all that the player owns, as gathered last
    Profile dic_matrix, dic_oname;  // by key in small letters: its type, and the key as listed

    Profile received;  // from the server, until the menu loads anew with it

    struct Login {
        std::string uname, upass, unic_device_id, utype, email;
        bool is_cript = false;
        Profile param_dic;
        int check_update = 0;
    };
    Announcement<const Login&> onLoginFormLogin;  // at the start, with a kept account
    Announcement<const Login&> onQuit;            // the profile is to be kept
    Announcement<> onSendDataToServer;            // before logging out
    Announcement<> onSendStatToServer;
    Announcement<const std::string&, const std::string&> onsendToServForAll;  // address, type
};

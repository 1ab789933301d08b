// What a player owns goes to the account server and comes back to another device.
#include <filesystem>

#include "accounts/AccountManager.h"
#include "accounts/PrefDan.h"
#include "accounts/serverConnectorLogin.h"
#include "accounts/serverConnectorReg.h"
#include "core/CoinFile.h"
#include "core/IniFile.h"
#include "core/_PlayerDATA.h"
#include "menu/menu_stage.h"
#include "patient_server.h"
#include "pilot/equipment.h"
#include "services/DUreManager.h"
#include "services/Indexer.h"
#include "services/SKConst.h"
#include "services/SKEventListener.h"
#include "support/temporary_folder.h"

namespace {
// A phone with the menu open, and a server behind it.
struct Phone {
    Phone() {
        menu.world.shared<AccountDoor>().server = &server;
        kept().set("MISSIONS_A_STAGE", 9);  // as the first start notes
    }
    void play() {
        equipFor(12, kept());
        for (const char* bought : {"H03_B", "G8_B", "M4_B"}) kept().set(bought, true);
        for (const char* upgraded : {"G8_U", "M4_U"}) kept().set(upgraded, 3);
        kept().set("ARTILARY_STRIKE", 2);
        kept().set("PLAYER_LEVEL", 14);
        kept().set("12AA", 1234.5f);
        kept().set("S12M_DONE", "_AX3_BB2");
        kept().set("Stage 11W_C", 2);
        kept().set("S3M_ACTIVE", "_AX2_DONE_REWARD");
        kept().set("STAGE", "12");
        kept().set("SOUND", 3);
        kept().set("CONTROLS", 1);
        kept().set("tutorial", 2);  // no lessons a second time
        world().shared<CoinFile>().save(98765);
        world().loadScene("MainMenu");
        menu.stage.run(1.5f);  // it works out what hangs on these
    }
    void logIn(const LoginMailManager::Profile& profile) {
        ownerOn<serverConnectorLogin>(world().find("Server"))
            ->sendLoginDanToServer("ace@x.org", "secret");
        REQUIRE(!server.asked.empty());
        server.asked.back()({true, "ACE", profile});
        menu.stage.run(1.5f);
    }
    LoginMailManager::Profile profile() {
        PrefDan(world()).loadAll();
        return world().shared<LoginMailManager>().pref_dic;
    }
    World& world() { return menu.world; }
    Preferences& kept() { return menu.kept(); }

    MenuStage menu;
    PatientServer server;
};
}  // namespace

TEST_CASE("Who logs in on a new phone has everything again") {
    Phone old, fresh;
    old.play();
    const auto profile = old.profile();
    fresh.logIn(profile);
    CHECK(fresh.profile() == profile);
    CHECK(fresh.world().shared<CoinFile>().coins() == 98765);
    CHECK(read(fresh.world().find("_PlayerDATA"), &PlayerDATA::PlayerMoney) == 98765);
    CHECK(fresh.kept().text("G_VISUAL_PREFAB") == "G8_BULLET");
    CHECK(fresh.kept().number("12AA") == 1234.5f);
    CHECK(fresh.world().shared<DUreManager>().winsOf(11) == 2);  // else it would be called new
    CHECK(fresh.kept().integer("tutorial") == 2);

    // At the next start, and when the player has been away, the profile goes out again.
    fresh.kept().set("PLAYER_LEVEL", 15);
    fresh.world().shared<Indexer>().onfromTrei.raise();
    CHECK(fresh.server.profile["PLAYER_LEVEL"] == "15");
    AccountManager::logOut(fresh.world());
    CHECK(fresh.world().shared<LoginMailManager>().is_auto_login_comp == -1);
    CHECK(fresh.world().log.errors() == nothing);
}

TEST_CASE("What was bought under one account doesn't go out under the next") {
    Phone phone;
    const auto sent = [&phone] {
        phone.world().shared<Indexer>().onfromTrei.raise();
        return phone.server.profile;
    };
    phone.play();
    phone.logIn({});
    CHECK(sent().count("G8_B") == 1);
    phone.logIn({{"coins", "5000"}});
    const auto second = sent();
    CHECK(second.at("coins") == "5000");
    CHECK(second.at("H03_B") == "0");
    for (const char* key : {"G8_B", "G8_U", "12AA", "S12M_DONE"}) CHECK(second.count(key) == 0);
}

TEST_CASE("A profile of an earlier version keeps open what was open, and offers the new missions") {
    const TemporaryFolder folder;
    std::filesystem::copy(assetsFolder() + "/../tests/progress/saved/stage 8 won.txt",
                          folder / "preferences.txt");
    World earlier({.dataFolder = folder.path()});
    PrefDan(earlier).loadAll();
    const auto profile = earlier.shared<LoginMailManager>().pref_dic;
    REQUIRE(profile.at("PLAYER_LEVEL") == "6");

    Phone fresh;
    fresh.logIn(profile);
    CHECK(fresh.kept().integer("PLAYER_LEVEL") == 11);
    CHECK(fresh.kept().text("S3M_ACTIVE") != profile.at("S3M_ACTIVE"));
    fresh.logIn(fresh.profile());  // it is today's by now
    CHECK(fresh.kept().integer("PLAYER_LEVEL") == 11);
}

TEST_CASE("A profile that makes no sense changes nothing") {
    Phone phone;
    phone.play();
    const auto before = phone.profile();
    const std::pair<const char*, const char*> damages[] = {
        {"coins", "-5"},
        {"coins", ""},
        {"coins", "12x"},
        {"coins", "99999999999"},
        {"12AA", "nan"},
        {"12AA", "1e99"},
        {"G8_U", "3.5"},
        {"equipedHELIC", "H99"},
        {"STAGE", "99"},
        {"S12M_DONE", "a\nb"},
        {"PLAYER_LEVEL", "-1"},
        {"12AA", " 7"},
        {"equipedG", "M4"},
        {"equipedHELIC", "Points"},
        {"G_VISUAL_PREFAB", "H01"},
        {"equipedG", "../x"},
        {"S3M_ACTIVE", "_AA1_ZZ1"},
    };
    for (const auto& [key, value] : damages) {
        CAPTURE(key);
        CAPTURE(value);
        auto damaged = before;
        damaged["SOUND"] = "1";
        damaged[key] = value;
        phone.logIn(damaged);
        CHECK(phone.profile() == before);
        phone.world().shared<Indexer>().onfromTrei.raise();
        CHECK(phone.server.profile == nothing);  // the server keeps its own
    }
    auto odd = before;
    odd["../../secret"] = "x";  // what the game does not know is left out
    odd["SOUND"] = "1";
    phone.logIn(odd);
    CHECK_FALSE(phone.kept().has("../../secret"));
    CHECK(phone.kept().integer("SOUND") == 1);
}

TEST_CASE("Who logs in once more loses nothing that was reached since the start") {
    Phone phone;
    phone.logIn({});
    phone.kept().set("PLAYER_LEVEL", 15);
    ownerOn<serverConnectorLogin>(phone.world().find("Server"))
        ->sendLoginDanToServer("ace@x.org", "secret");
    CHECK(phone.server.profile["PLAYER_LEVEL"] == "15");
}

TEST_CASE("A form that still waits for its answer goes under nobody's account") {
    Phone phone;
    auto& account = phone.world().shared<LoginMailManager>();
    phone.logIn({});
    auto& login = *ownerOn<serverConnectorLogin>(phone.world().find("Server"));
    const auto stored = [&phone] { return IniFile(phone.world()).Load("mm.ini").get("uem"); };
    REQUIRE(stored() == "ace@x.org");

    LoginMailManager::Login atStart;
    atStart.upass = account.upass;
    atStart.email = account.uemail;
    account.onLoginFormLogin.raise(atStart);
    login.sendLoginDanToServer("other@x.org", "guess");
    REQUIRE(phone.server.asked.size() == 3);
    phone.server.profile.clear();
    phone.world().shared<Indexer>().onfromTrei.raise();  // back after a long time
    CHECK(phone.server.profile == nothing);
    phone.server.asked[1]({.accepted = true});  // to the login at the start
    CHECK(stored() == "ace@x.org");
    phone.server.asked[2]({.accepted = false});
    CHECK(account.uemail == "ace@x.org");
    phone.world().shared<Indexer>().onfromTrei.raise();
    CHECK_FALSE(phone.server.profile.empty());
}

TEST_CASE(
    "Killed before a profile has arrived on the phone, the game doesn't send its own instead") {
    Phone old, fresh;
    old.play();
    const auto profile = old.profile();
    ownerOn<serverConnectorLogin>(fresh.world().find("Server"))
        ->sendLoginDanToServer("ace@x.org", "secret");
    fresh.server.asked.back()({true, "ACE", profile});
    const auto stored = [&fresh] { return IniFile(fresh.world()).Load("mm.ini").get("uem"); };
    CHECK(stored() == nothing);  // the next start would log in and send what is here
    fresh.menu.stage.run(1.5f);
    CHECK(stored() == "ace@x.org");
    CHECK(fresh.profile() == profile);
}

TEST_CASE("A profile that arrives in a flight waits for its end, and leaves with its account") {
    for (const bool leaves : {false, true}) {
        Phone phone;
        phone.kept().set("tut_gc", true);
        phone.world().shared<CoinFile>().save(100);
        ownerOn<serverConnectorLogin>(phone.world().find("Server"))
            ->sendLoginDanToServer("ace@x.org", "secret");
        phone.world().loadScene("1_1");
        phone.menu.stage.run(1);
        phone.server.asked.back()({true, "ACE", {{"coins", "5000"}}});
        phone.menu.stage.run(1);
        CHECK(phone.world().shared<CoinFile>().coins() == 100);
        if (leaves) AccountManager::logOut(phone.world());
        phone.world().loadScene("MainMenu");
        phone.menu.stage.run(0.5f);
        CHECK(phone.world().shared<CoinFile>().coins() == (leaves ? 100 : 5000));
    }
}

TEST_CASE("What is paid for with money while a profile waits comes on top of it") {
    Phone phone;
    phone.kept().set("tut_gc", true);
    phone.world().loadScene("1_1");
    phone.menu.stage.run(1);
    phone.world().shared<SKConst>().addToIAPCript(7);  // before the login: it is replaced
    ownerOn<serverConnectorLogin>(phone.world().find("Server"))
        ->sendLoginDanToServer("ace@x.org", "secret");
    auto& store = phone.world().shared<SKEventListener>();
    store.paid("A1", SKConst::COINS_2000);  // the server doesn't know of it yet
    phone.server.asked.back()({true, "ACE", {{"coins", "5000"}}});
    store.paid("A2", SKConst::FUSE_SALES_1);
    phone.world().loadScene("MainMenu");
    phone.menu.stage.run(0.5f);
    CHECK(phone.world().shared<CoinFile>().coins() == 7000);
    CHECK(phone.kept().flag("H03_B"));
}

TEST_CASE(
    "Killed before the menu takes a profile, the game gives at the next login what was paid for") {
    const TemporaryFolder folder;
    const auto sell = [](World& world, const char* number) {
        auto& store = world.shared<SKEventListener>();
        store.paid(number + std::string("coins"), SKConst::COINS_2000);
        store.paid(number + std::string("helicopter"), SKConst::FUSE_SALES_2);
    };
    {
        World world({.dataFolder = folder.path()});
        auto& account = world.shared<LoginMailManager>();
        account.is_auto_login_comp = 1;
        account.received = {{"coins", "5000"}};
        sell(world, "1");
    }
    World world({.dataFolder = folder.path()});
    auto& account = world.shared<LoginMailManager>();
    account.is_auto_login_comp = -1;
    CHECK(world.shared<CoinFile>().coins() == 2000);
    for (int login = 1; login <= 2; login++) {
        PrefDan(world).apply({{"coins", "5000"}});
        CHECK(world.shared<CoinFile>().coins() == (login == 1 ? 7000 : 5000));
        CHECK(world.preferences().flag("H04_B") == (login == 1));
    }
}

TEST_CASE("What the shop tells before the first frame isn't given once more at a later login") {
    World world;
    world.shared<SKEventListener>().paid("1", SKConst::COINS_2000);
    CHECK(world.shared<CoinFile>().coins() == 2000);
    PrefDan(world).apply({{"coins", "5000"}});
    CHECK(world.shared<CoinFile>().coins() == 5000);
}

TEST_CASE("A new account doesn't get the profile of another one that was logged into before") {
    Phone phone;
    phone.kept().set("tut_gc", true);
    phone.world().shared<CoinFile>().save(100);
    phone.world().loadScene("1_1");
    phone.menu.stage.run(1);
    const ObjectRef desk = phone.world().find("Server");
    ownerOn<serverConnectorLogin>(desk)->sendLoginDanToServer("ace@x.org", "secret");
    phone.server.asked.back()({true, "ACE", {{"coins", "5000"}}});
    ownerOn<serverConnectorReg>(desk)->sendRegisterDanToServer("new@x.org", "secret", "new");
    bool answered = false;
    SUBCASE("answered in the flight") { answered = true; }
    SUBCASE("answered in the menu") {}
    if (answered) phone.server.asked.back()({.accepted = true});
    phone.world().loadScene("MainMenu");
    phone.menu.stage.run(0.5f);
    if (!answered) phone.server.asked.back()({.accepted = true});
    CHECK(phone.world().shared<CoinFile>().coins() == 100);
    CHECK(phone.server.profile["coins"] == "100");
    CHECK(IniFile(phone.world()).Load("mm.ini").get("uem") == "new@x.org");
}

TEST_CASE("Only the player can read the stored account") {
    const TemporaryFolder folder;
    World world({.dataFolder = folder.path()});
    world.log.keepLines();
    world.shared<LoginMailManager>().upass = "digest";
    AccountManager::saveDan(world);
    world.save();
    for (const auto& file : std::filesystem::directory_iterator(folder.path()))
        CHECK((file.status().permissions() & std::filesystem::perms(077)) ==
              std::filesystem::perms::none);
}

// The account window in the player's hands, with a server that answers yes, no, late or never.
#include "accounts/ServerLogin.h"
#include "engine/camera.h"
#include "engine/visuals/touch.h"
#include "menu/menu_stage.h"
#include "patient_server.h"
#include "services/CheckInternet.h"

namespace {
struct Visitor {
    explicit Visitor(bool online = true) {
        world.shared<CheckInternet>().is_internet_connect = online;
        world.device().networkReachable = online;
        world.shared<AccountDoor>().server = &server;
        if (!world.find("Server")) world.spawn("_Level components/_GlobalDATA", {});
        run(0.1f);
        root = world.spawn("GUI/ACCOUNT", {0, 90000, 0});
        run(0.5f);
    }
    ServerLogin& window() { return *graphOn<ServerLogin>(root); }
    void run(float seconds) { menu.stage.run(seconds); }
    void tap(const ObjectRef& button, const char* camera = "CAMERA") {
        const auto* eye = childNamed(root, camera, Depth::withDescendants)->component<Camera>();
        const Vec3 pixel = eye->toPixels(positionOf(button));
        menu.stage.tap({pixel.x, pixel.y});
        menu.stage.step();
    }
    void type(const ObjectRef& field, const char* text) { write(field, &InputField::text, text); }
    void fillLogin() {
        tap(window().OpenLogin_Button);
        type(window().Email_uText_Login, "ace@x.org");
        type(window().Pass_uText_Login, "secret");
    }
    bool menuAnswers() { return isComponentOn(world.master(), "MainMenu_Component"); }

    PatientServer server;
    MenuStage menu;
    World& world = menu.world;
    ObjectRef root;
};
}  // namespace

TEST_CASE("A login that is accepted closes the account window and wakes the menu") {
    Visitor visitor;
    CHECK_FALSE(visitor.menuAnswers());
    visitor.fillLogin();
    visitor.tap(visitor.window().LOGIN_BUTTON);
    visitor.tap(visitor.window().LOGIN_BUTTON);  // it waits, and feels nothing
    visitor.tap(visitor.window().CLOSE_login);
    REQUIRE(visitor.server.asked.size() == 1);
    visitor.server.asked[0]({true, "ACE"});
    visitor.run(0.5f);
    CHECK_FALSE(visitor.root);
    CHECK(visitor.menuAnswers());
    CHECK(visitor.world.log.errors() == nothing);
}

TEST_CASE("The account window says what went wrong, and can be closed then") {
    Visitor visitor;
    ServerLogin& window = visitor.window();
    visitor.tap(window.REGISTR_BUTTON);
    CHECK(isActive(window.Error_TextRegistr_Panel));
    CHECK(read(window.Error_TextRegistr, &Label::text).starts_with("Name is too long"));

    visitor.fillLogin();
    visitor.tap(window.LOGIN_BUTTON);
    visitor.run(29);
    CHECK_FALSE(isActive(window.Error_TextLogin_Panel));
    visitor.run(2);  // nobody answers
    CHECK(read(window.Error_TextLogin, &Label::text).starts_with("Temporary server error"));
    visitor.server.asked[0]({true, "LATE"});
    visitor.run(0.5f);
    CHECK(visitor.root);

    visitor.world.destroy(*visitor.world.find("Server"));
    visitor.run(0.1f);
    visitor.tap(window.LOGIN_BUTTON);
    CHECK(isActive(window.Error_TextLogin_Panel));
    visitor.tap(window.CLOSE_login);
    visitor.run(0.5f);
    CHECK_FALSE(visitor.root);
    CHECK(visitor.menuAnswers());
}

TEST_CASE("A new password is asked for over the login, which stays open") {
    Visitor visitor;
    ServerLogin& window = visitor.window();
    const auto reset = [&](const ObjectRef& button) { visitor.tap(button, "RESET CAMERA"); };
    visitor.tap(window.OpenLogin_Button);
    visitor.tap(window.ForgotPass_Button);
    reset(window.ForgotPassSend_BUTTON);
    CHECK(read(window.Error_TextForgotPass, &Label::text) == "Uncorrect email");
    visitor.type(window.Email_uText_ForgotPass, "ace@x.org");
    reset(window.ForgotPassSend_BUTTON);
    REQUIRE(visitor.server.asked.size() == 1);
    visitor.server.asked[0]({true});
    visitor.run(0.5f);
    CHECK(isActive(window.ForgotPassWindow));
    visitor.run(5);
    CHECK_FALSE(isActive(window.ForgotPassWindow));
    visitor.tap(window.CLOSE_login);
    visitor.run(0.5f);
    CHECK_FALSE(visitor.root);
}

TEST_CASE("Without a network the account window says so and closes") {
    Visitor visitor(false);
    CHECK_FALSE(isActive(visitor.window().RegistrationWindow));
    visitor.tap(visitor.window().CLOSE_internet);
    visitor.run(0.5f);
    CHECK_FALSE(visitor.root);
    CHECK(visitor.menuAnswers());
}

TEST_CASE("The back key leaves the account window step by step, but not an open question") {
    Visitor visitor;
    ServerLogin& window = visitor.window();
    const auto goBack = [&visitor] {
        visitor.world.input().press(key::escape);
        visitor.run(0.1f);
        visitor.world.input().release(key::escape);
        visitor.run(0.5f);
    };
    visitor.fillLogin();
    visitor.run(0.1f);
    CHECK(read(window.Pass_uText_Login, &Label::text) == "••••••");
    visitor.tap(window.LOGIN_BUTTON);
    goBack();
    REQUIRE(visitor.root);
    visitor.server.asked.back()({});
    visitor.run(0.2f);
    visitor.tap(window.ForgotPass_Button);
    goBack();
    REQUIRE(visitor.root);
    CHECK_FALSE(isActive(window.ForgotPassWindow));
    goBack();
    CHECK_FALSE(visitor.root);
    CHECK(visitor.menuAnswers());
    CHECK_FALSE(visitor.menu.menu().IAP_SHOP);  // nor does the menu hear that key
}

#include "accounts/ServerLogin.h"

#include "engine/input.h"
#include "engine/visuals/touch.h"
#include "interface/show.h"
#include "language/LangManager.h"
#include "language/Words.h"
#include "language/text_format.h"
#include "services/CheckInternet.h"

static const GraphType<ServerLogin> type{"ServerLogin"};

static std::string typed(const ObjectRef& field) { return read(field, &InputField::text); }

ServerLogin::ServerLogin()
    : login_(
          *this, {server_, Error_TextLogin_Panel, Error_TextLogin},
          [this](serverConnectorLogin& client) {
              client.sendLoginDanToServer(typed(Email_uText_Login), typed(Pass_uText_Login));
          },
          [this] {
              switchOff(LOGIN_BUTTON, Depth::withDescendants);
              close();
          }),
      registration_(
          *this, {server_, Error_TextRegistr_Panel, Error_TextRegistr},
          [this](serverConnectorReg& client) {
              client.sendRegisterDanToServer(typed(Email_uText), typed(Pass_uText),
                                             typed(Name_uText));
          },
          [this] {
              switchOff(REGISTR_BUTTON, Depth::withDescendants);
              close();
          }),
      reset_(
          *this, {server_, Error_TextForgotPassPanel, Error_TextForgotPass},
          [this](serverConnectorReset& client) {
              client.setResetData(typed(Email_uText_ForgotPass));
          },
          [this] { resetDone(); }) {
    onGraphState([this] { behind_.begin(); }, {}, {});
    onStart([this] { begin(); });
    onLateStart([this] { open(); });
    for (WatchedObject* button : {&CLOSE_registr, &CLOSE_login, &CLOSE_internet})
        onClick(*button, [this] { close(); });
    onClick(OpenLogin_Button, [this] { openLogin(); });
    onClick(OpenRegist_Button, [this] { openRegistration(); });
    onClick(LOGIN_BUTTON, [this] { login_.begin(); });
    onClick(REGISTR_BUTTON, [this] { registration_.begin(); });
    onClick(ForgotPass_Button, [this] { openReset(); });
    onClick(CLOSE_ForgotPass, [this] { closeReset(); });
    onClick(ForgotPassSend_BUTTON, [this] { reset_.begin(); });
    onKeys([this] {
        if (input().wasReleased(key::escape)) goBack();
    });
    onSignal("showLoading", [this] { wait(); });
    onSignal("hideLoading", [this] { goOn(); });
}

// --- opening and closing

void ServerLogin::begin() {
    online_ = shared<CheckInternet>().getInternetConnect();
    takeTouches(false);
    write(own(), &PanelGroup::alpha, 0.f);
    for (const ObjectRef& part :
         {InternetConnectionWindow, LoginWindow, ForgotPassWindow, RegistrationWindow,
          Error_TextRegistr_Panel, Error_TextLogin_Panel, Error_TextForgotPassPanel})
        show(part, false);
    if (!server_) server_ = findObject(*this, "Server");
}

void ServerLogin::open() {
    writeTexts();
    switchOn(online_ ? RegistrationWindow : InternetConnectionWindow);
    appears_.begin(0, 1, 0.2f, {.smooth = true});
}

std::string ServerLogin::said(std::string_view key) const {
    return shared<Words>().translated(shared<LangManager>().getSRText(key));
}

void ServerLogin::writeTexts() {
    constexpr int kLettersInLine = 30;
    const struct {
        const char* key;
        ObjectList labels;
    } kTexts[] = {
        {"AU_SU_DESCCRIPTION_LABEL", {Description_Registr}},
        {"AU_SU_EMAIL",
         {Email_PlaceholderText, Email_PlaceholderText_LOGIN, Email_PlaceholderText_Forgot}},
        {"AU_SU_PASSWORD", {Pass_PlaceholderText, Pass_PlaceholderText_LOGIN}},
        {"AU_SU_PLAYERNAME", {Name_PlaceholderText}},
        {"AU_SU_BUTTON_LABEL", {REGISTR_BUTTON_text, REG_T, REG_T_LOGIN}},
        {"AU_LOGIN_DESCCRIPTION_LABEL", {Description_LOGIN}},
        {"AU_LOGIN_BUTTON_LABEL", {LOGIN_BUTTON_text, LOGIN_T, LOGIN_T_Registr}},
        {"AU_LOGIN_FORGOT_PASSWORD_LABEL", {ForgotPassText}},
        {"AU_FORGOT_BUTTON_LABEL", {ForgotPassSend_BUTTON_Text}},
        {"AU_FORGOT_DESCCRIPTION_LABEL", {Description_ForgotPass}},
        {"AU_MAIN_INTERNET_ERR", {InternetConnectionText}},
    };
    for (const auto& [key, labels] : kTexts) {
        const std::string text = wrapped(said(key), kLettersInLine);
        for (const ObjectRef& label : labels) write(label, &Label::text, text);
    }
}

// Not while it fades, nor while an answer is awaited.
void ServerLogin::goBack() {
    if (!read(own(), &PanelGroup::takesTouches)) return;
    if (isActive(ForgotPassWindow))
        closeReset();
    else
        close();
}

void ServerLogin::close() {
    takeTouches(false);
    appears_.stop();
    leaves_.begin(1, 0, 0.2f, {.smooth = true});
}

void ServerLogin::end() {
    behind_.end();
    sendSignal(*this, "CheckRegistration", master());
    destroy(own());
}

// --- from one form to another

void ServerLogin::openLogin() {
    switchOn(LoginWindow);
    switchOff(ObjectList{Error_TextLogin_Panel, RegistrationWindow});
}

void ServerLogin::openRegistration() {
    switchOn(RegistrationWindow);
    switchOff(ObjectList{LoginWindow, Error_TextRegistr_Panel});
}

void ServerLogin::openReset() {
    for (const ObjectRef& window : {LoginWindow, RegistrationWindow})
        write(window, &PanelGroup::takesTouches, false);
    switchOn(ForgotPassWindow);
    switchOff(Error_TextForgotPassPanel, Depth::withDescendants);
}

void ServerLogin::closeReset() {
    for (const ObjectRef& window : {LoginWindow, RegistrationWindow})
        write(window, &PanelGroup::takesTouches, true);
    switchOff(ForgotPassWindow);
    switchOff(Error_TextForgotPassPanel, Depth::withDescendants);
}

void ServerLogin::resetDone() {
    sendSignal(*this, "hideLoading");
    write(Description_ForgotPass, &Label::text, wrapped(said("AU_FORGOT_SUCCESS_LABEL"), 30));
    beforeResetCloses_.begin(5);
}

// --- while an answer is awaited

void ServerLogin::wait() {
    switchOn(LoadingWindow, Depth::withDescendants);
    waiting_.begin(0, 1, 0.2f, {.smooth = true});
    takeTouches(false);
}

void ServerLogin::goOn() {
    switchOff(LoadingWindow, Depth::withDescendants);
    waiting_.begin(waiting_.value(), 0, 0.2f, {.smooth = true});
    takeTouches(true);
}

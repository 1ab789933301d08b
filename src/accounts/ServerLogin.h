#pragma once
// The account window: a new account, an old one, or a new password for it. It fades in, freezes
// the screens behind it, and is gone once it closes.
#include "accounts/AccountForm.h"
#include "accounts/serverConnectorLogin.h"
#include "accounts/serverConnectorReg.h"
#include "accounts/serverConnectorReset.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "interface/Freeze.h"

class ServerLogin final : public LogicGraph {
public:
    ServerLogin();
    EXPOSE(RegistrationWindow, Description_Registr, Email_PlaceholderText, Pass_PlaceholderText,
           Name_PlaceholderText, Email_uText, Pass_uText, Name_uText, REGISTR_BUTTON,
           REGISTR_BUTTON_text, REG_T, LOGIN_T_Registr, OpenLogin_Button, CLOSE_registr,
           Error_TextRegistr_Panel, Error_TextRegistr, LoginWindow, Description_LOGIN,
           Email_PlaceholderText_LOGIN, Pass_PlaceholderText_LOGIN, Email_uText_Login,
           Pass_uText_Login, LOGIN_BUTTON, LOGIN_BUTTON_text, LOGIN_T, REG_T_LOGIN, ForgotPassText,
           ForgotPass_Button, OpenRegist_Button, CLOSE_login, Error_TextLogin_Panel,
           Error_TextLogin, ForgotPassWindow, Description_ForgotPass, Email_PlaceholderText_Forgot,
           Email_uText_ForgotPass, ForgotPassSend_BUTTON, ForgotPassSend_BUTTON_Text,
           CLOSE_ForgotPass, Error_TextForgotPassPanel, Error_TextForgotPass,
           InternetConnectionWindow, InternetConnectionText, CLOSE_internet, LoadingWindow)

    // A new account.
    NamedObject RegistrationWindow{*this, "RegistrationWindow"},
        Description_Registr{*this, "Description"}, Email_PlaceholderText{*this, "Email"},
        Pass_PlaceholderText{*this, "Email"}, Name_PlaceholderText{*this, "Email"},
        Email_uText{*this, "Email"}, Pass_uText{*this, "Email"}, Name_uText{*this, "Email"},
        REGISTR_BUTTON_text{*this, "REGISTR_BUTTON_text"}, REG_T{*this, "REG_T"},
        LOGIN_T_Registr{*this, "REG_T"}, Error_TextRegistr_Panel{*this, "Errors"},
        Error_TextRegistr{*this, "Errors"};
    WatchedObject REGISTR_BUTTON{*this, "REGISTR_BUTTON"},
        OpenLogin_Button{*this, "OpenLogin_Button"}, CLOSE_registr{*this, "CLOSE"};

    // An account that is there already.
    NamedObject LoginWindow{*this, "LoginWindow"}, Description_LOGIN{*this, "Description"},
        Email_PlaceholderText_LOGIN{*this, "Email"}, Pass_PlaceholderText_LOGIN{*this, "Email"},
        Email_uText_Login{*this, "Email"}, Pass_uText_Login{*this, "Email"},
        LOGIN_BUTTON_text{*this, "REGISTR_BUTTON_text"}, LOGIN_T{*this, "REG_T"},
        REG_T_LOGIN{*this, "REG_T"}, ForgotPassText{*this, "REG_T"},
        Error_TextLogin_Panel{*this, "Errors"}, Error_TextLogin{*this, "Errors"};
    WatchedObject LOGIN_BUTTON{*this, "REGISTR_BUTTON_text"},
        ForgotPass_Button{*this, "OpenRegist_Button"},
        OpenRegist_Button{*this, "OpenRegist_Button"}, CLOSE_login{*this, "CLOSE"};

    // A new password.
    NamedObject ForgotPassWindow{*this, "ForgotPassWindow"},
        Description_ForgotPass{*this, "Description"}, Email_PlaceholderText_Forgot{*this, "Email"},
        Email_uText_ForgotPass{*this, "Email"}, ForgotPassSend_BUTTON_Text{*this, "Send_BUTTON"},
        Error_TextForgotPassPanel{*this, "Errors"}, Error_TextForgotPass{*this, "Errors"};
    WatchedObject ForgotPassSend_BUTTON{*this, "Send_BUTTON"}, CLOSE_ForgotPass{*this, "CLOSE"};

    // Without a network; and over everything while an answer is awaited.
    NamedObject InternetConnectionWindow{*this, "Errors"}, InternetConnectionText{*this, "Errors"};
    WatchedObject CLOSE_internet{*this, "CLOSE"};
    ObjectRef LoadingWindow;

private:
    void begin();
    void open();
    void writeTexts();
    std::string said(std::string_view key) const;
    void openRegistration();
    void openLogin();
    void openReset();
    void closeReset();
    void resetDone();
    void goBack();
    void close();
    void end();
    void wait();
    void goOn();
    void takeTouches(bool takes) { write(own(), &PanelGroup::takesTouches, takes); }

    NamedObject server_{*this, "Server"};
    bool online_ = false;
    Freeze behind_{*this};
    Interpolate<float> appears_{
        *this,
        {.bound = [this](float alpha) { write(own(), &PanelGroup::alpha, alpha); },
         .finished = [this] { takeTouches(true); }}};
    Interpolate<float> leaves_{
        *this,
        {.bound = [this](float alpha) { write(own(), &PanelGroup::alpha, alpha); },
         .finished = [this] { end(); }}};
    Interpolate<float> waiting_{
        *this, {.bound = [this](float alpha) { write(LoadingWindow, &PanelGroup::alpha, alpha); }}};
    RealDelay beforeResetCloses_{*this, [this] {
                                     reset_.free();
                                     closeReset();
                                 }};

    AccountForm<serverConnectorLogin> login_;
    AccountForm<serverConnectorReg> registration_;
    AccountForm<serverConnectorReset> reset_;
};

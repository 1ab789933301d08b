#pragma once
// What all forms of the account window do with their button: send what was typed, wait for the
// answer and say what went wrong.
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "interface/Patience.h"
#include "language/LangManager.h"
#include "language/Words.h"
#include "language/text_format.h"

template <class Client>
class AccountForm {
public:
    struct Parts {
        const ObjectRef &server, &errors, &errorText;
    };
    AccountForm(LogicGraph& window, Parts parts, std::function<void(Client&)> send, Action accepted)
        : window_(window),
          parts_(parts),
          send_(std::move(send)),
          accepted_(std::move(accepted)),
          pause_(window, [this] { look(); }) {}

    void begin() {
        if (busy_) return;
        busy_ = true;
        switchOff(parts_.errors, Depth::withDescendants);
        sendSignal(window_, "showLoading");
        patience_.begin(window_.world().clock);
        if (Client* client = this->client()) send_(*client);
        look();
    }
    void free() { busy_ = false; }  // after an answer that leaves the form open

private:
    Client* client() const { return ownerOn<Client>(parts_.server); }

    void look() {
        Client* client = this->client();
        if (client && client->isis() == 0) {
            if (patience_.lasts()) return pause_.begin(0.1f);
            client->giveUp();
        }
        if (client && client->isis() > 0) return accepted_();
        switchOn(parts_.errors, Depth::withDescendants);
        write(parts_.errorText, &Label::text,
              wrapped(window_.world().shared<Words>().translated(reason(client)), 22));
        busy_ = false;
        sendSignal(window_, "hideLoading");
    }
    std::string reason(Client* client) const {
        if (client) return client->error_message;
        return window_.world().shared<LangManager>().getSRText("AU_ALL_ERR_SERVER_ERR_TEXT");
    }

    LogicGraph& window_;
    Parts parts_;
    std::function<void(Client&)> send_;
    Action accepted_;
    RealDelay pause_;
    Patience patience_;
    bool busy_ = false;
};

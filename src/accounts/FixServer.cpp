// For developers: leads to the scenes of the account server and shows what the account holds.
#include "engine/visuals/touch.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "services/LoginMailManager.h"

namespace {
class FixServer final : public LogicGraph {
public:
    FixServer();

    std::string password;
    static void expose(Exposed<FixServer>& values) { values.all<&FixServer::password>(); }

private:
    void draw();
    std::string chosen() const;

    WatchedObject login_{*this, "Login"}, registration_{*this, "Register"}, reset_{*this, "Reset"},
        keyboard_{*this, "KEYBOARD"};
    NamedObject form_{*this, "ACCOUNT FORM"};
    std::string shown_;  // in the field of the address
};

const GraphType<FixServer> type{"FixServer"};

FixServer::FixServer() {
    onClick(login_, [this] { world().loadScene("serverLogin"); });
    onClick(registration_, [this] { world().loadScene("serverReg"); });
    onClick(reset_, [this] { world().loadScene("serverReset"); });
    onClick(keyboard_, [this] { write(keyboard_, &InputField::text, ""); });
    onPerFrame([this] { draw(); }, On::own);
}

// The address changes here and elsewhere: what was typed last holds.
void FixServer::draw() {
    auto& account = shared<LoginMailManager>();
    write(childNamed(form_, "message", Depth::withDescendants), &Label::text, account.message);
    const ObjectRef email = childNamed(childNamed(form_, "Email"), "FIELD");
    const std::string typed = read(email, &InputField::text);
    if (typed != shown_) account.uemail = typed;
    shown_ = account.uemail;
    write(email, &InputField::text, shown_);
    password = read(childNamed(childNamed(form_, "password"), "FIELD"), &InputField::text);
    account.message = chosen();
}

std::string FixServer::chosen() const {
    const InputField* field = world().shared<Touches>().chosenField();
    return field ? nameOf(parentOf(field->object())) : "";
}
}  // namespace

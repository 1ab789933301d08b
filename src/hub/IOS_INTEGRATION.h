#pragma once
// The hub's answers to signals: texts in the player's language, helicopter prices, reports and
// advertising.
#include "graph/library.h"
#include "interface/Pulse.h"

class PlayerDATA;
class DUreManager_Component;

class IOS_INTEGRATION final : public LogicGraph {
public:
    IOS_INTEGRATION();

    NamedObject VUNGLE{*this, "VUNGLE"};       // video advertisements
    NamedObject ZezeDevo{*this, "_ZezeDevo"};  // remote configuration and stage counters

    static void expose(Exposed<IOS_INTEGRATION>& values) {
        values.all<&IOS_INTEGRATION::VUNGLE>();
        values("_ZezeDevo", &IOS_INTEGRATION::ZezeDevo);
    }

private:
    void chooseLanguage();
    void writeBriefings();
    void writeMissions();
    void fetchPrices();

    // Everyone sends the bare signal; what belongs to the report is gathered here.
    void report(const std::string& signal);
    void reportBoost(const std::string& signal, const PlayerDATA& player);
    void reportHelicopter();
    void awaitAdvertisement();
    DUreManager_Component* reports();
    void showFilm();
    void showNetwork();
    void showPush();

    // A button that swells, and then asks for something.
    class Request {
    public:
        Request(LogicGraph& graph, const char* button, Action asked)
            : button_(graph, button), pulse_(graph), asking_(graph, std::move(asked)) {}
        void begin() {
            pulse_.begin(button_, 1.2f, kHalf, kHalf);
            asking_.begin(kHalf);
        }

    private:
        static constexpr float kHalf = 0.08f;
        NamedObject button_;
        Pulse pulse_;
        Delay asking_;
    };

    NamedObject missions_{*this, "CHALANGES_SETTINGS"};
    Delay languagePause_{*this, [this] { writeBriefings(); }};
    Delay pricePause_;
    Delay helicopterPause_{*this, [this] { reportHelicopter(); }};
    Delay advertisementPause_{*this, [this] { sendSignal(*this, "CHECK FUSEBOX"); }};
    Request film_{*this, "SHOWADDDS", [this] { showFilm(); }};
    Request network_{*this, "SHOWADDDSCH", [this] { showNetwork(); }};
    Request push_{*this, "SHOWPUSH", [this] { showPush(); }};
};

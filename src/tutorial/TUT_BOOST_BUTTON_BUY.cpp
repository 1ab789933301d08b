#include "tutorial/TUT_BOOST_BUTTON_BUY.h"

#include "engine/visuals/panels.h"
#include "engine/visuals/particles.h"
#include "player/PlayerControls.h"

static const GraphType<TUT_BOOST_BUTTON_BUY> type{"TUT_BOOST_BUTTON_BUY"};

namespace {
Follow<float> fading(const ObjectRef& panel, Action finished = {}) {
    return {.bound = [&panel](float alpha) { write(panel, &PanelAlpha::alpha, alpha); },
            .finished = std::move(finished)};
}
Follow<float> scaling(const ObjectRef& object, Action finished = {}) {
    return {.changed =
                [&object](float scale) {
                    setScale(object, {scale, scale, scale});
                },
            .finished = std::move(finished)};
}
}  // namespace

TUT_BOOST_BUTTON_BUY::TUT_BOOST_BUTTON_BUY()
    : backdropIn_(*this, fading(BACK_FRAME, [this] { slowing_.begin(1, SLOW_TIME, 0.2f); })),
      slowing_(*this, {.bound = [this](float scale) { slow_.set(scale); },
                       .finished = [this] { holdStage(); }}),
      buttonIn_(*this, fading(BUY_button, [this] { handIn_.begin(0.1f, 1, INTERP_TIME); })),
      handIn_(*this, fading(HAND_ANIM, [this] { awaitPurchase(); })),
      growing_(*this,
               scaling(BUY_button,
                       [this] { shrinking_.begin(1.1f, 1, INTERP_TIME, {.smooth = true}); })),
      shrinking_(*this, scaling(BUY_button,
                                [this] {
                                    setScale(BUY_button, {1, 1, 1});
                                })),
      buttonOut_(*this,
                 fading(BUY_button, [this] { switchOff(BUY_button, Depth::withDescendants); })),
      allOut_(*this, {.bound =
                          [this](float alpha) {
                              write(HAND_ANIM, &PanelAlpha::alpha, alpha);
                              write(BUY_button, &PanelAlpha::alpha, alpha);
                          }}),
      calm_(*this, [this] { backdropOut_.begin(1, 0, 0.5f); }),
      backdropOut_(*this, fading(BACK_FRAME, [this] { destroy(own()); })) {
    onStart([this] { open(); });
    onKeys([this] { feelTap(); });
    onSignal("BUY", [this] { takeBoost(); });
    onSignal("P", [this] { sparkle(); });
    onSignal("PLAY ST1", [this] { pointAtPurchase(); });
    onSignal("PLAY ST2", [this] { pointAtBoost(); });
}

void TUT_BOOST_BUTTON_BUY::open() {
    protection_.begin(master(), &PlayerControls::BLOCK_DAMAGE, true);
    switchOff(USE_BOOST, Depth::withDescendants);
    backdropIn_.begin(0.01f, 1, 1);
}

// Not while a pause begins or lasts: only the helicopter can end it.
void TUT_BOOST_BUTTON_BUY::holdStage() {
    const bool paused = read(master(), &PlayerControls::GamePaused);
    if (paused || findObject(*this, "PAUSE_MENU")) return pauseOver_.begin();
    behind_.begin({master(), follower_}, {"PlayerControls_Component", "_Scrolling_Component",
                                          "DEFAULT_FOLOWER_Component"});
    INTERP_TIME *= SLOW_TIME;  // the fades last as long as before
    buttonIn_.begin(0.1f, 1, INTERP_TIME);
}

void TUT_BOOST_BUTTON_BUY::awaitPurchase() {
    listens_ = true;
    sendSignal(*this, "PLAY ST1");
}

void TUT_BOOST_BUTTON_BUY::pointAtPurchase() {
    if (HAND_ANIM)
        handClip_.begin(HAND_ANIM, "TUT_B_ST1", {.speed = 30, .stopOthers = false, .loop = true});
    else
        handSearch_.begin(0.01f);
}

void TUT_BOOST_BUTTON_BUY::pointAtBoost() {
    handClip_.begin(HAND_ANIM, "TUT_B_ST2", {.speed = 5, .loop = true});
}

void TUT_BOOST_BUTTON_BUY::feelTap() {
    if (!listens_) return;
    const ObjectRef tapped = tap_.tapped();
    if (!tapped) return;
    if (same(*this, tapped, BUY_button))
        buy();
    else
        use();
}

// --- the purchase

void TUT_BOOST_BUTTON_BUY::buy() {
    sendSignal(*this, "BUY");
    sendSignal(*this, "PLAY ST2");
    switchOn(USE_BOOST, Depth::withDescendants);
    slow_.set(0.05f);
}

void TUT_BOOST_BUTTON_BUY::takeBoost() {
    sendSignal(*this, "P");
    boost_ = spawn(*this, "GUI", BOOST_PREFAB, TUT_BSLOT);
}

void TUT_BOOST_BUTTON_BUY::sparkle() {
    write(spawn(*this, "GUI", "BOOST BUY FX", BOOST_IMAGE), &ParticleSystem::lifetime, 0.005f);
    growing_.begin(1, 1.1f, INTERP_TIME, {.smooth = true});
    switchComponent(BUY_button, "collider", false);
    buttonOut_.begin(1, 0, INTERP_TIME);
}

// --- the shot

void TUT_BOOST_BUTTON_BUY::use() {
    slow_.set(0.5f);
    switchOff({HAND_ANIM, USE_BOOST}, Depth::withDescendants);
    sendSignal(*this, "ACTION", boost_);
    allOut_.begin(1, 0, INTERP_TIME);
    restart_.begin(0.05f);
}

void TUT_BOOST_BUTTON_BUY::letStageGoOn() {
    behind_.end();
    protection_.end();
    calm_.begin(0.3f);
}

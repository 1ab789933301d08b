// A finger that comes down between two buttons that cost coins presses neither.
#include <algorithm>

#include "boosts/BOOST_BUTTON.h"
#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "engine/camera.h"
#include "menu/menu_stage.h"
#include "services/SKConst.h"

namespace {
constexpr float kDiagonal = 127, kStrip = 1;  // mm: a small phone, and what a thumb tells apart

struct Paid {
    ObjectRef button;
    const Camera* camera;
    Vec2 low, high;  // of what can be touched, in pixels
};

bool showsPrice(const ObjectRef& part) {
    const auto isPrice = [](const auto& component) {
        return std::string_view(component->type().text) == "price";
    };
    return isActive(part) &&
           (nameOf(part) == "PRICE" || std::ranges::any_of(part->components(), isPrice));
}

// It shows its price, on it or beside it; or it was paid for and is used up by the touch.
bool costsCoins(const ObjectRef& button) {
    ObjectList near = childrenOf(parentOf(button));
    button->eachBelow([&](SceneObject& part) { near.emplace_back(part); });
    return graphOn<BOOST_BUTTON>(button) || std::ranges::any_of(near, showsPrice);
}

std::vector<Paid> paidButtons(World& world) {
    std::vector<Paid> found;
    const Vec2 glass{float(world.device().width), float(world.device().height)};
    world.eachObject([&](SceneObject& object) {
        const auto* collider = object.component<Collider>();
        if (!collider || !collider->enabled() || !costsCoins(object)) return;
        Camera::eachOn(world, [&](const Camera& camera) {
            const auto corner = [&](float side) {
                const Vec3 at = camera.toPixels(object.toWorld(
                    collider->centre + Vec3{collider->size.x, collider->size.y, 0} * side));
                return Vec2{at.x, at.y};
            };
            const Vec2 low = corner(-0.5f), high = corner(0.5f);
            const Vec2 middle{(low.x + high.x) / 2, (low.y + high.y) / 2};
            if (middle.x < 0 || middle.y < 0 || middle.x > glass.x || middle.y > glass.y) return;
            const auto [from, direction] = camera.through(middle);
            const uint32_t layer = maskOf(object.layer());
            if (world.physics().ray(from, direction, 10000, layer).object == &object)
                found.push_back({object, &camera, low, high});
        });
    });
    return found;
}

float apart(const Paid& a, const Paid& b) {
    const float across = std::max(a.low.x - b.high.x, b.low.x - a.high.x);
    const float up = std::max(a.low.y - b.high.y, b.low.y - a.high.y);
    return std::max(across, up);
}

struct Player : MenuStage {
    Player() : MenuStage(0) {
        world.shared<CoinFile>().save(100000);
        kept().set("tut_gc", true);
        kept().set("equipedHELIC", "H06");  // which carries most boosts
    }
    void tapAll(std::string_view name, std::string_view camera) {
        for (const ObjectRef& button : world.findAll(name)) tap(button, camera), stage.run(0.7f);
    }
    void panel(std::initializer_list<const char*> buttons) {
        stage.run(1.5f);
        for (const char* button : buttons) tapPanel(button), stage.run(2);
    }
    void fly() {
        world.loadScene("3_1");
        stage.run(5);
    }

    void missions() {
        panel({"ChalangesButton"});
        tapAll("skip", "TopPanel_Camera");
    }
    void weapons() { panel({"to_hangar", "to_AMMO"}); }
    void upgrades() { panel({"to_hangar", "to_boostUp"}); }
    void coinPacks() {
        SKConst& goods = world.shared<SKConst>();
        goods.initDicStat();
        world.shared<SKEventListener>().sells(
            {{SKConst::COINS_2000, "1"}, {SKConst::COINS_5000, "2"}, {SKConst::COINS_25000, "3"}});
        panel({});
        stage.spawn("_Level components/IAPShop", {0, 99999, 0});
        stage.run(2);
    }
    void boughtBoosts() {
        fly();
        for (const char* boost : {"HEAL", "FLAYERS", "DRONES", "AIRSTRIKE", "SATELLITE"})
            tapAll(std::string("BUY_") + boost, "Camera3dGUI");
        stage.run(4);
    }
    void results() {
        fly();
        const ObjectRef profile = world.find("_PlayerDATA");
        stage.send("FS", read(profile, &PlayerDATA::Z_MissionStatistic));
        stage.run(12);
    }
};
}  // namespace

TEST_CASE("On a small phone a millimetre between buttons that cost coins presses none of them") {
    struct Screen {
        const char* name;
        void (Player::*open)();
        size_t buttons;  // that it shows at least
    };
    for (const auto& [width, height] : {std::pair{1080, 1920}, std::pair{1080, 2400}})
        for (const auto& [name, open, buttons] :
             {Screen{"missions", &Player::missions, 6}, Screen{"weapons", &Player::weapons, 5},
              Screen{"upgrades", &Player::upgrades, 5}, Screen{"coin packs", &Player::coinPacks, 3},
              Screen{"boosts", &Player::fly, 8}, Screen{"bought boosts", &Player::boughtBoosts, 5},
              Screen{"results", &Player::results, 3}}) {
            CAPTURE(height);
            CAPTURE(name);
            Player player;
            player.stage.setScreen(width, height);
            (player.*open)();
            const std::vector<Paid> found = paidButtons(player.world);
            CHECK(found.size() >= buttons);
            const float millimetre = std::hypot(float(width), float(height)) / kDiagonal;
            for (size_t i = 0; i < found.size(); i++)
                for (size_t j = 0; j < i; j++) {
                    const Paid &one = found[i], &other = found[j];
                    if (one.camera != other.camera) continue;
                    CAPTURE(one.button);
                    CAPTURE(other.button);
                    CHECK(apart(one, other) / millimetre >= kStrip);
                }
        }
}

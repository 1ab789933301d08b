#include "engine/camera.h"
#include "engine/visuals/touch.h"
#include "services/LoginMailManager.h"
#include "stage.h"

TEST_CASE("Developers see and change the account's address, and go to its scenes") {
    TestStage stage;
    stage.world.loadScene("serverLogin");
    stage.run(0.5f);
    const ObjectRef form = stage.world.find("ACCOUNT FORM");
    REQUIRE(form);
    const auto tap = [&](const ObjectRef& widget) {
        REQUIRE(widget);
        const Vec3 pixel =
            childNamed(form, "CAMERA")->component<Camera>()->toPixels(positionOf(widget));
        stage.tap({pixel.x, pixel.y});
        stage.step();
    };
    auto& account = stage.world.shared<LoginMailManager>();
    auto& keys = stage.world.shared<Touches>();
    account.uemail = "ace@x.or";
    stage.step();
    tap(childNamed(form, "Email"));
    CHECK(account.message == "Email");
    keys.type("g");
    stage.step();
    CHECK(account.uemail == "ace@x.org");
    tap(childNamed(form, "password"));
    keys.type("secret");
    stage.step();
    CHECK(stage.value<std::string>(form, "password") == "secret");
    CHECK(account.uemail == "ace@x.org");
    tap(childNamed(form, "EmailAddress"));
    CHECK(account.message == "EmailAddress");
    CHECK(keys.chosenField());
    tap(childNamed(form, "Reset"));
    stage.step();
    CHECK(stage.world.sceneName() == "serverReset");
    CHECK(stage.count("ACCOUNT FORM") == 1);
    CHECK(stage.world.log.errors() == nothing);
}

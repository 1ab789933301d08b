#include "language/Words.h"

#include "engine/assets.h"
#include "engine/data.h"
#include "engine/visuals/widgets.h"
#include "language/LangManager.h"
#include "stage.h"

TEST_CASE("A label shows its word in the player's language, also before the game has chosen one") {
    struct {
        const char *device, *text;
    } const cases[] = {
        {"English", "AGAIN"}, {"de-DE", "ERNEUT"}, {"uk-UA", "ЕЩЁ РАЗ"}, {"Polish", "AGAIN"}};
    for (const auto& [device, text] : cases) {
        CAPTURE(device);
        TestStage stage;
        stage.world.device().language = device;
        for (const bool chosen : {false, true}) {
            if (chosen) stage.world.shared<LangManager>().initLang();
            const ObjectRef button = stage.object("button");
            const auto& label = stage.world.add<Label>(*button);
            stage.world.add<Word>(*button).key = "AGAIN";
            button->setActive(false);
            button->setActive(true);
            CHECK(label.text == text);
        }
    }
}

TEST_CASE("An unknown word stays as it is and is told") {
    TestStage stage;
    CHECK(stage.world.shared<Words>().of("AGIAN") == "AGIAN");
    REQUIRE(stage.world.log.errors().size() == 1);
    CHECK(stage.world.log.errors()[0].starts_with("Unknown word \"AGIAN\""));
}

TEST_CASE("Every word has all languages, and templates name only known words") {
    TestStage stage;
    const Data words = readData(stage.world.options().assets + "/words.json");
    for (const auto& [word, texts] : words.fields) {
        CAPTURE(word);
        for (const char* language :
             {"English", "Russian", "French", "German", "Spanish", "Italian", "Japanese", "Korean",
              "Dutch", "Brazilian", "Portuguese", "Polish", "Turkish", "Chinese", "Arabic"}) {
            const Data* text = texts.field(language);
            CHECK_MESSAGE((text && !text->string.empty()), word << " lacks " << language);
        }
        CHECK(texts.fields.size() == (texts.field("note") ? 16 : 15));  // no other ones
    }
    for (const auto& [key, made] : stage.world.assets().templates())
        for (const ObjectRecord& object : made.objects)
            for (const ComponentRecord& component : object.components)
                if (std::string_view(component.type->text) == "word") {
                    CAPTURE(key);
                    REQUIRE(component.values.size() == 1);
                    CHECK(words.field(std::get<std::string>(component.values[0].second)));
                }
}

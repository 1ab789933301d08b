#include "language/Words.h"

#include "engine/assets.h"
#include "engine/data.h"
#include "engine/visuals/widgets.h"
#include "language/LangManager.h"
#include "language/languages.h"
#include "stage.h"

TEST_CASE("A label shows its word in the player's language, also before the game has chosen one") {
    struct {
        const char *device, *text;
    } const cases[] = {{"English", "PLAY AGAIN"},
                       {"de-DE", "NOCH MAL"},
                       {"uk-UA", "ЕЩЁ РАЗ"},
                       {"Polish", "PLAY AGAIN"}};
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

TEST_CASE("A text that a language has in English only is told in its words, others stay") {
    const struct {
        const char *device, *text, *shown;
    } cases[] = {{"English", "Greed is good", "Greed is good"},
                 {"Japanese", "Greed is good", "欲張りは美徳だ"},
                 {"German", "Gier ist gut", "Gier ist gut"},
                 {"German", "MACHINE GUN", "MG"},
                 {"German", "30 MM MK1", "30 MM MK1"}};
    for (const auto& [device, text, shown] : cases) {
        CAPTURE(device);
        TestStage stage;
        stage.world.device().language = device;
        CHECK(stage.world.shared<Words>().translated(text) == shown);
        CHECK(stage.world.log.errors().empty());
    }
}

TEST_CASE("An unknown word stays as it is and is told") {
    TestStage stage;
    CHECK(stage.world.shared<Words>().of("AGIAN") == "AGIAN");
    REQUIRE(stage.world.log.errors().size() == 1);
    CHECK(stage.world.log.errors()[0].starts_with("Unknown word \"AGIAN\""));
}

TEST_CASE("Every word has all languages, and templates name only known words") {
    // Texts of the tables are words only in the languages whose tables have them in English.
    std::map<std::string_view, std::string_view> keys;
    for (const auto& [key, text] : EnglishLang::_mylang_dic()) keys[text] = key;
    keys.erase("SUPER SALE!!!");

    CHECK(languages().size() == 15);
    TestStage stage;
    const Data words = readData(stage.world.options().assets + "/words.json");
    for (const auto& [word, texts] : words.fields) {
        CAPTURE(word);
        const auto key = keys.find(word);
        size_t expected = texts.field("note") ? 1 : 0;
        for (const Language& language : languages()) {
            const LangTable& table = language.texts();
            const bool inTable = key != keys.end() && (&table == &EnglishLang::_mylang_dic() ||
                                                       table.at(key->second) != word);
            const Data* text = texts.field(language.name);
            CHECK_MESSAGE((text && !text->string.empty()) != inTable, word, ": ", language.name);
            expected += !inTable;
        }
        CHECK(texts.fields.size() == expected);  // no other languages
    }
    for (const char* shown : {"IAP_N_1", "IAP_D_7", "AU_SU_EMAIL", "rate_text_description"})
        CHECK(words.field(std::string(EnglishLang::_mylang_dic().at(shown))));
    for (const auto& [key, made] : stage.world.assets().templates())
        for (const ObjectRecord& object : made.objects)
            for (const ComponentRecord& component : object.components)
                if (std::string_view(component.type->text) == "word") {
                    CAPTURE(key);
                    REQUIRE(component.values.size() == 1);
                    CHECK(words.field(std::get<std::string>(component.values[0].second)));
                }
}

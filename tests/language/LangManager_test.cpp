#include "language/LangManager.h"

#include "check.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "language/HuLangManager.h"
#include "language/languages.h"

TEST_CASE("texts are empty until the language is chosen, then the device's") {
    World world, other;
    world.log.keepLines();
    auto& texts = world.shared<LangManager>();
    CHECK(texts.getSRText("AU_SU_EMAIL") == "");
    CHECK(texts.getMasBrif() == std::vector<std::string>(15));

    world.device().language = "de-CH";
    texts.initLang();
    CHECK(texts.getLanguage() == "de-CH");
    CHECK(texts.getMasBrif()[6] == "stoppe den Zug");
    CHECK(texts.getSRText("SR_ERR_INV") == "");
    CHECK(texts.getTextByKeyWithValAndMax("collect_coins_in_level", 250, 12) ==
          "sammle 250 Münzen\nin diesem Level");

    CHECK(other.shared<LangManager>().getRateText() == "");
}

TEST_CASE("English texts with numbers, line breaks and capitals") {
    World world;
    world.log.keepLines();
    auto& texts = world.shared<LangManager>();
    texts.initLang();
    CHECK(texts.getTextByKey("first_blood") == "you completed the tutorial");
    CHECK(texts.getTextByKeyWithVal("collect_coins_in_one_go", -3) == "collect -3 coins in one go");
    CHECK(texts.getFastEnemesInLevel({5, 60}, 0) ==
          std::vector<std::string>{"destroy 5 enemies in this level",
                                   "destroy 60 enemies in this level"});
    CHECK(texts.getRateBydMax(0) == "Like Skyrend, pilot? Rate it and be the voice of democracy.");
    CHECK(texts.getRateBydMax(30) ==
          "Like Skyrend, pilot? Rate it and be the\nvoice of democracy.");
}

TEST_CASE("a tester's language outlives the device's") {
    World world;
    world.log.keepLines();
    auto& texts = world.shared<LangManager>();
    texts.initLangTestTest();
    CHECK(texts.lang_settings == &EnglishLang::_mylang_dic());
    texts.setLangTestTest("tr");
    texts.initLangTestTest();
    CHECK(texts.lang_settings == &TurkishLang::_mylang_dic());
}

TEST_CASE("the chooser by code gives English to everyone") {
    World world;
    world.log.keepLines();
    auto& texts = world.shared<LangManager>();
    world.device().language = "French";
    texts.initLang();
    auto& chooser = world.add<HuLangManager>(world.create("hub"));
    chooser.initLang();
    CHECK(texts.lang_settings == &EnglishLang::_mylang_dic());
    CHECK(chooser.getTextByKeyWithVal("ach_meters_in_level", 7) ==
          "achieve 7 meters in this level");
}

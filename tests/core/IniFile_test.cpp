#include "core/IniFile.h"

#include "check.h"
#include "engine/world.h"
#include "support/temporary_folder.h"

namespace {

struct Files {
    TemporaryFolder folder;
    World world{{.dataFolder = folder.path()}};
    IniFile ini{world};

    Files() { world.log.keepLines(); }
    std::string text(const char* file) { return world.files.read(file).value_or("(none)"); }
    void put(const char* file, const char* text) { world.files.write(file, text); }
};

}  // namespace

TEST_CASE("An INI file is read with all that players' editors leave in it") {
    Files files;
    CHECK(files.ini.Load("none.ini") == nothing);
    CHECK(files.text("none.ini") == "(none)");
    files.put("a.ini",
              "\xEF\xBB\xBF key \t= a=b \r\n  ; comment=1\r  \n\n"
              "empty=\n=nameless\nKey=2\nx;y=1;2");
    const Dictionary<std::string> expected = {
        {"key", "a=b"}, {"empty", ""}, {"", "nameless"}, {"Key", "2"}, {"x;y", "1;2"}};
    CHECK(files.ini.Load("a.ini") == expected);
    CHECK(files.world.log.errors() == nothing);
}

TEST_CASE("New pairs go to the top of an INI file, old ones keep their order") {
    Files files;
    files.put("a.ini", "; comment\nA=1\n B = 2 \nD=4\n");
    files.ini.Append("a.ini", {{"B", "9"}, {"C", "3"}});
    CHECK(files.text("a.ini") == "B=9\nC=3\nA=1\nD=4\n");
    CHECK(files.world.log.infos().back() == "PATH:" + (files.folder / "a.ini"));
    files.ini.Append("/new.ini ", {{"A", "1"}});
    CHECK(files.text("new.ini") == "A=1\n");
    CHECK(files.ini.GetFullPath(" //x ") == files.folder / "/x");
}

TEST_CASE("What could not be read back is refused, and the file stays as it was") {
    Files files;
    files.put("a.ini", "A=1\n");
    for (const auto& [key, value] : Dictionary<std::string>{{";A", "1"},
                                                            {"A=B", "1"},
                                                            {" A", "1"},
                                                            {"A ", "1"},
                                                            {"A\nB", "1"},
                                                            {"A", "1\nMONEY=5"},
                                                            {"B", "1\r"}}) {
        CAPTURE(key);
        CHECK_THROWS(files.ini.Append("a.ini", {{key, value}}));
        CHECK_THROWS(files.ini.Save("a.ini", {{key, value}}));
    }
    CHECK(files.text("a.ini") == "A=1\n");
}

TEST_CASE(
    "An INI file with a doubled key or a line that makes no sense is damaged; the rest counts") {
    for (const char* damaged : {"K=1\n K =2\nL=3\n", "K=1\nM 2\nL=3\n", "K=1\nM=\x01\nL=3\n"}) {
        CAPTURE(damaged);
        Files files;
        files.put("a.ini", damaged);
        CHECK(files.ini.Load("a.ini") == Dictionary<std::string>{{"K", "1"}, {"L", "3"}});
        files.ini.Append("a.ini", {{"A", "1"}});
        CHECK(files.text("a.ini") == "A=1\nK=1\nL=3\n");
        CHECK(files.text("a.damaged.ini") == damaged);
        CHECK(files.world.log.errors().size() == 1);
    }
}

TEST_CASE("INI entries count up, INI files go away") {
    Files files;
    CHECK(files.ini.IncreaseVal("a.ini", "N") == 1);
    files.ini.Append("a.ini", {{"N", "7"}, {"T", "seven"}});
    CHECK(files.ini.IncreaseVal("a.ini", "N") == 8);
    CHECK_THROWS(files.ini.IncreaseVal("a.ini", "T"));
    CHECK(files.text("a.ini") == "N=8\nT=seven\n");
    CHECK(files.ini.DeleteFile("a.ini"));
    CHECK_FALSE(files.ini.DeleteFile("a.ini"));
    CHECK(files.ini.Load("a.ini") == nothing);
}

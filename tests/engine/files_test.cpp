#include "engine/files.h"

#include <doctest/doctest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>
#include <system_error>

#include "engine/log.h"
#include "engine/preferences.h"
#include "support/temporary_folder.h"

TEST_CASE("Replacing a file reports a disk that refuses, and the old text stays") {
    const TemporaryFolder folder;
    CHECK_FALSE(readFile(folder / "none"));
    replaceFile(folder / "file", "old");
    std::filesystem::create_directory(folder / "file.new");  // in the way of the new text
    CHECK_THROWS_AS(replaceFile(folder / "file", "new"), std::system_error);
    CHECK(readFile(folder / "file") == "old");
    CHECK_THROWS_AS(readFile(folder / "file.new"), std::system_error);
}

TEST_CASE("Two games that save at once leave whole files") {
    const TemporaryFolder folder;
    const std::string file = folder / "file", brief = "brief", lengthy(30000, 'x');
    const pid_t other = fork();
    REQUIRE(other >= 0);
    for (int saves = 0; saves < 300; saves++) {
        try {
            replaceFile(file, other ? lengthy : brief);
        } catch (const std::system_error&) {
            if (!other) _exit(1);
            FAIL_CHECK("the other game has taken the new text away");
            break;
        }
        if (!other) continue;
        const std::string text = readFile(file).value_or("");
        CHECK((text == lengthy || text == brief));
    }
    if (!other) _exit(0);
    int result = 1;
    waitpid(other, &result, 0);
    CHECK(result == 0);
}

TEST_CASE("Preferences come back exactly; other types and missing keys read as the default") {
    const TemporaryFolder folder;
    Log log;
    log.keepLines();
    {
        Preferences saved(folder.path(), log);
        saved.set("LAST STAGE", "4_3");
        saved.set("odd\t=\\n\nkey", "line\nline\\n\r\t");
        saved.set("COUNT", -2147483647 - 1);
        saved.set("G_DAMAGE", 0.1f + 0.2f);
        saved.set("MUSIC", true);
        saved.set("gone", 5);
        saved.remove("gone");
        saved.set("", 7);
    }
    const Preferences read(folder.path(), log);
    CHECK(read.text("LAST STAGE") == "4_3");
    CHECK(read.text("odd\t=\\n\nkey") == "line\nline\\n\r\t");
    CHECK(read.integer("COUNT") == -2147483647 - 1);
    CHECK(read.number("G_DAMAGE") == 0.1f + 0.2f);
    CHECK(read.integer("MUSIC") == 1);
    CHECK(read.flag("COUNT"));
    CHECK_FALSE(read.has("gone"));
    CHECK_FALSE(read.has(""));
    CHECK(read.integer("LAST STAGE", 3) == 3);
    CHECK(read.number("COUNT", 0.5f) == 0.5f);
    CHECK(read.text("MUSIC", "off") == "off");
    CHECK(log.errors().empty());
}

TEST_CASE("Changes reach the disk within a second") {
    const TemporaryFolder folder;
    Log log;
    Preferences preferences(folder.path(), log);
    preferences.set("SCORES", 100);
    for (int frame = 0; frame < 60; frame++) preferences.saveIfDue(1 / 64.0f);
    CHECK(Preferences(folder.path(), log).integer("SCORES") == 100);
}

TEST_CASE("Damaged preferences are told and kept aside; whole lines still count") {
    const TemporaryFolder folder;
    const std::string damaged = "i\tCOINS\t12\nf\tSPEED\tfast\nrubbish\ni\tSTAGE\t1";  // cut short
    std::ofstream(folder / "preferences.txt") << damaged;
    Log log;
    log.keepLines();
    const Preferences preferences(folder.path(), log);
    CHECK(log.errors().size() == 1);
    CHECK(preferences.integer("COINS") == 12);
    CHECK_FALSE(preferences.has("SPEED"));
    CHECK_FALSE(preferences.has("STAGE"));
    CHECK(readFile(folder / "preferences.damaged.txt") == damaged);
}

namespace {

// Saves one number after the other and tells each that is on disk, until it is killed.
[[noreturn]] void saveForever(const std::string& folder, int told) {
    Log log;
    Preferences preferences(folder, log);
    for (int count = preferences.integer("COUNT") + 1;; count++) {
        preferences.set("COUNT", count);
        preferences.set("TEXT", std::string(count % 5000, 'x'));
        preferences.save();
        if (write(told, &count, sizeof count) != sizeof count) _exit(1);
    }
}

}  // namespace

TEST_CASE("A kill during a thousand saves never loses what was on disk") {
    const TemporaryFolder folder;
    Log log;
    log.keepLines();
    int onDisk = 0;
    for (int kills = 1; onDisk < 1000; kills++) {
        int ends[2];
        REQUIRE(pipe(ends) == 0);
        const pid_t child = fork();
        REQUIRE(child >= 0);
        if (child == 0) saveForever(folder.path(), ends[1]);
        close(ends[1]);
        for (int saves = 0; saves < 20; saves++) REQUIRE(read(ends[0], &onDisk, sizeof onDisk) > 0);
        usleep(kills * 37 % 400);  // somewhere in the next saves
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        while (read(ends[0], &onDisk, sizeof onDisk) > 0) continue;
        close(ends[0]);

        const Preferences preferences(folder.path(), log);
        const int count = preferences.integer("COUNT");
        REQUIRE(log.errors().empty());
        REQUIRE(count >= onDisk);
        REQUIRE(count <= onDisk + 1);
        REQUIRE(preferences.text("TEXT").size() == count % 5000);
    }
}

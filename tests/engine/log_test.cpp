#include "engine/log.h"

#include <unistd.h>

#include <cstdio>

#include "check.h"
#include "engine/files.h"
#include "support/temporary_folder.h"

TEST_CASE("The terminal shows what goes wrong, and the rest when it is asked for") {
    const TemporaryFolder folder;
    const int terminal = dup(STDERR_FILENO);
    REQUIRE(std::freopen((folder / "shown").c_str(), "w", stderr));
    Log log;
    log.info("first");
    log.runtime(Log::information, "second");
    log.runtime(Log::error, "third");
    log.showInformation();
    log.info("fourth");
    std::fflush(stderr);
    dup2(terminal, STDERR_FILENO);
    close(terminal);
    const std::string shown = readFile(folder / "shown").value_or("");
    CHECK(shown.find("first") == shown.npos);
    CHECK(shown.find("second") == shown.npos);
    CHECK(shown.find("third") != shown.npos);
    CHECK(shown.find("fourth") != shown.npos);
}

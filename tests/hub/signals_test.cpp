#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "check.h"
#include "engine/folders.h"

static std::string allCode() {
    std::stringstream text;
    const std::filesystem::path source = assetsFolder() + "/../src";
    for (const auto& entry : std::filesystem::recursive_directory_iterator(source))
        if (entry.is_regular_file() && entry.path().parent_path().filename() != "graph")
            text << std::ifstream(entry.path()).rdbuf();
    return text.str();
}

// A signal that stands nowhere else in the code than where it is sent is heard by nobody: mostly
// one of the two is misspelt.
TEST_CASE("Every signal is heard by somebody, but for a few") {
    const std::set<std::string> waiting{
        "CheckRegistration",  // the account window has closed
        "SLOWDOWN",           // for scenes that slow down by themselves
        "getRateWindow3",     // heard by its first letters
    };
    const std::string code = allCode(), call = "sendSignal(";
    std::map<std::string, int> sent;
    for (size_t at = code.find(call); at != code.npos; at = code.find(call, at + 1)) {
        const size_t from = code.find('"', at), end = code.find('"', from + 1);
        if (from < code.find(';', at)) sent[code.substr(from, end - from + 1)]++;
    }
    REQUIRE(sent.size() > 100);
    for (const auto& [signal, times] : sent) {
        int found = 0;
        for (size_t at = code.find(signal); at != code.npos; at = code.find(signal, at + 1))
            found++;
        const std::string name = signal.substr(1, signal.size() - 2);
        CHECK_MESSAGE((found > times || waiting.count(name)), name << " is heard by nobody");
    }
}

#pragma once
// Two logs: plain information lines, and the runtime log with its levels.
#include <string>
#include <vector>

class Log {
public:
    enum Level { information, warning, error, debug };

    void info(const std::string& line);                  // the information log
    void runtime(Level level, const std::string& line);  // debug writes nothing

    void showInformation() { verbose_ = true; }  // else the terminal shows what goes wrong only
    void keepLines() { keep_ = true; }           // tests read them instead of the terminal
    const std::vector<std::string>& infos() const { return infos_; }
    const std::vector<std::string>& warnings() const { return warnings_; }
    const std::vector<std::string>& errors() const { return errors_; }
    int errorCount() const { return errorCount_; }

private:
    bool verbose_ = false, keep_ = false;
    int errorCount_ = 0;
    std::vector<std::string> infos_, warnings_, errors_;
};

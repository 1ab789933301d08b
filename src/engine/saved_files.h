#pragma once
// Files that outlive the game's run. The game reads and writes them in memory, where the last word
// counts; another thread brings them to the disk. What changes in one frame gets there together or
// not at all.
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/files.h"

class Log;

class SavedFiles {
public:
    SavedFiles(std::string folder, Log& log);  // an empty folder: in memory only
    ~SavedFiles();
    SavedFiles(const SavedFiles&) = delete;

    const std::string& folder() const { return folder_; }

    std::optional<std::string> read(const std::string& name);  // nothing when there is none
    void write(const std::string& name, std::string text);
    void remove(const std::string& name);

    // For a file whose text makes no sense: it is told and kept under another name, and the copy
    // counts. Nothing when there is no better copy. Whoever reads a file says so before the frame
    // ends: then the file's text becomes the copy.
    std::optional<std::string> setAside(const std::string& name);
    std::optional<std::string> copy(const std::string& name) const;  // as the last run left it

    // Calls back in a later frame, once all that is written now is on the disk. For what can't be
    // lost: nobody else waits for an answer, since a refused write is told and tried again.
    void whenKept(std::function<void()> then);

    void endFrame(float realSeconds);  // changes wait for half a second
    void save();                       // between frames; returns when all is on the disk

private:
    struct File {
        std::optional<std::string> text;
        bool changed = false;
        bool uncopied = false;  // differs from its copy, and nobody has read it yet
    };

    struct Writing;  // what is on its way to the disk

    File& file(const std::string& name);
    void change(const std::string& name, std::optional<std::string> text);
    void begin(float patience);
    void finish();

    std::string folder_;
    Log& log_;
    std::map<std::string, File> files_;  // those that were asked for
    FileSet::Texts copies_;              // as the last run left them
    bool changed_ = false;
    int refusals_ = 0;  // in a row
    float waited_ = 0;  // real seconds since the first change that isn't on its way

    std::vector<std::function<void()>> waiting_;
    std::unique_ptr<Writing> writing_;  // null: nothing is on its way
};

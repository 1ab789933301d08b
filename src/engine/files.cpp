#include "engine/files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <filesystem>
#include <system_error>
#include <utility>

namespace {

[[noreturn]] void fail(const std::string& path) {
    throw std::system_error(errno, std::generic_category(), path);
}

// An open file or folder, closed at the end of its scope.
class OpenFile {
public:
    OpenFile(std::string path, int flags)
        : path_(std::move(path)), number_(open(path_.c_str(), flags | O_CLOEXEC, 0666)) {}
    ~OpenFile() {
        if (isOpen()) close(number_);
    }
    OpenFile(const OpenFile&) = delete;

    bool isOpen() const { return number_ >= 0; }

    std::string readAll() {
        std::string text;
        char part[16384];
        while (const ssize_t count = ::read(number_, part, sizeof part)) {
            if (count > 0)
                text.append(part, count);
            else if (errno != EINTR)
                fail(path_);
        }
        return text;
    }

    void write(std::string_view text) {
        while (!text.empty()) {
            const ssize_t count = ::write(number_, text.data(), text.size());
            if (count >= 0)
                text.remove_prefix(count);
            else if (errno != EINTR)
                fail(path_);
        }
    }

    // Others wait for their turn until this is closed. Where files can't be locked nobody waits.
    void lock() {
        while (flock(number_, LOCK_EX) != 0 && errno == EINTR) {
        }
    }

    void flush() {
        if (fsync(number_) != 0) fail(path_);
    }

private:
    std::string path_;
    int number_;
};

}  // namespace

std::optional<std::string> readFile(const std::string& path) {
    OpenFile file(path, O_RDONLY);
    if (file.isOpen()) return file.readAll();
    if (errno == ENOENT) return {};
    fail(path);
}

void replaceFile(const std::string& path, std::string_view text) {
    const auto folder = std::filesystem::path(path).parent_path();
    OpenFile place(folder.empty() ? "." : folder.string(), O_RDONLY | O_DIRECTORY);
    if (!place.isOpen()) fail(folder.string());
    place.lock();  // a second running game writes into the same fresh file
    const std::string fresh = path + ".new";
    {
        OpenFile file(fresh, O_WRONLY | O_CREAT | O_TRUNC);
        if (!file.isOpen()) fail(fresh);
        file.write(text);
        file.flush();
    }
    if (std::rename(fresh.c_str(), path.c_str()) != 0) fail(path);
    place.flush();  // else a power cut can undo the renaming
}

DataFolder::DataFolder(std::string path) : path_(std::move(path)) {
    std::error_code refused;  // shows again, with its reason, at the first write
    if (!path_.empty()) std::filesystem::create_directories(path_, refused);
}

std::optional<std::string> DataFolder::read(const std::string& file) const {
    if (!path_.empty()) return readFile(pathOf(file));
    const auto found = memory_.find(file);
    if (found == memory_.end()) return {};
    return found->second;
}

void DataFolder::replace(const std::string& file, std::string_view text) {
    if (path_.empty())
        memory_.insert_or_assign(file, std::string(text));
    else
        replaceFile(pathOf(file), text);
}

bool DataFolder::remove(const std::string& file) {
    return path_.empty() ? memory_.erase(file) > 0 : std::filesystem::remove(pathOf(file));
}

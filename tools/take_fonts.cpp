// Copies the fonts that the game shows, each with its licence, into a folder:   take_fonts FOLDER
#include <cstdio>
#include <filesystem>

#include "engine/picture/fonts.h"

int main(int count, char** words) try {
    using namespace std::filesystem;
    if (count != 2) return 2;
    const path folder = words[1];
    remove_all(folder);  // what it held isn't to be found again
    create_directories(folder);
    for (const auto& [file, package] : Fonts().files()) {
        copy_file(file, folder / path(file).filename());
        const path licence = path("/usr/share/doc") / package / "copyright";
        if (exists(licence))
            copy_file(licence, folder / (package + ".copyright"), copy_options::overwrite_existing);
    }
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}

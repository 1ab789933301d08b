#pragma once
// Reads the template and scene files into Assets.
#include <list>
#include <map>
#include <string>
#include <vector>

#include "engine/assets.h"
#include "engine/data.h"

class AssetReader {
public:
    explicit AssetReader(Assets& assets) : assets_(assets) {}

    void readTemplates(const std::vector<std::string>& files);
    void readScenes(const std::vector<std::string>& files, const std::string& orderFile);

private:
    enum class State { waiting, inWork, made, faulty };
    struct Source {
        std::string file;
        const Data* record;
        State state = State::waiting;
    };

    void list(const std::string& file, const Data& records);
    const Template& finished(const std::string& key);
    void make(const std::string& key, Source& source);
    std::string readScene(const std::string& file);  // gives its first name

    template <class Call>
    void noting(Call&& call);  // a DataError ends the call and joins the problems

    Assets& assets_;
    std::list<Data> templateFiles_;          // kept, since templates place each other in any order
    std::map<std::string, Source> sources_;  // every template by its key
};

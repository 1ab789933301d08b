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

    using Sources = std::map<std::string, Source>;

    void list(const std::string& file, const Data& records);
    const Template& finished(const std::string& key);
    void make(const std::string& key, Source& source);

    std::string listScene(const std::string& file);  // gives its first name
    const Template& finishedScene(const std::string& name);
    void makeScene(Source& source);

    // The source of that name; throws a DataError that says why there is none.
    template <class Make>
    void require(Sources& sources, const std::string& kind, const std::string& name, Make&& make);

    template <class Call>
    void noting(Call&& call);  // a DataError ends the call and joins the problems

    Assets& assets_;
    std::list<Data> files_;  // kept, since templates place each other in any order
    Sources templates_;      // by their keys
    Sources scenes_;         // by their first names
};

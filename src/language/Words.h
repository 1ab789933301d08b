#pragma once
// The words on buttons and titles in the player's language, by the English one. assets/words.json
// holds them, with a note for translators where the English word alone says too little.
#include <map>
#include <string>

#include "engine/component.h"
#include "engine/variables.h"

class Words {
public:
    explicit Words(World& world);

    // "PLAY" gives "SPIELEN". What is unknown stays as it is and is told in the log.
    const std::string& of(const std::string& english);
    // For names that content brings along, and for texts that the language tables have in English
    // only: what isn't among the words stays as it is.
    std::string translated(const std::string& text);

private:
    World& world_;
    std::map<std::string, std::map<std::string, std::string>> words_;  // by word and language
};

// Scene data knows it as "word": writes its word on the label beside it.
class Word final : public Component {
public:
    std::string key;

    static void expose(Exposed<Word>& values) { values.all<&Word::key>(); }

protected:
    void enable() override;
};

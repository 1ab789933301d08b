#include "language/Words.h"

#include "engine/data.h"
#include "engine/visuals/widgets.h"
#include "engine/world.h"
#include "language/LangManager.h"
#include "language/languages.h"

static const PlainComponent<Word> type{"word"};

static std::string nameOf(const LangTable& texts) {
    for (const Language& language : languages())
        if (&language.texts() == &texts) return std::string(language.name);
    return "English";
}

Words::Words(World& world) : world_(world) {
    try {
        for (const auto& [word, texts] : readData(world.options().assets + "/words.json").fields)
            for (const auto& [language, text] : texts.fields) words_[word][language] = text.string;
    } catch (const DataError& error) {
        world.log.runtime(Log::error, error.what());
    }
}

const std::string& Words::of(const std::string& english) {
    const auto word = words_.find(english);
    if (word == words_.end()) {
        std::vector<std::string_view> known;
        for (const auto& [other, texts] : words_) known.push_back(other);
        world_.log.runtime(Log::error, "Unknown word " + inQuotes(english) +
                                           knownInstead(english, std::move(known)));
        return english;
    }
    const auto text = word->second.find(nameOf(world_.shared<LangManager>().current()));
    return text == word->second.end() ? english : text->second;
}

std::string Words::translated(const std::string& text) {
    return words_.contains(text) ? of(text) : text;
}

void Word::enable() {
    if (auto* label = object().component<Label>()) label->text = world().shared<Words>().of(key);
}

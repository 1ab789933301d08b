#include "engine/visuals/capital.h"

#include "engine/device.h"
#include "engine/texts.h"
#include "engine/world.h"

static const PlainComponent<Capital> type{"capital"};

const std::string& Capital::shown(const std::string& text) {
    if (text == text_) return shown_;
    text_ = text;
    return shown_ =
               all ? inLargeLetters(text, world().device().language) : withLargeFirstLetter(text);
}

#include "engine/visuals/capital.h"

#include "engine/texts.h"
#include "engine/variables.h"

static const PlainComponent<Capital> type{"capital"};

const std::string& Capital::shown(const std::string& text) {
    if (text != text_) shown_ = withLargeFirstLetter(text_ = text);
    return shown_;
}

#include "engine/visuals/growth.h"

#include <cstdlib>

static const PlainComponent<Growth> type{"growth"};

const std::string& Growth::shown(const std::string& number) {
    if (number == number_ && from == from_) return shown_;
    number_ = number;
    from_ = from;
    return shown_ = std::to_string(std::atoll(number.c_str()) - from);
}

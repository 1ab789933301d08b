#pragma once
// An event between plain classes. Its handlers are called at once, in the order in which they
// joined; who joins or leaves meanwhile does so from the next time on.
#include <functional>
#include <utility>
#include <vector>

template <class... Details>
class Announcement {
public:
    using Handler = std::function<void(Details...)>;

    int join(Handler handler) {  // the answer is for leaving
        handlers_.emplace_back(++last_, std::move(handler));
        return last_;
    }
    void leave(int number) {
        std::erase_if(handlers_, [&](const auto& entry) { return entry.first == number; });
    }
    void raise(Details... details) const {
        const auto present = handlers_;
        for (const auto& [number, handler] : present) handler(details...);
    }

private:
    std::vector<std::pair<int, Handler>> handlers_;
    int last_ = 0;
};

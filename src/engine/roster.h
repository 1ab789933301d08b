#pragma once
// Members in order of age, of which usually only a few are switched on. Walking visits those alone,
// so thousands that are off cost next to nothing. A member remembers its own place.
#include <bit>
#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

template <class Member, int Member::*Place>
class Roster {
public:
    void join(Member& member) {
        if (members_.size() == members_.capacity()) tidy();
        member.*Place = static_cast<int>(members_.size());
        members_.push_back(&member);
        if (members_.size() > on_.size() * 64) on_.push_back(0);
    }

    void leave(Member& member) {
        if (member.*Place < 0) return;
        switchTo(member, false);
        members_[member.*Place] = nullptr;
        member.*Place = -1;
        gone_++;
    }

    void switchTo(Member& member, bool on) {
        const int place = member.*Place;
        if (place < 0) return;
        const uint64_t bit = uint64_t{1} << (place % 64);
        if (on)
            on_[place / 64] |= bit;
        else
            on_[place / 64] &= ~bit;
    }

    bool isOn(const Member& member) const {
        const int place = member.*Place;
        return place >= 0 && (on_[place / 64] >> (place % 64) & 1);
    }

    // Visits who is on when its turn comes; members that join during the walk are left for the
    // next.
    template <class Visit>
    void walk(Visit&& visit) {
        const size_t end = members_.size();
        walks_++;
        for (size_t word = 0; word * 64 < end; word++) {
            uint64_t seen = 0;
            while (const uint64_t left = on_[word] & ~seen) {
                const int bit = std::countr_zero(left);
                seen |= (uint64_t{2} << bit) - 1;  // never back to an earlier one
                const size_t place = word * 64 + bit;
                if (place >= end) break;
                visit(*members_[place]);
                if (bit == 63) break;
            }
        }
        walks_--;
    }

    bool anyOn() const {
        for (const uint64_t word : on_)
            if (word) return true;
        return false;
    }

    // Closes the gaps that left members leave. Not during a walk.
    void tidy() {
        if (walks_ || gone_ < 64 || gone_ * 2 < members_.size()) return;
        std::vector<uint64_t> on((members_.size() - gone_ + 63) / 64);
        size_t to = 0;
        for (Member* member : members_) {
            if (!member) continue;
            if (isOn(*member)) on[to / 64] |= uint64_t{1} << (to % 64);
            members_[to] = member;
            member->*Place = static_cast<int>(to++);
        }
        members_.resize(to);
        on_ = std::move(on);
        gone_ = 0;
    }

private:
    std::vector<Member*> members_;
    std::vector<uint64_t> on_;
    size_t gone_ = 0;
    int walks_ = 0;
};

#pragma once

#include "core/RandomUtil.h"

#include <functional>
#include <memory>
#include <vector>

// One of several places, which stays taken for as long as this or a copy of it exists. Empty when none was free.
struct Spot
{
    explicit operator bool() const { return number >= 0; }

    int number = -1;
    std::shared_ptr<void> hold;
};

// Places for one guest each: chairs, machines, horses. A place is free again when its Spot is gone, whatever became of
// the guest.
class Places
{
public:
    explicit Places(int count) : taken(size_t(count)) {}

    int GetCount() const { return int(taken.size()); }
    bool IsFree(int number) const { return taken[size_t(number)].expired(); }

    Spot Take(int number)
    {
        if (!IsFree(number))
            return {};
        Spot spot{number, std::make_shared<char>()};
        taken[size_t(number)] = spot.hold;
        return spot;
    }

    // Any free place that passes the test, if one is given.
    Spot TakeAny(const std::function<bool(int)>& mayTake = nullptr)
    {
        std::vector<int> free;
        for (int i = 0; i < GetCount(); i++)
            if (IsFree(i) && (!mayTake || mayTake(i)))
                free.push_back(i);
        return free.empty() ? Spot() : Take(RandomUtil::RandomInList(free));
    }

private:
    std::vector<std::weak_ptr<void>> taken;
};

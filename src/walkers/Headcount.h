#pragma once

#include <memory>

// Counts how many are in a place: each keeps what Join returns, or a copy of it, for as long as it is there.
//
//     std::shared_ptr<void> inside = hall.Join();
class Headcount
{
public:
    int Get() const { return *count; }
    std::shared_ptr<void> Join() const
    {
        ++*count;
        return {count.get(), [count = count](void*) { --*count; }};
    }

private:
    std::shared_ptr<int> count = std::make_shared<int>(0);
};

#pragma once

#include "engine/Random.h"

#include <algorithm>
#include <string>
#include <vector>

// Random choices. Callers must not pass an empty list.
namespace RandomUtil
{
    inline int GetRandomIndexInList(const auto& list) { return Random::Range(0, int(list.size())); }

    decltype(auto) RandomInList(auto&& list) { return list.at(size_t(GetRandomIndexInList(list))); }

    // Several different entries, in random order; all of them when there are not enough.
    template <class T>
    std::vector<T> RandomMoreInList(std::vector<T> list, int lowerBound, int upperBound)
    {
        int count = std::min(Random::Range(lowerBound, upperBound + 1), int(list.size()));
        for (int i = 0; i < count; i++)
            std::swap(list[size_t(i)], list[size_t(Random::Range(i, int(list.size())))]);
        list.resize(size_t(count));
        return list;
    }

    inline bool DoRand(float probability) { return Random::Range(0.f, 1.f) < probability; }
    inline bool FlipCoin() { return DoRand(.5f); }

    // Draws an index by weight; 0 when all weights are 0. The first one has one more chance than its weight and the
    // last one has one fewer, which the weights in the tables allow for.
    int GetIndexByInputWeight(const std::vector<int>& weights);

    // The same for rows with a weight, except that the first row can be drawn even if its weight is 0.
    template <class T>
    const T& ComputedWeightInListOnlyOne(const std::vector<T>& list)
    {
        auto weightOf = [](const T& entry) {
            if constexpr (std::is_pointer_v<T>)
                return entry->GetWeight();
            else
                return entry.GetWeight();
        };
        int sum = 0;
        for (const T& entry : list)
            sum += weightOf(entry);
        int drawn = Random::Range(0, sum);
        for (const T& entry : list)
            if ((drawn -= weightOf(entry)) <= 0)
                return entry;
        return list.back();
    }

    std::string GenNumUuId();                           // a unique number of up to 19 digits
}

/*
 * Draws an index by weight and makes texts of random numbers.
 */
#include "core/RandomUtil.h"

#include "engine/Secrets.h"

#include <cstring>
#include <numeric>

int RandomUtil::GetIndexByInputWeight(const std::vector<int>& weights)
{
    int drawn = Random::Range(0, std::accumulate(weights.begin(), weights.end(), 0));
    // Weights 2 and 3 draw from 0 to 4: 0, 1 and 2 give index 0, while 3 and 4 give index 1.
    for (size_t i = 0; i < weights.size(); i++)
        if (weights[i] != 0 && (drawn -= weights[i]) <= 0)
            return int(i);
    return 0;
}

std::string RandomUtil::GenNumUuId()
{
    int64_t number;
    memcpy(&number, Secrets::RandomBytes(sizeof number).data(), sizeof number);
    return std::to_string(number);
}

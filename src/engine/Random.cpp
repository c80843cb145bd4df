/*
 * Draws numbers from one 64-bit Mersenne Twister, seeded by the random device at first use.
 */
#include "engine/Random.h"

#include <random>

namespace Random {

namespace {

std::mt19937_64& Source()
{
    static std::mt19937_64 source{std::random_device()()};
    return source;
}

}

void Seed(uint64_t seed)
{
    Source().seed(seed);
}

int Range(int min, int max)
{
    // In 64 bits, max - from cannot overflow, whatever the bounds.
    int64_t from = min;
    return max <= min ? min : int(from + int64_t(Source()() % uint64_t(max - from)));
}

float Range(float min, float max)
{
    return min + (max - min) * float(double(Source()()) / double(UINT64_MAX));
}

}

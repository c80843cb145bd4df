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
    return max <= min ? min : min + int(Source()() % (uint64_t(max) - uint64_t(min)));
}

float Range(float min, float max)
{
    return min + (max - min) * float(double(Source()()) / double(UINT64_MAX));
}

}

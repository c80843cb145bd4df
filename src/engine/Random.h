#pragma once

#include <cstdint>

// One shared source of chance. Seeded, it gives the same numbers in every run.
namespace Random
{
    void Seed(uint64_t seed);

    int Range(int min, int max);                        // excludes max; equal bounds give that value
    float Range(float min, float max);                  // both ends included
}

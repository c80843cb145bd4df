#pragma once

#include "engine/Clock.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

// Lets frames go by, and real time for services and the disk, until it happens.
template <class F>
void WaitFor(F happens)
{
    for (int i = 0; i < 3000 && !happens(); i++) {
        Clock::instance->Frame(.002);
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    EXPECT_TRUE(happens());
}

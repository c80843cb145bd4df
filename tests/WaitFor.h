#pragma once

#include "engine/Clock.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

// Frames go by, and real time for those who answer: services and the disk.
template <class F>
void WaitFor(F happens)
{
    for (int i = 0; i < 3000 && !happens(); i++) {
        Clock::instance->Frame(.002);
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    EXPECT_TRUE(happens());
}

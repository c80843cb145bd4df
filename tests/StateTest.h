#pragma once

#include "DataFolder.h"

#include "core/MainConfigMgr.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "state/AnalysisMgr.h"
#include "state/GameState.h"
#include "state/Outside.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <memory>

// A game without a screen, in a data folder of its own. Start() is a launch: whatever was not saved is gone.
class StateTest : public testing::Test, protected DataFolder
{
protected:
    StateTest()
    {
        std::filesystem::create_directories(folder);
        std::filesystem::copy("assets/config", folder + "/config");
        Files::SetFolder(folder);
        WallClock::Set(Noon);
        Random::Seed(1);
        setenv("TZ", "UTC", 1);
        SetLogEnabled(false);
    }
    ~StateTest() override
    {
        state.reset();
        AnalysisMgr::sink = [](auto&&...) {};
        Outside::welcomeBack = [] {};
        WallClock::Reset();
    }

    // Replaces a table for this test; to be called before Start().
    void Table(const std::string& name, const std::string& rows)
    {
        std::ofstream(folder + "/config/" + name + ".json") << rows;
    }

    void Start()
    {
        state.reset();
        MainConfigMgr::Init(folder + "/config");
        state = std::make_unique<GameState>();
        state->account.Init();
        state->main.Init();
    }

    void Pass(double seconds)
    {
        for (int i = 0; i < int(seconds * 4); i++)
            clock.Frame(.25);
    }

    double Coins() { return state->item.GetOwnCoin().GetDoubleValue(); }

    static constexpr int64_t Noon = 1767268800000;      // 1 January 2026, 12:00 UTC

    Clock clock;
    Owner listener;                                     // hears of events also after another start
    std::unique_ptr<GameState> state;
};

// The finished park for trying things out, which the benchmark rests on.

#include "Offscreen.h"

#include "devtools/Stage.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "guests/GuestGenMgr.h"
#include "park/MainZoneMgr.h"
#include "ui/WindowMgr.h"

#include <gtest/gtest.h>

#include <filesystem>

TEST(Stage, IsFullAndQuietAndLeavesNothingBehind)
{
    std::string records;
    App app(Offscreen());
    {
        Stage stage(app, {.assets = GameAssets});
        records = Files::FullPath("Storage");
        for (int second = 0; second < 60; second++) {
            for (int frame = 0; frame < 10; frame++)
                app.clock.Frame(.1);
            EXPECT_GE(GuestGenMgr::instance->GetAllGuestInScene().size(), 295u);
            EXPECT_GT(MainZoneMgr::instance->GetGuestFullRate(), .85f);
            EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
        }
        EXPECT_TRUE(std::filesystem::exists(records));
    }
    EXPECT_FALSE(std::filesystem::exists(records));
    Files::SetFolder(".");
    SetLogEnabled(true);
}

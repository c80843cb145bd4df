// The folders of src are rooms, each on top of those before it, and include nothing from above. Only .cpp files may use a
// few managers up there, whose small headers name no other type of their room.

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

TEST(Rooms, IncludeNoneThatStandsOnThem)
{
    const std::vector<std::string> floors{"engine", "core", "state", "kit", "walkers", "park", "guests", "ui", "effects",
                                          "platform", "materials", "events", "themes", "tutorials", "devtools"};
    const std::set<std::string> managers{"ui/GameUI.h", "ui/MainPageOccupyMgr.h", "ui/PraiseAndProfitStateMgr.h",
                                         "ui/WindowMgr.h", "effects/EffectMgr.h", "platform/AdMgr.h"};
    auto floorOf = [&](const std::string& room) { return std::ranges::find(floors, room) - floors.begin(); };

    for (auto& entry : std::filesystem::recursive_directory_iterator("src")) {
        const std::string room = entry.path().parent_path().filename().string();
        if (!entry.is_regular_file() || room == "src")      // these files stand above all rooms
            continue;
        ASSERT_LT(floorOf(room), int(floors.size())) << room << " needs a place among the floors";
        const bool mayAsk = entry.path().extension() == ".cpp" && floorOf(room) > floorOf("state");
        std::ifstream file(entry.path());
        std::smatch include;
        for (std::string line; std::getline(file, line);) {
            if (!std::regex_match(line, include, std::regex(R"re(#include "((\w+)/.*)")re")))
                continue;
            EXPECT_TRUE(floorOf(include[2]) <= floorOf(room) || (mayAsk && managers.contains(include[1])))
                << entry.path() << " includes " << include[1];
        }
    }
}

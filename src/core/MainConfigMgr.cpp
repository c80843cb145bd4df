/*
 * Runs the Init of each table's manager in one pass and tells whether all tables were readable.
 * The pass shares two file-level variables: the folder, from which ConfigText and ReportUnreadable
 * build their paths, and a flag that ReportUnreadable clears and Init returns.
 */
#include "core/MainConfigMgr.h"

#include "core/AirplaneBubbleConfigMgr.h"
#include "core/BiddingConfigMgr.h"
#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EvaluationSystemConfigMgr.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/ItemConfigMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/OrderConfigMgr.h"
#include "core/ParkObjects.h"
#include "core/PraiseValueConfigMgr.h"
#include "core/PublicityBubbleConfigMgr.h"
#include "core/ShopConfigMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/ThemeConfigMgr.h"
#include "core/TreasureChestConfigMgr.h"
#include "core/TreasureHuntConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Files.h"
#include "engine/Log.h"

static std::string folder;
static bool isComplete = true;

// With the folder "assets/config", the name "order_num_config" gives
// "assets/config/order_num_config.json".
std::string ConfigText(const std::string& name)
{
    return Files::ReadAsset(folder + "/" + name + ".json");
}

void ReportUnreadable(const std::string& name)
{
    // Nothing sets the flag back during a pass, so one bad table is enough for Init to return
    // false, while the remaining tables are still read.
    isComplete = false;
    Notice("The table " + folder + "/" + name + ".json is missing or damaged.");
}

bool MainConfigMgr::Init(const std::string& path)
{
    // Has to come before the managers, since paths are built from it.
    folder = path;
    // Clears the result of an earlier pass.
    isComplete = true;
    ShopConfigMgr::instance->Init();
    GuestConfigMgr::instance->Init();
    DeviceConfigMgr::instance->Init();
    BuildingConfigMgr::instance->Init();
    ZoneConfigMgr::instance->Init();
    ReadParkObjects();
    PraiseValueConfigMgr::instance->Init();
    MainTaskConfigMgr::instance->Init();
    ItemConfigMgr::instance->Init();
    BiddingConfigMgr::instance->Init();
    MaterialConfigMgr::instance->Init();
    OrderConfigMgr::instance->Init();
    FunctionCardConfigMgr::instance->Init();
    SnowSculptureConfigMgr::instance->Init();
    TreasureChestConfigMgr::instance->Init();
    TreasureHuntConfigMgr::instance->Init();
    AirplaneBubbleConfigMgr::instance->Init();
    PublicityBubbleConfigMgr::instance->Init();
    EvaluationSystemConfigMgr::instance->Init();
    ThemeConfigMgr::instance->Init();
    return isComplete;
}

#pragma once

#include "core/ConfigTable.h"
#include "core/ItemData.h"
#include "engine/Enum.h"

NAMED_ENUM(MainTaskTypeEnum, None, BuildingUpgrade, DeviceUpgrade, ClickMascot, CollectPraiseValue, UnlockZone,
    HandleBadBehaviour, ClickGuestBubble, FinishOrder)

// The chain of main tasks, in the order of its rows. Saves name a task by its id.

struct MainTaskConfig
{
    int id = 0;
    MainTaskTypeEnum type = {};
    float value1 = 0;                                   // a building, device or zone; otherwise the number to reach
    float value2 = 0;                                   // a property of the building, or a level of the device
    float value3 = 0;
    std::string story;
    std::string windowDesc;
    std::string mainPageDesc;
    std::vector<BigNumItemData> rewards;

    enum class DescType { WindowDesc, MainPageDesc };
    std::string GetDesc(DescType descType) const;
    bool IsPurchase() const;

    void Members(auto& record)
    {
        record("id", id);
        record("type", type);
        record("value1", value1);
        record("value2", value2);
        record("value3", value3);
        record("story", story);
        record("windowDesc", windowDesc);
        record("mainPageDesc", mainPageDesc);
        record("rewards", rewards);
    }
};

class MainTaskConfigMgr : public Singleton<MainTaskConfigMgr>
{
public:
    void Init() { rows = ReadTable<MainTaskConfig>("main_task_config"); }

    const std::vector<MainTaskConfig>& GetAllConfigs() const { return rows; }
    const MainTaskConfig* GetConfigById(int id) const   // none past the end of the chain
    {
        return First(rows, &MainTaskConfig::id, id);
    }

private:
    std::vector<MainTaskConfig> rows;
};

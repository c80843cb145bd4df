/*
 * Describes what a seasonal theme offers: levels grouped into stages, and two kinds of tasks. The
 * common part of a task is a template over its type enum, and each kind completes it in its own
 * Members. The manager reads the three tables in Init and selects rows by ThemeTypeEnum, the same
 * value that indexes the seasons.
 */
#pragma once

#include "core/ConfigTable.h"
#include "core/Seasons.h"
#include "engine/Enum.h"

NAMED_ENUM(ThemeEveryDayTaskTypeEnum, None, Airplane, BadBehaviour, Order, TreasureHunt)
NAMED_ENUM(ThemeChallengeTaskTypeEnum, None, Ad, TreasureHuntWin)

// The stages of a seasonal theme, their levels, and the tasks that bring candy.

struct ThemeStageConfig
{
    // Theme, stage and level together name a row. The name and picture of a stage are therefore
    // carried by the rows of its levels.
    ThemeTypeEnum themeType = {};
    int stage = 0;
    std::string stageName;
    int level = 0;
    std::string levelName;
    int needCandy = 0;                                  // to enter this level
    std::string levelImg;
    std::string stageImg;
    std::vector<std::string> finalRewardImg;

    void Members(auto& record)
    {
        record("themeType", themeType);
        record("stage", stage);
        record("stageName", stageName);
        record("level", level);
        record("levelName", levelName);
        record("needCandy", needCandy);
        record("levelImg", levelImg);
        record("stageImg", stageImg);
        record("finalRewardImg", finalRewardImg);
    }
};

template <class Type>
struct ThemeTaskConfig                                  // what both kinds of tasks have
{
    ThemeTypeEnum themeType = {};
    Type taskType = {};
    int needNum = 0;
    int maxTimes = 0;
    std::string desc;
    std::string img;

    // needNum is left out because the two tables use different keys for it. A derived type must
    // add it, or it stays 0.
    void Members(auto& record)
    {
        record("themeType", themeType);
        record("taskType", taskType);
        record("maxTimes", maxTimes);
        record("desc", desc);
        record("img", img);
    }
};

struct ThemeEveryDayTaskConfig : ThemeTaskConfig<ThemeEveryDayTaskTypeEnum>
{
    void Members(auto& record)
    {
        ThemeTaskConfig::Members(record);
        record("needNum", needNum);
    }
};

struct ThemeChallengeTaskConfig : ThemeTaskConfig<ThemeChallengeTaskTypeEnum>
{
    void Members(auto& record)
    {
        ThemeTaskConfig::Members(record);
        // The key differs but the field is shared: a needNumOnce of 3 ends up as needNum 3, so
        // code can treat both kinds of tasks alike.
        record("needNumOnce", needNum);
    }
};

class ThemeConfigMgr : public Singleton<ThemeConfigMgr>
{
public:
    void Init();

    // The list belongs to the caller, the rows it points to belong to the manager.
    std::vector<const ThemeStageConfig*> GetThemeStageConfigsByThemeType(ThemeTypeEnum themeType) const;
    std::vector<const ThemeStageConfig*> GetThemeStageConfigsByStage(ThemeTypeEnum themeType, int stage) const;
    const ThemeStageConfig* GetThemeStageConfigByStageAndLevel(ThemeTypeEnum themeType, int stage, int level) const;

    const std::vector<ThemeEveryDayTaskConfig>& GetAllThemeEveryDayTaskConfigs() const { return everyDayTasks; }
    std::vector<const ThemeEveryDayTaskConfig*> GetThemeEveryDayTaskConfigsByThemeType(ThemeTypeEnum themeType) const;

    const std::vector<ThemeChallengeTaskConfig>& GetAllThemeChallengeTaskConfigs() const { return challengeTasks; }
    std::vector<const ThemeChallengeTaskConfig*> GetThemeChallengeTaskConfigsByThemeType(ThemeTypeEnum themeType) const;

private:
    std::vector<ThemeStageConfig> stages;
    std::vector<ThemeEveryDayTaskConfig> everyDayTasks;
    std::vector<ThemeChallengeTaskConfig> challengeTasks;
};

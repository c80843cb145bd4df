/*
 * Loads the three seasonal tables and filters them by theme, and stages also by stage and level.
 * The results are pointers into the tables that Init fills, not copies of rows.
 */
#include "core/ThemeConfigMgr.h"

using Stage = ThemeStageConfig;
using EveryDayTask = ThemeEveryDayTaskConfig;
using ChallengeTask = ThemeChallengeTaskConfig;

// Replaces whole tables, so pointers from earlier lookups must not be kept across it.
void ThemeConfigMgr::Init()
{
    stages = ReadTable<Stage>("theme_stage_config");
    everyDayTasks = ReadTable<EveryDayTask>("theme_every_day_task_config");
    challengeTasks = ReadTable<ChallengeTask>("theme_challenge_task_config");
}

std::vector<const Stage*> ThemeConfigMgr::GetThemeStageConfigsByThemeType(ThemeTypeEnum themeType) const
{
    return All(stages, &Stage::themeType, themeType);
}

// Several rows can match, since a stage has one for each of its levels.
std::vector<const Stage*> ThemeConfigMgr::GetThemeStageConfigsByStage(ThemeTypeEnum themeType, int stage) const
{
    return All(stages, &Stage::themeType, themeType, &Stage::stage, stage);
}

// The theme is part of the key, since stage and level numbers may recur in another theme.
const Stage* ThemeConfigMgr::GetThemeStageConfigByStageAndLevel(ThemeTypeEnum themeType, int stage, int level) const
{
    return First(stages, &Stage::themeType, themeType, &Stage::stage, stage, &Stage::level, level);
}

std::vector<const EveryDayTask*> ThemeConfigMgr::GetThemeEveryDayTaskConfigsByThemeType(ThemeTypeEnum themeType) const
{
    return All(everyDayTasks, &EveryDayTask::themeType, themeType);
}

std::vector<const ChallengeTask*> ThemeConfigMgr::GetThemeChallengeTaskConfigsByThemeType(ThemeTypeEnum themeType) const
{
    return All(challengeTasks, &ChallengeTask::themeType, themeType);
}

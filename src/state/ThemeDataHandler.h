#pragma once

#include "core/ThemeConfigMgr.h"
#include "state/DataHandlerCallResult.h"

#include <string>
#include <vector>

struct GamePlayStorageModel;

NAMED_ENUM(ThemeTaskStateEnum, None, Reward, GoTo, Complete, Max, Locked)

// A task of either kind
struct ThemeTask
{
    ThemeTask(ThemeEveryDayTaskTypeEnum type) : type(int(type)) {}
    ThemeTask(ThemeChallengeTaskTypeEnum type) : isChallenge(true), type(int(type)) {}
    bool Is(ThemeTask other) const { return isChallenge == other.isChallenge && type == other.type; }

    bool isChallenge = false;
    int type;
};

// What a page shows of a task.
struct ThemeTaskDTO
{
    ThemeTask task;
    ThemeTaskStateEnum state = {};
    int curNum = 0, needNum = 0;
    int taskTime = 0, maxTimes = 0;                     // rewards taken today, and how many there are
    std::string desc = {}, img = {};
    int unlockNeedExp = 0;                              // shown while it is locked
};

// Themes dress the park for a season. Tasks bring candy, candy raises the theme through the levels of four stages, and
// each level shows something more. Daily tasks start again after each reward; the count of a challenge goes on. What was
// earned and not collected is handed over in the morning.
class ThemeDataHandler
{
public:
    static inline ThemeDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);
    void ResetThemeData();                              // for a new day; does nothing if that was done already

    bool IsThemeUnlock() const;
    DataHandlerCallResult TryUnlockTheme();
    ThemeTypeEnum GetCurThemeType() const;
    void SetCurThemeType(ThemeTypeEnum theme);
    void Wear(ThemeTypeEnum theme);                     // also changes the look of the whole park

    int GetCurThemeStage(ThemeTypeEnum theme) const;
    int GetCurThemeLevel(ThemeTypeEnum theme) const;
    int GetCurThemeCandyNum(ThemeTypeEnum theme) const;
    bool IsThemeAllMax(ThemeTypeEnum theme) const;
    bool IsThemeArriveLevel(ThemeTypeEnum theme, int stage, int level) const;
    float GetSchedule(ThemeTypeEnum theme) const;       // progress through the current stage, 0 to 1
    bool IsLevelDue(ThemeTypeEnum theme) const;         // there is enough candy for the next one
    bool TryUpdateThemeLevel(ThemeTypeEnum theme);      // by one, if it is due; called by the code that shows it in the park

    // When a season is complete, its last gift waits until the player has seen it unwrapped.
    bool HasWrappedGift(ThemeTypeEnum theme) const;
    void UnwrapGift();

    std::vector<ThemeTaskDTO> GetThemeTaskDTOs(ThemeTypeEnum theme, bool isChallenge) const;
    struct Candy { int today, most; };
    Candy GetTodayCandy(ThemeTypeEnum theme, bool isChallenge) const;
    static int GetCandyOfTask(bool isChallenge);
    bool HaveCanRewardTask(ThemeTypeEnum theme) const;
    void AddThemeTaskCurNum(ThemeTypeEnum theme, ThemeTask task);
    DataHandlerCallResult TryRewardThemeTask(ThemeTypeEnum theme, ThemeTask task);
    int TakeNewsOfCandy();                              // candy that was handed over since the last call

    void Get5Candy();                                   // for tests; goes to the current theme

    // Now and then the great tree drops a gift.
    bool CanDropGiftToday() const;
    void GainChristmasTreeDroppedGiftCoin();

private:
    struct Count { int *curNum, *taskTime; };
    Count Find(ThemeTypeEnum theme, ThemeTask task) const;
    ThemeTaskStateEnum GetState(ThemeTypeEnum theme, const ThemeTaskDTO& task) const;
    void Collect(ThemeTypeEnum theme, const ThemeTaskDTO& task);
    void CollectAll(ThemeTypeEnum theme);
    void ShowRedPoint(ThemeTypeEnum theme) const;

    GamePlayStorageModel* storage = nullptr;
    int handedOver = 0;
};

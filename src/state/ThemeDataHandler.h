#pragma once

#include "core/ThemeConfigMgr.h"
#include "state/DataHandlerCallResult.h"

#include <string>
#include <vector>

struct GamePlayStorageModel;

NAMED_ENUM(ThemeTaskStateEnum, None, Reward, GoTo, Complete, Max, Locked)

// Tasks of both kinds are told apart by their type alone.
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
    void ResetThemeData();                              // for a new day; does nothing on the same one

    bool IsThemeUnlock() const;
    DataHandlerCallResult TryUnlockTheme();
    ThemeTypeEnum GetCurThemeType() const;
    void SetCurThemeType(ThemeTypeEnum theme);
    void Wear(ThemeTypeEnum theme);                     // the whole park dresses for it

    int GetCurThemeStage(ThemeTypeEnum theme) const;
    int GetCurThemeLevel(ThemeTypeEnum theme) const;
    int GetCurThemeCandyNum(ThemeTypeEnum theme) const;
    bool IsThemeAllMax(ThemeTypeEnum theme) const;
    bool IsThemeArriveLevel(ThemeTypeEnum theme, int stage, int level) const;
    float GetSchedule(ThemeTypeEnum theme) const;       // way through the present stage, 0 to 1
    bool IsLevelDue(ThemeTypeEnum theme) const;         // the candy for the next one is there
    bool TryUpdateThemeLevel(ThemeTypeEnum theme);      // by one, if it is due: left to whoever shows it in the park

    // The last gift of a season that is complete waits until it has been unwrapped.
    bool HasWrappedGift(ThemeTypeEnum theme) const;
    void UnwrapGift();

    std::vector<ThemeTaskDTO> GetThemeTaskDTOs(ThemeTypeEnum theme, bool isChallenge) const;
    struct Candy { int today, most; };
    Candy GetTodayCandy(ThemeTypeEnum theme, bool isChallenge) const;
    static int GetCandyOfTask(bool isChallenge);
    bool HaveCanRewardTask(ThemeTypeEnum theme) const;
    void AddThemeTaskCurNum(ThemeTypeEnum theme, ThemeTask task);
    DataHandlerCallResult TryRewardThemeTask(ThemeTypeEnum theme, ThemeTask task);
    int TakeNewsOfCandy();                              // how much was handed over since the last call

    void Get5Candy();                                   // for tests, and for the current theme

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

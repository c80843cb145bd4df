/*
 * Runs the themes: tasks bring candy, and candy raises levels and then stages. AddThemeTaskCurNum
 * counts what the player does, GetThemeTaskDTOs joins these counts with the config and derives the
 * state of each task, and Collect turns a finished round into candy. Collecting doesn't raise the
 * level; that takes a call of TryUpdateThemeLevel, which goes one step at a time. ResetThemeData
 * begins a new day and hands over the candy still owed before it clears the counts. Everything
 * rests on the saved game given to Init, which must run first.
 */
#include "state/ThemeDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/RedPointPos.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/UserDataHandler.h"

#include <algorithm>
#include <utility>

using Daily = ThemeEveryDayTaskTypeEnum;
using Challenge = ThemeChallengeTaskTypeEnum;
using enum ThemeTaskStateEnum;

namespace {

// A task is known by its theme and type together. Only pairs that the save lacks are added, so the
// progress of the others is kept.
template <class Model, class Row>
void AddMissing(std::vector<Model>& tasks, const std::vector<Row>& rows)
{
    for (const Row& row : rows)
        if (!First(tasks, &Model::themeType, row.themeType, &Model::taskType, row.taskType))
            tasks.push_back({row.themeType, row.taskType});
}

// This is the experience that a task names as its need. Whether it is locked is decided in
// GetState, which goes by saved flags for the orders and the treasure hunt.
int ExpFor(Daily task)
{
    switch (task) {
    case Daily::Airplane: return GameConfig::airPlaneTutorialNeedExp;
    case Daily::BadBehaviour: return GameConfig::badBehaviourHardTutorialNeedExp;
    case Daily::Order: return GameConfig::orderSystemUnlockNeedExp;
    default: return GameConfig::treasureHuntUnlockNeedExp;
    }
}

int ExpFor(Challenge task) { return task == Challenge::Ad ? 0 : GameConfig::treasureHuntUnlockNeedExp; }

}

void ThemeDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    for (int& stage : storage->curThemeStage)           // a later version may have more stages
        stage = std::clamp(stage, 1, GameConfig::themeMaxStage);
    // GetSchedule uses the level as an index, so it must not be negative.
    for (int& level : storage->curThemeLevel)
        level = std::max(level, 0);
    AddMissing(storage->themeEveryDayTasks, ThemeConfigMgr::instance->GetAllThemeEveryDayTaskConfigs());
    AddMissing(storage->themeChallengeTasks, ThemeConfigMgr::instance->GetAllThemeChallengeTaskConfigs());
}

bool ThemeDataHandler::IsThemeUnlock() const { return storage->isThemeUnlock; }
ThemeTypeEnum ThemeDataHandler::GetCurThemeType() const { return storage->curThemeType; }
int ThemeDataHandler::GetCurThemeStage(ThemeTypeEnum theme) const { return storage->curThemeStage[size_t(theme)]; }
int ThemeDataHandler::GetCurThemeLevel(ThemeTypeEnum theme) const { return storage->curThemeLevel[size_t(theme)]; }
int ThemeDataHandler::GetCurThemeCandyNum(ThemeTypeEnum theme) const { return storage->curThemeCandyNum[size_t(theme)]; }

void ThemeDataHandler::ResetThemeData()
{
    if (EveryDayStorageKey::isResatThemeDataToday.IsMarked())
        return;
    // Has to come before the counts are cleared, or finished rounds that nobody has collected
    // would be lost.
    for (ThemeTypeEnum theme : AllOf<ThemeTypeEnum>())
        CollectAll(theme);
    auto clear = [](auto& tasks) {
        // The rounds are cleared along with the progress, because they are what limits the candy
        // of a day.
        for (auto& task : tasks)
            task.curNum = task.taskTime = 0;
    };
    clear(storage->themeEveryDayTasks);
    clear(storage->themeChallengeTasks);
    EveryDayStorageKey::isResatThemeDataToday.Mark();
}

DataHandlerCallResult ThemeDataHandler::TryUnlockTheme()
{
    if (!ItemDataHandler::instance->IsExpEnough(GameConfig::themeUnlockExp))
        return DataHandlerCallResult::GetFail("经营值不足");
    storage->isThemeUnlock = true;
    return DataHandlerCallResult::GetSucc();
}

void ThemeDataHandler::SetCurThemeType(ThemeTypeEnum theme)
{
    storage->curThemeType = theme;
    ShowRedPoint(theme);
    MainDataHandler::SaveLocalData();
}

// SetCurThemeType alone leaves the look of the park as it is; this changes the display style as
// well.
void ThemeDataHandler::Wear(ThemeTypeEnum theme)
{
    SetCurThemeType(theme);
    EventMgr::changeDisplayStyle.Raise(GetStyleOfTheme(theme));
    UserDataHandler::instance->SetCurDisplayStyle(GetStyleOfTheme(theme));
}

void ThemeDataHandler::ShowRedPoint(ThemeTypeEnum theme) const
{
    // Clears the point as well as showing it, so that one lit for another theme doesn't stay on.
    HeldEvents::Tell(HaveCanRewardTask(theme) ? EventMgr::RedPointShowEvent : EventMgr::RedPointClearEvent,
                     RedPointPos::ThemeTaskComplete);
}

// ---- stages and levels

bool ThemeDataHandler::IsThemeAllMax(ThemeTypeEnum theme) const
{
    int stage = GetCurThemeStage(theme);
    int levels = int(ThemeConfigMgr::instance->GetThemeStageConfigsByStage(theme, stage).size());
    // Levels count from 0, so a last stage with 5 rows is complete at level 4.
    return stage >= GameConfig::themeMaxStage && GetCurThemeLevel(theme) >= levels - 1;
}

bool ThemeDataHandler::IsThemeArriveLevel(ThemeTypeEnum theme, int stage, int level) const
{
    int now = GetCurThemeStage(theme);
    // A later stage counts as beyond any level of an earlier one: stage 2 at level 0 has passed
    // stage 1, level 3. As long as the themes are locked, nothing has been reached.
    return storage->isThemeUnlock && (now > stage || (now == stage && GetCurThemeLevel(theme) >= level));
}

// Each level takes an equal part of the bar, however much candy it needs. With 5 rows, level 1 and
// 15 candy between needs of 10 and 20, the result is (1 + 0.5) / 4 = 0.375.
float ThemeDataHandler::GetSchedule(ThemeTypeEnum theme) const
{
    auto rows = ThemeConfigMgr::instance->GetThemeStageConfigsByStage(theme, GetCurThemeStage(theme));
    int level = GetCurThemeLevel(theme), last = int(rows.size()) - 1;
    // Returning here keeps both indexes below in range. It also covers a stage without rows, where
    // the last level comes out as -1.
    if (level >= last)
        return 1;
    int from = rows[size_t(level)]->needCandy, to = rows[size_t(level) + 1]->needCandy;
    // Two levels with the same need would divide by zero without the lower bound of 1. There may
    // be more candy than the next level needs until the level is raised, hence the limit of 1 in
    // the sum below.
    float part = float(GetCurThemeCandyNum(theme) - from) / float(std::max(to - from, 1));
    return (float(level) + std::min(part, 1.f)) / float(last);
}

bool ThemeDataHandler::IsLevelDue(ThemeTypeEnum theme) const
{
    const ThemeStageConfig* next = ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(
        theme, GetCurThemeStage(theme), GetCurThemeLevel(theme) + 1);
    // Without a row for the next level the stage has no further step, and nothing is due however
    // much candy there is.
    return next && GetCurThemeCandyNum(theme) >= next->needCandy;
}

// One level at a time. The last level of a stage is the first of the next one, which begins with the candy that is left.
bool ThemeDataHandler::TryUpdateThemeLevel(ThemeTypeEnum theme)
{
    if (!IsLevelDue(theme))
        return false;
    int &stage = storage->curThemeStage[size_t(theme)], &level = storage->curThemeLevel[size_t(theme)];
    // Fetched before the stage changes, since the candy taken off below is what the finished stage
    // needed.
    auto rows = ThemeConfigMgr::instance->GetThemeStageConfigsByStage(theme, stage);
    level++;
    // With needs of 0, 10 and 30, a player at level 1 with 34 candy reaches level 2, the last, and
    // so begins the next stage at level 0 with 4 candy. In the final stage the level stays at the
    // last row and the candy isn't reduced.
    if (level == int(rows.size()) - 1 && stage < GameConfig::themeMaxStage) {
        stage++;
        level = 0;
        storage->curThemeCandyNum[size_t(theme)] -= rows.back()->needCandy;
    }
    // Looked at only after a level has risen, so a call with nothing due doesn't wrap a gift again
    // that was already opened.
    if (IsThemeAllMax(theme))
        storage->themeOfWrappedGift = theme;
    ShowRedPoint(theme);
    HeldEvents::Tell(EventMgr::themeLevelUp, theme);
    MainDataHandler::SaveLocalData();
    return true;
}

bool ThemeDataHandler::HasWrappedGift(ThemeTypeEnum theme) const
{
    // Original stands for no gift at all, as UnwrapGift stores it, so it must not count as a theme
    // with a gift.
    return theme != ThemeTypeEnum::Original && storage->themeOfWrappedGift == theme;
}

void ThemeDataHandler::UnwrapGift()
{
    storage->themeOfWrappedGift = ThemeTypeEnum::Original;
    MainDataHandler::SaveLocalData();
}

void ThemeDataHandler::Get5Candy()
{
    ThemeTypeEnum theme = GetCurThemeType();
    storage->curThemeCandyNum[size_t(theme)] += 5;
    // One level at most rises here, even when the candy would do for two. The candy is kept in
    // either case.
    TryUpdateThemeLevel(theme);
}

// ---- tasks

ThemeDataHandler::Count ThemeDataHandler::Find(ThemeTypeEnum theme, ThemeTask task) const
{
    // The result points into the saved list, so that callers can change the counts through it.
    // Without an entry both pointers are null. They hold only as long as no task is added to the
    // list.
    auto findIn = [&](auto& tasks) -> Count {
        for (auto& saved : tasks)
            if (saved.themeType == theme && int(saved.taskType) == task.type)
                return {&saved.curNum, &saved.taskTime};
        return {};
    };
    return task.isChallenge ? findIn(storage->themeChallengeTasks) : findIn(storage->themeEveryDayTasks);
}

std::vector<ThemeTaskDTO> ThemeDataHandler::GetThemeTaskDTOs(ThemeTypeEnum theme, bool isChallenge) const
{
    std::vector<ThemeTaskDTO> tasks;
    auto add = [&tasks](const auto& rows) {
        for (auto row : rows)
            tasks.push_back({.task = row->taskType, .needNum = row->needNum, .maxTimes = row->maxTimes, .desc = row->desc,
                             .img = row->img, .unlockNeedExp = ExpFor(row->taskType)});
    };
    if (isChallenge)
        add(ThemeConfigMgr::instance->GetThemeChallengeTaskConfigsByThemeType(theme));
    else
        add(ThemeConfigMgr::instance->GetThemeEveryDayTaskConfigsByThemeType(theme));
    for (ThemeTaskDTO& task : tasks) {
        if (Count count = Find(theme, task.task); count.curNum) {
            task.curNum = *count.curNum;
            task.taskTime = *count.taskTime;
        }
        // The progress of a challenge isn't reduced when it is collected, so its need grows
        // instead. With a need of 10 and 3 rounds, it is 10, 20 and 30; the limit keeps it at 30
        // after the third round instead of asking for 40.
        if (isChallenge)
            task.needNum *= std::min(task.taskTime + 1, task.maxTimes);
        // Comes last, because the state depends on the counts and on the need as just raised.
        task.state = GetState(theme, task);
    }
    return tasks;
}

ThemeTaskStateEnum ThemeDataHandler::GetState(ThemeTypeEnum theme, const ThemeTaskDTO& task) const
{
    if (IsThemeAllMax(theme))
        return Max;
    bool lacksExp = !ItemDataHandler::instance->IsExpEnough(task.unlockNeedExp);
    bool knowsDeer = TutorialDataHandler::instance->CheckHasTutorialPass("airPlane");      // true without tutorials, too
    // Orders and the treasure hunt open with their own systems, whatever the experience, and the
    // advert task is open from the start. The airplane needs both the experience and its tutorial.
    bool isLocked = task.task.Is(Daily::Airplane)       ? lacksExp || !knowsDeer
                    : task.task.Is(Daily::BadBehaviour) ? lacksExp
                    : task.task.Is(Daily::Order)        ? !storage->isUnlockOrderSystem
                    : task.task.Is(Challenge::Ad)       ? false
                                                        : !storage->isUnlockTreasureHunt;
    if (isLocked)
        return Locked;
    Candy candy = GetTodayCandy(theme, task.task.isChallenge);
    // The order matters. Once the day's candy of this kind is used up, finished tasks turn from
    // Complete to Max, and a task with no rounds left doesn't offer a reward even if its count
    // would do.
    return candy.today >= candy.most          ? Max
           : task.taskTime >= task.maxTimes   ? Complete
           : task.curNum < task.needNum       ? GoTo
                                              : Reward;
}

int ThemeDataHandler::GetCandyOfTask(bool isChallenge)
{
    return isChallenge ? GameConfig::singleThemeChallengeTaskGetCandyNum : GameConfig::singleThemeEveryDayTaskGetCandyNum;
}

// Adds up the candy of the rounds already taken and of all that the config allows, over all tasks
// of one kind. Two tasks with 3 rounds each at 5 candy allow 30, and four rounds taken make 20.
ThemeDataHandler::Candy ThemeDataHandler::GetTodayCandy(ThemeTypeEnum theme, bool isChallenge) const
{
    Candy candy{};
    auto add = [&](auto& tasks, auto rows) {
        // The saved list holds the tasks of all themes, while the rows come for this theme alone,
        // so only the former need the comparison.
        for (auto& task : tasks)
            candy.today += task.themeType == theme ? task.taskTime * GetCandyOfTask(isChallenge) : 0;
        for (auto row : rows)
            candy.most += row->maxTimes * GetCandyOfTask(isChallenge);
    };
    if (isChallenge)
        add(storage->themeChallengeTasks, ThemeConfigMgr::instance->GetThemeChallengeTaskConfigsByThemeType(theme));
    else
        add(storage->themeEveryDayTasks, ThemeConfigMgr::instance->GetThemeEveryDayTaskConfigsByThemeType(theme));
    return candy;
}

bool ThemeDataHandler::HaveCanRewardTask(ThemeTypeEnum theme) const
{
    for (bool isChallenge : {false, true})
        for (const ThemeTaskDTO& task : GetThemeTaskDTOs(theme, isChallenge))
            if (task.state == Reward)
                return true;
    return false;
}

void ThemeDataHandler::AddThemeTaskCurNum(ThemeTypeEnum theme, ThemeTask wanted)
{
    for (const ThemeTaskDTO& task : GetThemeTaskDTOs(theme, wanted.isChallenge)) {
        // A task that waits for its reward still counts, so what is done beyond the need of a
        // daily task goes towards its next round. Locked and used up tasks count nothing.
        if (!task.task.Is(wanted) || (task.state != GoTo && task.state != Reward))
            continue;
        // Relies on Init having added an entry for each task of the config, as the pointer would
        // be null otherwise.
        ++*Find(theme, wanted).curNum;
        EventMgr::themeTaskCurNumAdd.Raise(theme);
        if (HaveCanRewardTask(theme))
            EventMgr::RedPointShowEvent.Raise(RedPointPos::ThemeTaskComplete);
        MainDataHandler::SaveLocalData();
    }
}

// Takes one round and checks nothing: the caller must know that the round is finished and that the
// task has an entry. Saving is left to the caller too.
void ThemeDataHandler::Collect(ThemeTypeEnum theme, const ThemeTaskDTO& task)
{
    Count count = Find(theme, task.task);
    ++*count.taskTime;
    storage->curThemeCandyNum[size_t(theme)] += GetCandyOfTask(task.task.isChallenge);
    // A daily task pays with its progress: 7 done with a need of 5 leave 2 for the next round. A
    // challenge keeps its progress, since its need rises with the rounds.
    if (!task.task.isChallenge)
        *count.curNum -= task.needNum;
    std::string name = task.task.isChallenge ? "ChallengeTask_" + NameOf(theme) + "_" + NameOf(Challenge(task.task.type))
                                             : "EverydayTask_" + NameOf(theme) + "_" + NameOf(Daily(task.task.type));
    AnalysisMgr::LogEvent("GamePlay_Theme" + name);
}

void ThemeDataHandler::CollectAll(ThemeTypeEnum theme)
{
    int before = GetCurThemeCandyNum(theme);
    for (bool isChallenge : {false, true})
        for (bool isLeft = storage->isThemeUnlock; isLeft;) {
            // The list is built anew after each round, because collecting changes the state and
            // one task may have several rounds waiting. It comes to an end, as each pass adds a
            // round and a task without rounds left is no longer up for a reward.
            auto tasks = GetThemeTaskDTOs(theme, isChallenge);
            auto task = std::ranges::find(tasks, Reward, &ThemeTaskDTO::state);
            isLeft = task != tasks.end();
            if (isLeft)
                Collect(theme, *task);
        }
    // Sums up over all themes until TakeNewsOfCandy fetches it.
    handedOver += GetCurThemeCandyNum(theme) - before;
}

// Fetching also sets the sum to 0, so the same candy isn't announced twice.
int ThemeDataHandler::TakeNewsOfCandy() { return std::exchange(handedOver, 0); }

DataHandlerCallResult ThemeDataHandler::TryRewardThemeTask(ThemeTypeEnum theme, ThemeTask wanted)
{
    if (!storage->isThemeUnlock)
        return DataHandlerCallResult::GetFail("未解锁");
    // These are copies from before the reward, so the need that Collect takes off stays the same
    // while the saved counts change.
    auto tasks = GetThemeTaskDTOs(theme, wanted.isChallenge);
    auto task = std::ranges::find_if(tasks, [&](auto& one) { return one.task.Is(wanted); });
    if (task == tasks.end() || !Find(theme, wanted).curNum)
        return DataHandlerCallResult::GetFail(wanted.isChallenge ? "获取主题挑战任务失败" : "主题每日任务配置获取失败");
    // The need of a challenge already includes its earlier rounds, so one comparison serves both
    // kinds.
    if (task->curNum < task->needNum || task->taskTime >= task->maxTimes)
        return DataHandlerCallResult::GetFail("任务完成数量不够");

    HeldEvents untilDone;
    Collect(theme, *task);
    // With nothing left to collect, this clears the red point. Otherwise it is left as it is.
    if (!HaveCanRewardTask(theme))
        ShowRedPoint(theme);
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

// ---- gifts of the tree

bool ThemeDataHandler::CanDropGiftToday() const
{
    return !EveryDayStorageKey::todayChristmasTreeDropGiftTimes.IsUsedUp();
}

void ThemeDataHandler::GainChristmasTreeDroppedGiftCoin()
{
    ItemDataHandler::instance->GainItem(
        ItemId::Coin, ItemDataHandler::instance->ChangeMinuteCoinToNum(GameConfig::christmasTreeDropGiftCoinMin));
    // Uses up one of the day's gifts that CanDropGiftToday asks about. The limit isn't checked
    // here, so the caller has to ask first.
    EveryDayStorageKey::todayChristmasTreeDropGiftTimes.Add();
}

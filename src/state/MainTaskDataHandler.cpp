/*
 * Keeps the current main task in the save and moves it along the chain. Events arrive through the
 * listeners that Init adds: some read a value from the park again, others add to a count, and both
 * end in SetProgress, which stores the number, checks it against the target and saves.
 * CompleteTask gives the reward and starts the next row. Init has to run first, as it sets the
 * storage that the other methods use.
 */
#include "state/MainTaskDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/MainTaskConfigMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>
#include <cmath>

namespace {

using enum MainTaskTypeEnum;

// An id that no task has. In saves and reports it means that all tasks are done.
int EndOfChain()
{
    auto& tasks = MainTaskConfigMgr::instance->GetAllConfigs();
    // One above the largest id: rows 3, 9, 5 give 10.
    return tasks.empty() ? 0 : std::ranges::max_element(tasks, {}, &MainTaskConfig::id)->id + 1;
}

// The order of the rows is that of the chain, whatever their ids.
int TaskAfter(int id)
{
    auto& tasks = MainTaskConfigMgr::instance->GetAllConfigs();
    auto task = std::ranges::find(tasks, id, &MainTaskConfig::id);
    // With rows 3, 9, 5, the task after 9 is 5. The last row and an unknown id both lead to the
    // end of the chain.
    return task == tasks.end() || ++task == tasks.end() ? EndOfChain() : task->id;
}

float TargetOf(const MainTaskConfig& task)
{
    switch (task.type) {
    case BuildingUpgrade: return task.value3;
    case DeviceUpgrade: return task.value2;
    case UnlockZone: return 1;
    default: return task.value1;
    }
}

}

void MainTaskDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    End();                                              // removes the listeners of an earlier Init
    // Fits events with any arguments and does not ask for the task's type: a counted task reads
    // back its own number, and SetProgress ignores an unchanged one.
    auto read = [this](auto...) {
        if (running)
            SetProgress(ReadProgress(*running));
    };
    EventMgr::buildingUpgrade.Add(*this, read);
    EventMgr::deviceUpgradeEvent.Add(*this, read);
    EventMgr::designerZoneUnlock.Add(*this, read);
    EventMgr::rewardOrder.Add(*this, read);
    EventMgr::clickMascotToGenGuest.Add(*this, [this] { Count(ClickMascot); });
    EventMgr::receivePraise.Add(*this, [this](float praise) { Count(CollectPraiseValue, praise); });
    EventMgr::completeGuestBadBehaviour.Add(*this, [this](auto, Guest*) { Count(HandleBadBehaviour); });
    EventMgr::clickBubble.Add(*this, [this] { Count(ClickGuestBubble); });

    running = nullptr;
    auto& tasks = MainTaskConfigMgr::instance->GetAllConfigs();
    // A reward that still waits gets a full bar and leaves running null, so that events can't
    // change it. A task in progress is read again, so its target follows the present table.
    if (!storage->mainTaskStorage)
        StartTask(tasks.empty() ? 0 : tasks.front().id);
    else if (!GetCurConfig())
        StartTask(FindUndone());
    else if (GetState() == TaskStateEnum::CompleteButNotReceiveReward)
        Task().progress = Task().totalProgress;
    else
        Continue();
}

MainTaskStorageModel& MainTaskDataHandler::Task() const { return *storage->mainTaskStorage; }

const MainTaskConfig* MainTaskDataHandler::GetCurConfig() const
{
    return MainTaskConfigMgr::instance->GetConfigById(GetCurTaskId());
}

std::pair<int, int> MainTaskDataHandler::GetShownProgress() const
{
    const MainTaskConfig* task = GetCurConfig();
    if (task && task->type == DeviceUpgrade)
        return {GetState() == TaskStateEnum::CompleteButNotReceiveReward, 1};
    // The target is rounded but the progress is cut: 4.9 of 5 shows as 4 of 5, and 7 of 5 as 5 of
    // 5.
    int all = int(std::lrint(GetTotalProgress()));
    return {std::min(int(GetCurProgress()), all), all};
}

// Finds a task for a park whose own no longer exists, or that had reached the end of the chain. Tasks that leave no
// trace in the park count as done.
int MainTaskDataHandler::FindUndone() const
{
    for (const MainTaskConfig& task : MainTaskConfigMgr::instance->GetAllConfigs()) {
        // For a counted type, ReadProgress would give the number of the saved task, which says
        // nothing about this one.
        bool isSeen = task.IsPurchase() || task.type == FinishOrder;
        if (isSeen && ReadProgress(task) < TargetOf(task))
            return task.id;
    }
    return EndOfChain();
}

void MainTaskDataHandler::StartTask(int id)
{
    storage->mainTaskStorage = MainTaskStorageModel{.taskId = id};
    Continue();
}

void MainTaskDataHandler::Continue()
{
    running = GetCurConfig();
    if (!running)
        return;
    // Both numbers must be written before CheckIsComplete compares them. A task can be complete
    // the moment it starts.
    Task().progress = ReadProgress(*running);
    Task().totalProgress = TargetOf(*running);
    Task().taskState = TaskStateEnum::InProgress;
    CheckIsComplete();
}

// Levels, areas and orders are read from the park; everything else keeps its own count.
float MainTaskDataHandler::ReadProgress(const MainTaskConfig& task) const
{
    DeviceDataHandler& devices = *DeviceDataHandler::instance;
    auto target = parkObjIdEnum(int(task.value1));
    switch (task.type) {
    case BuildingUpgrade: {
        auto property = PropertyIdEnum(int(task.value2));
        return std::min(task.value3, float(BuildingDataHandler::instance->GetBuildingPropertyLevel(target, property)));
    }
    case DeviceUpgrade: return devices.IsDeviceUnlock(target) ? float(devices.GetDeviceLevel(target)) : 0;
    case UnlockZone: return ZoneDataHandler::instance->IsZoneUnlock(target);
    // Orders from before the task count too: with 18 finished, a goal of 20 starts at 18.
    case FinishOrder: return float(storage->orderFinishedTimes);
    default: return GetCurProgress();
    }
}

void MainTaskDataHandler::Count(MainTaskTypeEnum type, float more)
{
    if (running && running->type == type)
        SetProgress(GetCurProgress() + more);
}

void MainTaskDataHandler::SetProgress(float progress)
{
    if (progress == GetCurProgress())
        return;
    Task().progress = progress;
    CheckIsComplete();
    EventMgr::mainTaskProgressChange.Raise();
    MainDataHandler::SaveLocalData();
}

void MainTaskDataHandler::CheckIsComplete()
{
    // Only ever sets the finished state, so a value that falls later doesn't take the reward away;
    // Continue is what sets a task back to InProgress.
    if (GetCurProgress() >= GetTotalProgress())
        Task().taskState = TaskStateEnum::CompleteButNotReceiveReward;
}

DataHandlerCallResult MainTaskDataHandler::CompleteTask()
{
    if (GetState() != TaskStateEnum::CompleteButNotReceiveReward)
        return DataHandlerCallResult::GetFail("showToast_TaskNotCompleted");
    {
        // The block ends the life of untilDone once the reward is given and the next task has
        // started, before the save and the event below.
        HeldEvents untilDone;
        if (const MainTaskConfig* task = GetCurConfig())
            ItemDataHandler::instance->GainItems(task->rewards);
        StartTask(TaskAfter(GetCurTaskId()));
    }
    MainDataHandler::SaveLocalData();
    EventMgr::mainTaskProgressChange.Raise();
    return DataHandlerCallResult::GetSucc("ShowToast_RewardSuccess");
}

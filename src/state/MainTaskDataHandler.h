#pragma once

#include "core/MainTaskConfigMgr.h"
#include "core/ParkStorageModels.h"
#include "engine/Owner.h"
#include "state/DataHandlerCallResult.h"

struct GamePlayStorageModel;

// The chain of main tasks. One of them is current: it asks for a level, an area or a number of orders, which are read
// from the park and may be there already, or for taps and the like, which count from the start of the task. A finished
// task waits until the player takes the reward, which starts the next one.
class MainTaskDataHandler : public Owner
{
public:
    static inline MainTaskDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);           // after everything that tasks read

    int GetCurTaskId() const { return Task().taskId; }
    float GetCurProgress() const { return Task().progress; }
    float GetTotalProgress() const { return Task().totalProgress; }
    std::pair<int, int> GetShownProgress() const;       // a device counts as one thing to get, whatever its level
    TaskStateEnum GetState() const { return Task().taskState; }
    const MainTaskConfig* GetCurConfig() const;         // none at the end of the chain

    void Count(MainTaskTypeEnum type, float more = 1);  // for the current task, if it is of that type
    DataHandlerCallResult CompleteTask();               // takes the reward

private:
    MainTaskStorageModel& Task() const;
    void StartTask(int id);
    int FindUndone() const;
    void Continue();
    float ReadProgress(const MainTaskConfig& task) const;
    void SetProgress(float progress);
    void CheckIsComplete();

    GamePlayStorageModel* storage = nullptr;
    const MainTaskConfig* running = nullptr;            // null after the last task, and while an earlier session's reward waits
};

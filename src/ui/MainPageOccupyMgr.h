#pragma once

#include "engine/Component.h"
#include "engine/Enum.h"

#include <functional>
#include <string>
#include <vector>

// What may wait for the main page. Those named first go first.
NAMED_ENUM(MainPageOccupyActionType, None, ZoneUnlockEffect, UnlockRightBottomBtnEffect, CommonWindow, Tutorial,
           NoOccupy);

// Knows what occupies the main page (windows, tutorials, camera moves: anything with a PageHold) and runs what waits
// for it, one after the other, whenever it is free. During a hot sell, tutorials and new buttons keep waiting.
class MainPageOccupyMgr final : public Component
{
public:
    static inline MainPageOccupyMgr* instance = nullptr;

    MainPageOccupyMgr();
    ~MainPageOccupyMgr() override { instance = nullptr; }

    bool IsMainPageOccupy() const { return !curOccupyGameObjIdList.empty(); }
    const std::vector<std::string>& GetOccupiers() const { return curOccupyGameObjIdList; }
    bool IsNextComing() const { return isDelayedRunPending && !actionItemQueueList.empty(); }       // in half a second

    // Runs the action in the next frame at the earliest; with `isDelayInvoke`, half a second later.
    void AddActionToQueue(MainPageOccupyActionType type, std::function<void()> action, bool isDelayInvoke = false);
    void ShowWhenFree(std::function<void()> show);      // at once, or after what the player is looking at

private:
    struct Item { MainPageOccupyActionType type; std::function<void()> action; bool isRemove = false; };

    void TryInvokeAction(bool needDelay);
    void RunQueue();

    std::vector<std::string> curOccupyGameObjIdList;    // one that holds the page twice is listed twice
    std::vector<Item> actionItemQueueList;
    bool isDelayedRunPending = false;
};

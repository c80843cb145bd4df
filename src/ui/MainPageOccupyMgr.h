#pragma once

#include "engine/Component.h"
#include "engine/Enum.h"

#include <functional>
#include <string>
#include <vector>

// What waits for the main page; smaller ones go first.
NAMED_ENUM(MainPageOccupyActionType, None, ZoneUnlockEffect, UnlockRightBottomBtnEffect, CommonWindow, Tutorial,
           NoOccupy);

// Knows who occupies the main page (windows, tutorials, camera moves: whoever has a PageHold) and runs what waits for
// it, one after the other, whenever it is free. During a hot sell tutorials and new buttons wait on.
class MainPageOccupyMgr final : public Component
{
public:
    static inline MainPageOccupyMgr* instance = nullptr;

    MainPageOccupyMgr();
    ~MainPageOccupyMgr() override { instance = nullptr; }

    bool IsMainPageOccupy() const { return !curOccupyGameObjIdList.empty(); }
    const std::vector<std::string>& GetOccupiers() const { return curOccupyGameObjIdList; }

    // Runs a moment later at the earliest; delayed, half a second.
    void AddActionToQueue(MainPageOccupyActionType type, std::function<void()> action, bool isDelayInvoke = false);
    void ShowWhenFree(std::function<void()> show);      // at once, or after what the player is looking at

private:
    struct Item { MainPageOccupyActionType type; std::function<void()> action; bool isRemove = false; };

    void TryInvokeAction(bool needDelay);
    void RunQueue();

    std::vector<std::string> curOccupyGameObjIdList;    // who holds it twice is in it twice
    std::vector<Item> actionItemQueueList;
    bool isDelayedRunPending = false;
};

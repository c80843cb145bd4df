/*
 * Keeps a list of keys that occupy the main page and a queue of actions that wait for it to be
 * empty. Adding an action, releasing a key or ending a hot sell schedules a run of the queue,
 * which sorts it, runs what it may and removes what has run. Nothing in the queue runs within the
 * call that adds it.
 */
#include "ui/MainPageOccupyMgr.h"

#include "core/EventMgr.h"
#include "core/TimeMgr.h"
#include "engine/Log.h"
#include "state/HotSell.h"

#include <algorithm>

MainPageOccupyMgr::MainPageOccupyMgr()
{
    instance = this;
    EventMgr::occupyMainPage.Add(*this, [this](const std::string& key) { curOccupyGameObjIdList.push_back(key); });
    EventMgr::releaseOccupyMainPage.Add(*this, [this](const std::string& key) {
        // Removes a single entry, so a key that was listed twice still occupies the page until its
        // second release.
        auto found = std::ranges::find(curOccupyGameObjIdList, key);
        if (found != curOccupyGameObjIdList.end())
            curOccupyGameObjIdList.erase(found);
        TryInvokeAction(true);
    });
    EventMgr::hotSellStateChange.Add(*this, [this](bool isStart) {
        if (!isStart)
            TryInvokeAction(false);
    });
}

void MainPageOccupyMgr::AddActionToQueue(
    MainPageOccupyActionType type, std::function<void()> action, bool isDelayInvoke)
{
    actionItemQueueList.push_back({type, std::move(action)});
    TryInvokeAction(isDelayInvoke);
}

// Looks only at the occupiers: on a free page the window opens at once, even ahead of actions in
// the queue.
void MainPageOccupyMgr::ShowWhenFree(std::function<void()> show)
{
    if (IsMainPageOccupy())
        AddActionToQueue(MainPageOccupyActionType::CommonWindow, std::move(show));
    else
        show();
}

void MainPageOccupyMgr::TryInvokeAction(bool needDelay)
{
    if (!needDelay) {
        TimeMgr::instance->NextFrameDo(*this, [this] {
            if (!isDelayedRunPending)                   // otherwise the delayed run does the work
                RunQueue();
        });
        return;
    }
    isDelayedRunPending = true;
    Clock::instance->After(*this, .5f, [this] {
        RunQueue();
        isDelayedRunPending = false;
    });
}

// Actions that are added by an action run in the same pass.
void MainPageOccupyMgr::RunQueue()
{
    // Equal types keep the order in which they were added.
    std::ranges::stable_sort(actionItemQueueList, {}, &Item::type);
    // An action may add to the vector or occupy the page, so the size and the occupiers are
    // checked anew before each item, and an index is used because iterators would not survive
    // growth.
    for (size_t i = 0; i < actionItemQueueList.size() && !IsMainPageOccupy(); i++) {
        Item& item = actionItemQueueList[i];
        bool waits = item.type == MainPageOccupyActionType::UnlockRightBottomBtnEffect
            || item.type == MainPageOccupyActionType::Tutorial;
        if (isInHotSell && waits)
            continue;
        // Marked and emptied before the call, since the reference to the item may dangle once the
        // action has added another.
        item.isRemove = true;
        Guarded("an action of the main page", [action = std::move(item.action)] { action(); });
    }
    std::erase_if(actionItemQueueList, std::mem_fn(&Item::isRemove));
}

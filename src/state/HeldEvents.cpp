/*
 * While at least one HeldEvents exists, item changes and other events wait in two lists shared by
 * the whole program, and the destructor that brings depth back to 0 raises them. With none alive,
 * TellItemChange and Add raise at once.
 */
#include "state/HeldEvents.h"

#include "core/EventMgr.h"
#include "core/ItemConfigMgr.h"
#include "core/ItemData.h"
#include "core/Names.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace {

std::vector<int> changedItems;
std::vector<std::function<void()>> events;

void RaiseItemChange(int itemId)
{
    switch (itemId) {
    case ItemId::Coin: return EventMgr::coinChange.Raise();
    case ItemId::Exp: return EventMgr::expChange.Raise();
    case ItemId::Diamond: return EventMgr::diamondChange.Raise();
    }
    const ItemConfig* config = ItemConfigMgr::instance->GetItemConfigById(itemId);
    if (config && config->mainType == ItemMainType::FunctionCard && config->subType < FuncCardSubType::coinCardForShow)
        EventMgr::getFunctionCard.Raise(itemId);
}

}

HeldEvents::~HeldEvents()
{
    // An inner object only lowers the count. Once the outermost gets past here depth is 0, so what
    // a listener tells is raised immediately instead of joining a list.
    if (--depth > 0)
        return;
    // Listeners may cause new events, so each list is emptied before its listeners are called.
    std::vector<int> items = std::exchange(changedItems, {});
    std::ranges::sort(items, {}, [](int id) { return id == ItemId::Exp ? 0 : id == ItemId::Coin ? 1 : id; });
    for (int id : items)
        RaiseItemChange(id);
    for (auto& event : std::exchange(events, {}))
        event();
}

void HeldEvents::TellItemChange(int itemId)
{
    // The list names an item once, so ten gains of coins still end in one coinChange.
    if (depth == 0)
        RaiseItemChange(itemId);
    else if (std::ranges::find(changedItems, itemId) == changedItems.end())
        changedItems.push_back(itemId);
}

void HeldEvents::Add(std::function<void()> event)
{
    if (depth == 0)
        event();
    else
        events.push_back(std::move(event));
}

/*
 * Announces a hold on the main page and its release, once each per key.
 */
#include "core/PageHold.h"

#include "core/EventMgr.h"
#include "engine/Node.h"

#include <utility>

PageHold::PageHold(const Node& occupier) : key(std::to_string(occupier.id) + occupier.name)
{
    EventMgr::occupyMainPage.Raise(key);
}

PageHold::PageHold(PageHold&& other) noexcept : key(std::exchange(other.key, {})) {}

PageHold& PageHold::operator=(PageHold&& other) noexcept
{
    // The former hold passes to the other object, whose destructor releases it.
    std::swap(key, other.key);
    return *this;
}

void PageHold::Release()
{
    if (!key.empty())
        EventMgr::releaseOccupyMainPage.Raise(std::exchange(key, {}));
}

/*
 * Fills three tables of guest data and searches them by id, or by guest and level. A failed search
 * returns null in each case, but only the searches by a single id also leave a message in the log.
 */
#include "core/GuestConfigMgr.h"

#include "engine/Log.h"

#include <algorithm>

void GuestConfigMgr::Init()
{
    guests = ReadTable<GuestConfig>("guest_config");
    tips = ReadTable<GuestTipsConfig>("guest_tips_config");
    levels = ReadTable<GuestLevelConfig>("guest_level_config");
}

const GuestConfig* GuestConfigMgr::GetGuestConfigById(int id) const
{
    const GuestConfig* found = First(guests, &GuestConfig::id, id);
    if (!found)
        LogError("GetGuestConfigById error, id: " + std::to_string(id) + " not found");
    return found;
}

const GuestLevelConfig* GuestConfigMgr::GetGuestLevelConfigByIdAndLevel(int guestId, int level) const
{
    // Both columns must match. A level without a row gives null silently.
    return First(levels, &GuestLevelConfig::guestId, guestId, &GuestLevelConfig::guestLevel, level);
}

const GuestTipsConfig* GuestConfigMgr::GetGuestTipsConfigById(int id) const
{
    const GuestTipsConfig* found = First(tips, &GuestTipsConfig::id, id);
    if (!found)
        LogWarning("GetGuestTipsConfigById error, config not found");
    return found;
}

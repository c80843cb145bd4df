/*
 * Describes the zones of the park, what opens them and what they contain, and finds them by id.
 * The helper methods of a row read its lists of conditions and costs, so callers need not know how
 * these are laid out.
 */
#pragma once

#include "core/ConfigCells.h"
#include "core/ConfigTable.h"
#include "core/ItemData.h"

struct ZoneConfig
{
    parkObjIdEnum id = {};
    std::string name;
    std::vector<UnlockCondition> unlockCondition;
    std::vector<BigNumItemData> unlockCost;             // coins first
    double ticketPriceIncrease = 0;                     // once it is open
    std::string desc;
    std::string unlockDesc;
    std::vector<parkObjIdEnum> containDevices;
    std::vector<parkObjIdEnum> containBuilding;
    int tipsGuestWordConfigId = 0;
    int expectExp = 0;                                  // experience at which a park is expected to have it

    // Only the first condition is looked at: an empty list or a leading Nothing means open from
    // the start.
    bool IsDefaultUnlock() const
    {
        return unlockCondition.empty() || unlockCondition[0].kind == ParkUnlockCondition::Nothing;
    }
    // Null for a zone without a cost, otherwise a pointer into this row, valid as long as the row
    // is.
    const BigNumItemData* GetUnlockCoin() const { return unlockCost.empty() ? nullptr : &unlockCost[0]; }
    BigNumber GetUnlockExp() const
    {
        // Looked up by kind, not by position as in IsDefaultUnlock; a zone without such a
        // condition needs zero experience.
        const BigNumber* exp = ConditionValue(unlockCondition, ParkUnlockCondition::ExpNum);
        return exp ? *exp : BigNumber::ZERO;
    }

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("unlockCondition", unlockCondition);
        record("unlockCost", unlockCost);
        record("ticketPriceIncrease", ticketPriceIncrease);
        record("desc", desc);
        record("unlockDesc", unlockDesc);
        record("containDevices", containDevices);
        record("containBuilding", containBuilding);
        record("tipsGuestWordConfigId", tipsGuestWordConfigId);
        record("expectExp", expectExp);
    }
};

class ZoneConfigMgr : public Singleton<ZoneConfigMgr>
{
public:
    void Init() { rows = ReadTable<ZoneConfig>("zone_config"); }

    const std::vector<ZoneConfig>& GetAllConfigs() const { return rows; }
    const ZoneConfig* GetZoneConfigById(parkObjIdEnum zoneId) const { return First(rows, &ZoneConfig::id, zoneId); }

private:
    std::vector<ZoneConfig> rows;
};

/*
 * Loads the three material tables and answers what an unlock costs, each time by finding a row and
 * taking the amount from it.
 */
#include "core/MaterialConfigMgr.h"

namespace {

template <class Row>
BigNumber AmountOf(const Row* row, BigNumItemData Row::*amount)
{
    // The pointer to member lets one helper serve all three row types. The itemId of the cost is
    // dropped, so only the getter's name tells exp from coin.
    return row ? (row->*amount).num : BigNumber::ZERO;
}

}

void MaterialConfigMgr::Init()
{
    materials = ReadTable<MaterialConfig>("material_config");
    pits = ReadTable<MaterialPitConfig>("material_pit_config");
    zones = ReadTable<MaterialZoneConfig>("material_zone_config");
}

BigNumber MaterialConfigMgr::GetUnlockMaterialNeedExp(int id) const
{
    return AmountOf(GetMaterialConfigsById(id), &MaterialConfig::unlockNeedExp);
}

BigNumber MaterialConfigMgr::GetUnlockMaterialPitNeedExp(int id) const
{
    return AmountOf(GetMaterialPitConfigById(id), &MaterialPitConfig::unlockNeedExp);
}

BigNumber MaterialConfigMgr::GetUnlockMaterialPitNeedCoin(int id) const
{
    return AmountOf(GetMaterialPitConfigById(id), &MaterialPitConfig::unlockNeedCoin);
}

BigNumber MaterialConfigMgr::GetUnlockMaterialZoneNeedExp(MaterialZoneIdEnum id) const
{
    return AmountOf(GetMaterialZoneConfigById(id), &MaterialZoneConfig::unlockNeedExp);
}

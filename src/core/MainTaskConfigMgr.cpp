/*
 * Turns a main task's row into the sentence shown to the player. GetDesc starts with the row's
 * three numbers as values, replaces those that are ids with localised names from the other tables,
 * and fills them into the chosen text; those tables must be loaded by then.
 */
#include "core/MainTaskConfigMgr.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Numbers.h"

namespace {

// The localised text of a row's key; empty when there is no row.
template <class Row>
std::string TextOf(const Row* row, std::string Row::*key)
{
    return row ? LocalizationMgr::GetText(row->*key) : "";
}

}

std::string MainTaskConfig::GetDesc(DescType descType) const
{
    // The type comes from a table and may lie past the enum: FinishOrder is 8, so a 9 gives an
    // empty text.
    if (type == MainTaskTypeEnum::None || type > AllOf<MainTaskTypeEnum>().back())
        return "";
    std::vector<std::string> values = {NumberText(value1), NumberText(value2), NumberText(value3)};
    if (type == MainTaskTypeEnum::BuildingUpgrade) {
        values[0] =
            TextOf(BuildingConfigMgr::instance->GetBuildingConfig(parkObjIdEnum(int(value1))), &BuildingConfig::name);
        values[1] = TextOf(BuildingConfigMgr::instance->GetBuildingUpgradeConfig(PropertyIdEnum(int(value2)), 1),
            &BuildingUpgradeConfig::name);
    } else if (type == MainTaskTypeEnum::DeviceUpgrade) {
        // One row supplies both names, so an unknown device or level leaves both empty.
        auto device = DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(parkObjIdEnum(int(value1)), int(value2));
        values[0] = TextOf(device, &DeviceConfig::typeName);
        values[1] = TextOf(device, &DeviceConfig::name);
    } else if (type == MainTaskTypeEnum::UnlockZone) {
        values[0] = TextOf(ZoneConfigMgr::instance->GetZoneConfigById(parkObjIdEnum(int(value1))), &ZoneConfig::name);
    }
    return LocalizationMgr::GetText(descType == DescType::WindowDesc ? windowDesc : mainPageDesc, values);
}

bool MainTaskConfig::IsPurchase() const
{
    using enum MainTaskTypeEnum;
    // The same three types whose ids GetDesc replaces with names.
    return type == UnlockZone || type == BuildingUpgrade || type == DeviceUpgrade;
}

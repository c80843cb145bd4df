/*
 * Loads the device rows, groups them by device in order of level, and turns upgrade lines into
 * text for display. The groups hold pointers into rows, so rows must not be changed or reallocated
 * after Init. GetUpgradeDesc reaches the descriptions through the singleton and therefore needs
 * Init to have run.
 */
#include "core/DeviceConfigMgr.h"

#include "core/LocalizationMgr.h"
#include "engine/Log.h"
#include "engine/Numbers.h"

void DeviceUpgradeLine::ReadJson(const JsonNode& node)
{
    std::vector<double> numbers = NumbersIn(node.Text());
    // The third number is optional: "36000,6" gets colour 1. With fewer than two numbers the line
    // keeps its defaults.
    if (numbers.size() < 2)
        return;
    descId = int(numbers[0]);
    value = float(numbers[1]);
    textColor = numbers.size() > 2 ? int(numbers[2]) : 1;
}

std::vector<PropertyIdEnum> DeviceConfig::GetAllPropertyType() const
{
    std::vector<PropertyIdEnum> types;
    for (const PropertyValue& property : baseProperty)
        if (property.id != PropertyIdEnum::None)
            types.push_back(property.id);
    return types;
}

std::vector<UpdateDeviceDesc> DeviceConfig::GetUpgradeDesc() const
{
    std::vector<UpdateDeviceDesc> lines;
    // A line whose descId has no description row is left out, so the result can be shorter than
    // upgradeDesc.
    for (const DeviceUpgradeLine& line : upgradeDesc)
        if (auto row = DeviceConfigMgr::instance->GetDescUpgradeDescConfigById(line.descId))
            lines.push_back({row->propertyId, row->desc,
                LocalizationMgr::GetText(row->valueDesc, {NumberText(line.value)}), line.textColor});
    return lines;
}

BigNumber DeviceConfig::GetUnlockExp() const
{
    const BigNumber* exp = ConditionValue(unlockCondition, ParkUnlockCondition::ExpNum);
    return exp ? *exp : BigNumber::ZERO;
}

void DeviceConfigMgr::Init()
{
    rows = ReadTable<DeviceConfig>("device_config");
    descriptions = ReadTable<DeviceUpgradeDescConfig>("device_upgrade_desc_config");
    // Pointers from an earlier Init would lead to rows that have just been replaced.
    groups.clear();
    for (const DeviceConfig& row : rows)
        groups[row.deviceId].push_back(&row);
    for (auto& [device, group] : groups)
        std::ranges::stable_sort(group, {}, &DeviceConfig::level);
}

const DeviceConfigMgr::Group& DeviceConfigMgr::GetDeviceGroupByDeviceId(parkObjIdEnum deviceId) const
{
    // Static, so that the returned reference outlives the call.
    static const Group None;
    auto found = groups.find(deviceId);
    if (found != groups.end())
        return found->second;
    LogError("GetDeviceGroupByDeviceId error, deviceId" + NameOf(deviceId));
    return None;
}

const DeviceConfig* DeviceConfigMgr::GetConfigByDeviceIdAndLevel(parkObjIdEnum deviceId, int level) const
{
    const Group& group = GetDeviceGroupByDeviceId(deviceId);
    // Levels below 1 are refused before the cast, where a negative one would turn huge and be
    // capped to the top level. Level 9 of a device with 5 rows gives index 4.
    return level < 1 || group.empty() ? nullptr : group[std::min(size_t(level), group.size()) - 1];
}

const DeviceUpgradeDescConfig* DeviceConfigMgr::GetDescUpgradeDescConfigById(int id) const
{
    return First(descriptions, &DeviceUpgradeDescConfig::id, id);
}

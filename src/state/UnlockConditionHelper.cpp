/*
 * Turns unlock conditions from the configs into a success or a failure that carries a toast key.
 * The single check picks the test by the kind of condition, and the list version runs it on one
 * after the other. Nothing is spent or changed, so it can be asked at any time.
 */
#include "state/UnlockConditionHelper.h"

#include "engine/Log.h"
#include "state/ItemDataHandler.h"
#include "state/ZoneDataHandler.h"

DataHandlerCallResult UnlockConditionHelper::CheckIfConditionMeet(const UnlockCondition& condition)
{
    auto need = [](bool isMet, const char* toast) {
        return isMet ? DataHandlerCallResult::GetSucc() : DataHandlerCallResult::GetFail(toast);
    };
    switch (condition.kind) {
    case ParkUnlockCondition::Nothing:
        return DataHandlerCallResult::GetSucc();
    case ParkUnlockCondition::ExpNum:
        return need(ItemDataHandler::instance->IsExpEnough(condition.value), "ShowToast_NoEnoughExp");
    case ParkUnlockCondition::ZoneUnlock:
        // For this kind the value holds the id of a zone, not an amount.
        return need(ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum(condition.value.GetIntValue())),
            "showToast_NotUnlockBeforeZone");
    // A damaged condition fails, so a broken config keeps its object locked instead of opening it
    // for free.
    case ParkUnlockCondition::Damaged:
        LogWarning("Check if condition meet error");
        return DataHandlerCallResult::GetFail("ShowToast_ConfigError");
    default:
        return DataHandlerCallResult::GetFail("showToast_UnknownConditions");
    }
}

DataHandlerCallResult UnlockConditionHelper::CheckIfConditionMeet(const std::vector<UnlockCondition>& conditions)
{
    // Stops at the first failure, so the order in the config decides which toast is seen. An empty
    // list succeeds.
    for (const UnlockCondition& condition : conditions)
        if (DataHandlerCallResult met = CheckIfConditionMeet(condition); !met)
            return met;
    return DataHandlerCallResult::GetSucc();
}

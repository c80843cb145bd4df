#pragma once

#include "core/ConfigCells.h"
#include "state/DataHandlerCallResult.h"

// May a zone, building or device be opened yet? Fails with the toast of the first condition that is not met.
namespace UnlockConditionHelper
{
    DataHandlerCallResult CheckIfConditionMeet(const UnlockCondition& condition);
    DataHandlerCallResult CheckIfConditionMeet(const std::vector<UnlockCondition>& conditions);
}

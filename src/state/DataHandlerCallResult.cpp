/*
 * Turns a result's message key into text through LocalizationMgr.
 */
#include "state/DataHandlerCallResult.h"

#include "core/LocalizationMgr.h"

std::string DataHandlerCallResult::GetText() const
{
    return LocalizationMgr::instance->GetTextStringInScript(msg);
}

#pragma once

#include "engine/Enum.h"

#include <string>

NAMED_ENUM(CallResultEnum, None, ResNotEnough, MaxLevel, ConditionNotMeet)

// The result of something that the player tried to do.
struct DataHandlerCallResult
{
    bool result = false;
    std::string msg;                                    // key of the toast, or a remark for the log
    CallResultEnum code = CallResultEnum::None;

    static DataHandlerCallResult GetSucc(std::string msg = "showToast_Success") { return {true, std::move(msg)}; }
    static DataHandlerCallResult GetFail(std::string msg, CallResultEnum code = CallResultEnum::None)
    {
        return {false, std::move(msg), code};
    }

    explicit operator bool() const { return result; }
    bool IsResNotEnough() const { return !result && code == CallResultEnum::ResNotEnough; }

    std::string GetText() const;                        // for the player, in the current language
};

#include "state/AccountDataHandler.h"

#include "engine/Secrets.h"
#include "state/MainDataHandler.h"

#include <cstring>

void AccountDataHandler::Init()
{
    MainDataHandler::instance->LoadFiles();
    if (!file.record.userId.empty())
        return;
    int64_t number = 0;
    std::memcpy(&number, Secrets::RandomBytes(sizeof number).data(), sizeof number);
    file.record.userId = std::to_string(number);
    MainDataHandler::SaveLocalData();
}

void AccountDataHandler::SetOpenId(const std::string& openId)
{
    if (openId == file.record.openId)
        return;
    file.record.openId = openId;
    MainDataHandler::SaveLocalData();
}

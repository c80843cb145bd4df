/*
 * Gives a player without a number a new one once the saves are loaded, and saves again only when
 * an id really changes.
 */
#include "state/AccountDataHandler.h"

#include "core/RandomUtil.h"
#include "state/MainDataHandler.h"

void AccountDataHandler::Init()
{
    MainDataHandler::instance->LoadFiles();
    if (!file.record.userId.empty())
        return;
    file.record.userId = RandomUtil::GenNumUuId();
    MainDataHandler::SaveLocalData();
}

void AccountDataHandler::SetOpenId(const std::string& openId)
{
    if (openId == file.record.openId)
        return;
    file.record.openId = openId;
    MainDataHandler::SaveLocalData();
}

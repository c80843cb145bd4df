#pragma once

#include "core/PlayerStorageModels.h"
#include "core/StoragePaths.h"
#include "state/SaveFile.h"

#include <string>

// Who the player is: a number of our own, made on the first start, and the id that the publisher's sign-in gives.
class AccountDataHandler
{
public:
    static inline AccountDataHandler* instance = nullptr;

    SaveFile<AccountStorageModel> file{StoragePaths::Account};

    void Init();                                        // before all other handlers: loads the saves

    const std::string& GetUserId() const { return file.record.userId; }
    std::string GetOpenId() const { return file.record.openId.empty() ? "null" : file.record.openId; }
    void SetOpenId(const std::string& openId);          // empty after a failed sign-in
};

/*
 * Saves an owned item with its amount as enciphered text and restores it, both ways through one
 * plain record so that the field names agree.
 */
#include "core/ItemData.h"

#include "core/AESUtils.h"
#include "engine/Numbers.h"
#include "engine/Record.h"

#include <cmath>

namespace {

struct InFile
{
    int uuid = 0;
    std::string numStr;
    int itemId = 0;

    void Members(auto& record)
    {
        record("uuid", uuid);
        record("numStr", numStr);
        record("itemId", itemId);
    }
};

}

void UserEncryptBigNumItemData::WriteJson(JsonWriter& writer) const
{
    // The amount narrows to a double and then to 15 digits, so a finer BigNumber comes back
    // rounded.
    double amount = num.GetDoubleValue();
    if (!std::isfinite(amount))                         // it would make the whole file unreadable
        amount = 0;
    writer.Put(InFile{uuid, AESUtils::Encrypt(NumberText(amount, 15)), itemId});
}

void UserEncryptBigNumItemData::ReadJson(const JsonNode& node)
{
    InFile file;
    node.Get(file);
    uuid = file.uuid;
    itemId = file.itemId;
    num = BigNumber(AESUtils::Decrypt(file.numStr));
}

#include "core/ItemData.h"

#include "core/AESUtils.h"
#include "engine/Numbers.h"
#include "engine/Record.h"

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
    writer.Put(InFile{uuid, AESUtils::Encrypt(NumberText(num.GetDoubleValue(), 15)), itemId});
}

void UserEncryptBigNumItemData::ReadJson(const JsonNode& node)
{
    InFile file;
    node.Get(file);
    uuid = file.uuid;
    itemId = file.itemId;
    num = BigNumber(AESUtils::Decrypt(file.numStr));
}

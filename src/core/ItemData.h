#pragma once

#include "core/BigNumber.h"

#include <string>
#include <vector>

class JsonNode;
class JsonWriter;

// Items by number, and amounts of them.

namespace ItemId
{
    const int Coin = 50000, Exp = 50001, Diamond = 50002, AdCard = 52100, HuntCard = 52800;
}

struct BigNumItemData
{
    int itemId = 0;
    BigNumber num;

    static BigNumItemData Get(int id, BigNumber amount) { return {id, amount}; }
    static BigNumItemData GetCoin(BigNumber amount) { return {ItemId::Coin, amount}; }
    static BigNumItemData GetExp(BigNumber amount) { return {ItemId::Exp, amount}; }

    void Members(auto& record)
    {
        record("itemId", itemId);
        record("num", num);
    }
};

// An owned item as old files store it.
struct UserBigNumItemData : BigNumItemData
{
    int uuid = 0;

    void Members(auto& record)
    {
        BigNumItemData::Members(record);
        record("uuid", uuid);
    }
};

// An owned item. Its amount is a plain number here and enciphered in the file, with 15 digits.
struct UserEncryptBigNumItemData : UserBigNumItemData
{
    void WriteJson(JsonWriter& writer) const;
    void ReadJson(const JsonNode& node);
};

// All that the player owns, saved in a file of its own.
struct ItemStorageModel
{
    int curUUid = 0;
    std::vector<UserBigNumItemData> ownItems;           // only in old files
    std::vector<UserEncryptBigNumItemData> encryptItems;

    void Members(auto& record)
    {
        record("curUUid", curUUid);
        record("ownItems", ownItems);
        record("encryptItems", encryptItems);
    }
};

struct UseItemResult
{
    bool result = false;
    std::string msg;
    std::vector<BigNumItemData> getItemAfterResolve = {};  // what using the item produced

    static UseItemResult GetSucc(std::vector<BigNumItemData> items) { return {true, "使用物品成功", std::move(items)}; }
    static UseItemResult GetFail(std::string msg) { return {false, std::move(msg)}; }
};

#pragma once

#include "core/ShopConfigMgr.h"
#include "state/DataHandlerCallResult.h"

#include <string>
#include <vector>

struct GamePlayStorageModel;

// The shop's till, and what the player has got there for good: VIP, and a manager for the resort. Diamonds come as
// gifts and for adverts; they buy coins and advert cards, a limited number of packs a day.
class ShopDataHandler
{
public:
    static inline ShopDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool IsShopUnlocked() const;
    DataHandlerCallResult TryUnlockShop();              // needs experience

    // ---- privileges; false before anything is loaded

    bool IsVipPrivilege() const;
    bool IsResortManager() const;
    void DeliverVipPrivilege();                         // with its gifts, which come once
    void DeliverResortManager();

    // The factors of these privileges; 1 without them.
    float GetVipTimes(ShopVipItemIdEnum privilege) const;
    float GetVipProfitTimes() const { return GetVipTimes(ShopVipItemIdEnum::PrivilegeDoubleCoinValue); }
    float GetManagerProfitTimes() const;

    bool IsVipEveryDayGiftTaken() const;                // both the diamonds and the coins
    void CheckAndDeliverVipEveryDayGift();

    // ---- diamonds

    DataHandlerCallResult TryGetEveryDayFreeDiamond();
    DataHandlerCallResult TryGetEveryDayAdDiamond();    // after the advert
    bool IsAdDiamondLeftToday() const;
    bool CanWatchDiamondAdNow() const { return GetRestTimeOfDiamondAdCd() <= 0; }
    int GetRestTimeOfDiamondAdCd() const;               // seconds until the next advert

    void DeliverDiamond(int level);                     // a pack; the first one of each level brings twice as much
    bool IsUsedDoubleDiamond(int level) const;

    // ---- packs for diamonds

    DataHandlerCallResult TryPayGold(int level);        // minutes of the park's income
    DataHandlerCallResult TryPayNoAdCard(int level);
    bool IsSoldOutToday(const auto& pack) { return SoldToday(pack) >= pack.everyDayTime; }

    void CleanAllBuy();                                 // as if nothing was ever bought; for tests

private:
    int& SoldToday(const ShopCoinConfig& pack);
    int& SoldToday(const ShopNoAdCardConfig& pack);
    template <class Pack>
    DataHandlerCallResult Sell(const std::vector<Pack>& packs, int level, const std::string& name, auto getGoods);
    bool GiveToVip(ShopVipItemIdEnum gift);

    GamePlayStorageModel* storage = nullptr;
};

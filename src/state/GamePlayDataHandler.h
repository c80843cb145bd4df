#pragma once

#include "core/GamePlayStorageModel.h"
#include "core/StoragePaths.h"
#include "state/ParkProfitCalculateHelper.h"
#include "state/SaveFile.h"

// Owns the record of the whole park. The other handlers of the park work on the same record, each on its own part.
//
// It is also the till: what guests pay goes to the player at once, or into the coin store of the place where they pay.
class GamePlayDataHandler
{
public:
    static inline GamePlayDataHandler* instance = nullptr;

    SaveFile<GamePlayStorageModel> file{StoragePaths::GamePlay};

    void Init();

    bool CheckIsParkObjUnlock(parkObjIdEnum id) const;
    BigNumber GetEveryMinuteProfit() const { return ParkProfitCalculateHelper::GetEveryMinuteProfit(); }

    BigNumber GetPrice(parkObjIdEnum object) const;     // of one use, for an ordinary guest

    // A guest pays for one use of a ticket line (BuildingTicket), the rental (BuildingLease), a slope or the sculptures
    // (their building), or any device. Returns the amount to show.
    BigNumber Settle(parkObjIdEnum object, int guestId);
    float GetProfitAdditionForShow(int guestId) const;

    // Coins that wait to be collected. A store takes whole payments until it is over its limit; then it takes none and
    // StoreCoin returns false.
    bool StoreCoin(parkObjIdEnum id, BigNumber num);
    BigNumber GetStoreCoinNumById(parkObjIdEnum id) const;
    BigNumber GetMaxStorageCoinNum(parkObjIdEnum id) const;
    bool IsStoreCoinFull(parkObjIdEnum id) const { return GetStoreCoinNumById(id) > GetMaxStorageCoinNum(id); }
    float GetStoreCoinFillRate(parkObjIdEnum id) const;                 // may be more than 1
    BigNumber CollectStoreCoin(parkObjIdEnum id);                       // multiplied by the park's current rate

    BigNumber GetWatchAdGetCoin() const;
    void WatchGetCoinAdComplete(BigNumber coins);

    // Windows show the ticket price before and after a zone is opened.
    void RecordTicketPrice();
    void GetLastTicketPriceAndCurTicketPrice(BigNumber& lastPrice, BigNumber& curPrice) const;

    // For developers; nothing happens in a released game.
    void GetAllItem9999();
    void UnlockAllParkObj();

private:
    BigNumber ticketPriceCache;
};

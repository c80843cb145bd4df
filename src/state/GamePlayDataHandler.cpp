/*
 * Hands the park's record to the handlers that work on it, and takes the payments of guests.
 * Settle prices one use, then either credits the coins at once or puts them into a store in the
 * record, which CollectStoreCoin later empties. Store limits and the prices of buildings are read
 * from GamePropertyMgr at each call, so an upgrade counts from the next payment. Init has to come
 * before the rest, because it is where the other handlers get the record.
 */
#include "state/GamePlayDataHandler.h"

#include "core/BuildingConfigMgr.h"
#include "core/DateUtil.h"
#include "core/DeviceConfigMgr.h"
#include "core/GameConfig.h"
#include "core/ParkObjects.h"
#include "state/BiddingTaskDataHandler.h"
#include "state/BuildingDataHandler.h"
#include "state/Calendar.h"
#include "state/DeviceDataHandler.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/FunctionCardDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/HotSellDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/MascotDataHandler.h"
#include "state/MaterialDataHandler.h"
#include "state/OfflineProfitDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/Outside.h"
#include "state/PraiseDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "state/SchoolGuestDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/ThemeDataHandler.h"
#include "state/TreasureChestDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>

using enum PropertyIdEnum;

namespace {

BigNumber Property(parkObjIdEnum object, PropertyIdEnum property)
{
    return GamePropertyMgr::instance->TryGetPropertyValue(object, property, BigNumber::ZERO);
}

}

void GamePlayDataHandler::Init()
{
    // Handlers may keep the address of this record, as FunctionCardDataHandler does, so it must
    // stay in place for as long as they are used.
    GamePlayStorageModel& storage = file.record;
    if (size_t(storage.curThemeType) >= storage.curThemeStage.size())
        storage.curThemeType = ThemeTypeEnum::Original; // a later version may have more themes

    ZoneDataHandler::instance->Init(storage);
    BuildingDataHandler::instance->Init(storage);
    DeviceDataHandler::instance->Init(storage);
    MascotDataHandler::instance->Init(storage);
    PraiseDataHandler::instance->Init(storage);
    GuestDataHandler::instance->Init(storage);
    ResidentAdDataHandler::instance->Init(storage);
    ShopDataHandler::instance->Init(storage);
    MaterialDataHandler::instance->Init(storage);                       // after the shop: VIP players' pits are ready earlier
    OrderSystemDataHandler::instance->Init(storage);
    MainTaskDataHandler::instance->Init(storage);
    SnowSculptureDataHandler::instance->Init(storage);
    TreasureChestDataHandler::instance->Init(storage);
    TreasureHuntDataHandler::instance->Init(storage);
    ThemeDataHandler::instance->Init(storage);
    FunctionCardDataHandler::instance->Init(storage);
    EvaluationSystemDataHandler::instance->Init(storage);               // after the guests, whom it unlocks
    HotSellDataHandler::instance->Init(storage);
    SchoolGuestDataHandler::instance->Init(storage);
    BiddingTaskDataHandler::instance->Init(storage);

    OfflineProfitDataHandler::instance->UpdateData(Calendar::instance->GetAway());
    ZoneDataHandler::instance->DelayInit();
}

bool GamePlayDataHandler::CheckIsParkObjUnlock(parkObjIdEnum id) const
{
    if (IsZoneId(id))
        return ZoneDataHandler::instance->IsZoneUnlock(id);
    if (IsBuilding(id))
        return BuildingDataHandler::instance->IsBuildingUnlock(id);
    // Whatever is neither a zone nor a building is looked up as a device.
    return DeviceDataHandler::instance->IsDeviceUnlock(id);
}

BigNumber GamePlayDataHandler::GetPrice(parkObjIdEnum object) const
{
    if (IsDevice(object)) {
        BigNumber price = DeviceDataHandler::instance->GetDeviceSettleCoin(object);
        // Devices in this zone earn a percentage on top, set by the waiters' rest room. A price of
        // 200 with a property of 15 becomes 200 * 1.15 = 230. While that building is locked the
        // property is 0 and the price stays as it is.
        bool isTipped = DeviceDataHandler::instance->GetZoneIdDeviceBelong(object) == parkObjIdEnum::PlaySnowZone;
        return isTipped ? price * (1 + Property(parkObjIdEnum::BuildingWaiterRestRoom, PlaySnowZonePrice) / 100) : price;
    }
    const ParkObjectKind* kind = FindParkObjectKind(object);
    return kind ? Property(object, kind->price) : BigNumber::ZERO;
}

BigNumber GamePlayDataHandler::Settle(parkObjIdEnum object, int guestId)
{
    const ShopDataHandler& shop = *ShopDataHandler::instance;
    // The VIP and manager factors are part of the price, so they count in both the paid and the
    // stored amount.
    BigNumber price = GetPrice(object) * shop.GetVipProfitTimes() * shop.GetManagerProfitTimes();
    float extra = GuestDataHandler::instance->GuestExtraProfitRate(guestId);
    float own = GuestDataHandler::instance->GetGuestCurProfit(guestId, object);
    // The park's rate multiplies the guest's own profit but not the extra. With price 100, extra
    // 0.5, own 1 and rate 2 this is 100 * (0.5 + 2) = 250, while the amount stored below would be
    // 100 * 1.5 = 150.
    BigNumber paid = price * (extra + ParkProfitCalculateHelper::GetCurProfitRate() * own);
    if (!ShouldStoreCoin(object)) {
        ItemDataHandler::instance->GainItem(ItemId::Coin, paid);
        return paid;
    }
    BigNumber stored = price * (extra + own);           // the park's rate is applied when it is collected
    // When the store is full the guest's payment is dropped: nothing is credited, and 0 is
    // returned.
    if (!StoreCoin(object, stored))
        return 0;
    // Only the number returned differs here; both kinds of object have put the same sum, without
    // the park's rate, into their store.
    return IsBuilding(object) ? stored : paid;
}

float GamePlayDataHandler::GetProfitAdditionForShow(int guestId) const
{
    return ResidentAdDataHandler::instance->GetProfitTimes()
        + GuestDataHandler::instance->GuestExtraProfitRate(guestId);
}

bool GamePlayDataHandler::StoreCoin(parkObjIdEnum id, BigNumber num)
{
    // The limit is checked before the payment is added, and a store that holds exactly its limit
    // is not full yet. With a limit of 100, a store at 100 still takes 30 and stands at 130; the
    // next payment is refused.
    if (IsStoreCoinFull(id))
        return false;
    auto& stores = file.record.storeCoinStorages;
    // The entry is made by the first payment and stays in the list after it is emptied, so there
    // is one for each place.
    if (StoreCoinStorage* store = First(stores, &StoreCoinStorage::id, int(id)))
        store->storeNum += num;
    else
        stores.push_back({int(id), num});
    return true;
}

BigNumber GamePlayDataHandler::GetStoreCoinNumById(parkObjIdEnum id) const
{
    const StoreCoinStorage* store = First(file.record.storeCoinStorages, &StoreCoinStorage::id, int(id));
    return store ? store->storeNum : BigNumber::ZERO;
}

BigNumber GamePlayDataHandler::GetMaxStorageCoinNum(parkObjIdEnum id) const
{
    switch (id) {
    case parkObjIdEnum::BuildingSkiLowBelt: return Property(id, BeltGuestMaxStoreCoin);
    case parkObjIdEnum::BuildingSkiHigh: return Property(id, CableMaxStoreCoin);
    case parkObjIdEnum::BuildingSnowSculpture: return Property(id, SnowSculptureStoreCoin);
    default: return IsDevice(id) ? Property(id, MaxStoreCoin) : BigNumber::ZERO;
    }
}

float GamePlayDataHandler::GetStoreCoinFillRate(parkObjIdEnum id) const
{
    BigNumber most = GetMaxStorageCoinNum(id);
    // A limit of 0 would be a division by zero, so such a place counts as empty. A store of 130
    // with a limit of 100 gives 1.3.
    return most == 0 ? 0 : (GetStoreCoinNumById(id) / most).GetFloatValue();
}

BigNumber GamePlayDataHandler::CollectStoreCoin(parkObjIdEnum id)
{
    // The rate of this moment counts, not the one in force when the guests paid: 150 stored coins
    // at a rate of 2 bring 300.
    BigNumber coins = GetStoreCoinNumById(id) * ParkProfitCalculateHelper::GetCurProfitRate();
    // The store is emptied only after the coins have been credited, so a failure leaves them
    // waiting there.
    if (!ItemDataHandler::instance->GainItem(ItemId::Coin, coins))
        return 0;
    if (StoreCoinStorage* store = First(file.record.storeCoinStorages, &StoreCoinStorage::id, int(id)))
        store->storeNum = 0;
    MainDataHandler::SaveLocalData();
    return coins;
}

BigNumber GamePlayDataHandler::GetWatchAdGetCoin() const
{
    // Grows through the year and starts again with the next: day 32 gives 32000 coins.
    return DateUtil::GetDayOfYear() * 1000;
}

// Pays the amount it is given and does not work it out again, so a change of day after the offer
// makes no difference.
void GamePlayDataHandler::WatchGetCoinAdComplete(BigNumber coins)
{
    ItemDataHandler::instance->GainItem(ItemId::Coin, coins);
    MainDataHandler::SaveLocalData();
}

// Call this before the zone is opened. The price is computed from the zones that are open at the
// moment of asking, so afterwards the old one can no longer be had.
void GamePlayDataHandler::RecordTicketPrice()
{
    ticketPriceCache = Property(parkObjIdEnum::None, PublicTicketPrice);
}

void GamePlayDataHandler::GetLastTicketPriceAndCurTicketPrice(BigNumber& lastPrice, BigNumber& curPrice) const
{
    lastPrice = ticketPriceCache;
    curPrice = Property(parkObjIdEnum::None, PublicTicketPrice);
}

void GamePlayDataHandler::GetAllItem9999()
{
    if (GameConfig::IsProd())
        return;
    const std::pair<int, int> ranges[] = {
        {51000, 51014}, {52300, 52312}, {52700, 52702}, {52800, 52800}, {53100, 53107}, {53200, 53204}, {53300, 53302}};
    // Both ends belong to the range; {52800, 52800} is a single item.
    for (auto [first, last] : ranges) {
        for (int id = first; id <= last; id++) {
            ItemDataHandler::instance->GainItem(id, 9999);
            if (first >= 53100)                         // sculptures go straight into the collection
                ItemDataHandler::instance->UseItem({id, 9999});
        }
    }
}

void GamePlayDataHandler::UnlockAllParkObj()
{
    if (GameConfig::IsProd())
        return;
    // These loops write to the record directly instead of going through the handlers' upgrade
    // methods, and they reach only the entries that the record already has.
    for (ZoneStorageModel& zone : file.record.zones)
        zone.isUnlock = true;
    for (BuildingStorageModel& building : file.record.buildings) {
        building.isUnlocked = true;
        for (PairIdLevel& pair : building.propertyLevelList)
            pair.level = BuildingConfigMgr::instance->GetPropertyMaxLevel(PropertyIdEnum(pair.id));
        // Has to follow the loop over the properties, so that the stars are counted from the
        // raised levels.
        BuildingDataHandler::CountStars(building);
    }
    for (DeviceStorageModel& device : file.record.devices) {
        device.isUnlock = true;
        device.level = DeviceConfigMgr::instance->GetDeviceMaxLevel(device.id);
    }
    for (const char* key : {"airPlane", "badBehaviour", "Order", "materialGather"})
        TutorialDataHandler::instance->RecordTutorialPass(key);
    ItemDataHandler::instance->GainItem(ItemId::Exp, 1066);
    for (int sculpture : {53102, 53105, 53106}) {
        ItemDataHandler::instance->GainItem(sculpture, 1);
        ItemDataHandler::instance->UseItem({sculpture, 1});
    }
    Outside::showToast("解锁所有东西");
    Outside::quit();
}

/*
 * Keeps the order board: draws orders at random, tracks which can be served and pays for them.
 * Init comes first, because the board lives in the saved state behind the storage pointer it sets.
 * Unlocking, a new day, a grown board, an expired deletion and a served order all lead to
 * FillUpCurOrders, which draws what is missing, refreshes the states through OnSecUpdate and
 * saves. Both order types end in Finish. A deleted order stays in the list as a placeholder until
 * its wait is over.
 */
#include "state/OrderSystemDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/GuestConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/OrderConfigMgr.h"
#include "core/RandomUtil.h"
#include "core/RedPointPos.h"
#include "core/WaiterConfigMgr.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/DayCounter.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/MaterialDataHandler.h"
#include "state/ShopDataHandler.h"

#include <algorithm>

namespace {

using Result = DataHandlerCallResult;
using EveryDayStorageKey::isOrderSystemUpdateToday, EveryDayStorageKey::orderSystemAdOrderWatchedTimesToday,
    EveryDayStorageKey::orderSystemDeleteOrderTimesToday;

constexpr int Wood = 51000, IdsEndAt = 100000;

float VipTimes() { return ShopDataHandler::instance->GetVipTimes(ShopVipItemIdEnum::PrivilegeDoubleOrderValue); }

bool IsDeleted(const Order& order) { return order.orderState == OrderStateEnum::Delete; }

// Seconds until a new order takes its place
int64_t GetRestSec(Order& deleted)
{
    // The cooldown is in minutes. At 20 minutes, an order deleted 300 seconds ago gives 20 * 60 -
    // 300 = 900; zero or less means that its place is free.
    return GameConfig::orderSystemGenerateNewOrderCd * 60 - Calendar::instance->Since(deleted.deleteOrderTimeSec);
}

// Its guest or one of its materials is unknown to this version
bool IsOfALaterVersion(const Order& order)
{
    return !GuestConfigMgr::instance->GetGuestConfigById(order.guestId)
        || std::ranges::any_of(order.needMaterials, [](const BigNumItemData& need) {
               return !MaterialConfigMgr::instance->GetMaterialConfigsById(need.itemId);
           });
}

BigNumItemData MinutesOfIncome(float minutes)
{
    return BigNumItemData::GetCoin(GamePlayDataHandler::instance->GetEveryMinuteProfit() * minutes);
}

}

void OrderSystemDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    haveCourier = false;
    std::erase_if(storage->curOrders, IsOfALaterVersion);
    // DrawQuality loops up to this value, and TryUpgradeCurMaxOrderQuality stops only when it
    // equals Difficulty, so a larger saved value would run past the last quality.
    storage->curMaxOrderQuality = std::min(storage->curMaxOrderQuality, OrderQualityEnum::Difficulty);
    End();                                              // removes the listeners of an earlier Init
    EventMgr::expChange.Add(*this, [this] { TryUnlockOrderSystem(); });
    EventMgr::unlockMaterialEvent.Add(*this, [this](int) {
        if (IsUnlockOrderSystem())
            FillUpCurOrders();
        else
            TryUnlockOrderSystem();
        // Comes after the filling, so orders drawn in this event still use the former top quality.
        // It also runs while the board is locked.
        TryUpgradeCurMaxOrderQuality();
    });
    EventMgr::courierStartEvent.Add(*this, [this] { haveCourier = false; });
    EventMgr::watchRewardAdTotalNumberTodayArrive.Add(*this, [this] { RemoveAdOrders(); });
    // A material order fixes its reward when it is drawn, with the VIP factor of that moment, so
    // those already on the board are raised here.
    EventMgr::deliverVipPrivilege.Add(*this, [this] {
        for (Order& order : storage->curOrders)
            order.rewardCoinValue.num *= VipTimes();
    });
}

bool OrderSystemDataHandler::IsUnlockOrderSystem() const { return storage->isUnlockOrderSystem; }
const std::vector<Order>& OrderSystemDataHandler::GetCurOrders() const { return storage->curOrders; }

void OrderSystemDataHandler::RenewDaily()
{
    // UpdateAllOrder sets the mark, so the first call of a day replaces the board and later calls
    // only fill gaps.
    if (IsUnlockOrderSystem())
        isOrderSystemUpdateToday.IsMarked() ? FillUpCurOrders() : UpdateAllOrder(false);
}

Result OrderSystemDataHandler::TryUnlockOrderSystem()
{
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    if (IsUnlockOrderSystem())
        return Result::GetFail("已经是解锁状态");
    if (!materials.IsUnlockMaterialSystem() || !materials.IsMaterialZoneUnlock(MaterialZoneIdEnum::GlacierForest))
        return Result::GetFail("第一个材料区域未解锁");
    if (!ItemDataHandler::instance->IsExpEnough(GameConfig::orderSystemUnlockNeedExp))
        return Result::GetFail("经营值不够");
    // Set before the event is raised, so that listeners find the system unlocked and its orders in
    // place. This first board has no advert orders.
    storage->isUnlockOrderSystem = true;
    UpdateAllOrder(true);
    EventMgr::unlockOrderSystemEvent.Raise();
    return Result::GetSucc("订单系统解锁成功");
}

// One step at a time: when the first material that only the next quality asks for is unlocked.
void OrderSystemDataHandler::TryUpgradeCurMaxOrderQuality()
{
    if (storage->curMaxOrderQuality == OrderQualityEnum::Difficulty)
        return;
    auto next = OrderQualityEnum(int(storage->curMaxOrderQuality) + 1);
    if (!MaterialDataHandler::instance->IsMaterialUnlock(
            OrderConfigMgr::instance->GetFirstMaterialIdOfOrderQuality(next)))
        return;
    storage->curMaxOrderQuality = next;
    MainDataHandler::SaveLocalData();
}

// ---- the board

int OrderSystemDataHandler::GetCurMaxOrderNum() const
{
    return OrderConfigMgr::instance->GetOrderNumByUnlockedMaterialNum(
        MaterialDataHandler::instance->GetUnlockedMaterialNum());
}

// The pointer leads into the vector of orders: changes through it reach the saved state, and it
// must not be used after orders were added or erased. Null when no order has the id.
Order* OrderSystemDataHandler::Find(int id) const
{
    return First(storage->curOrders, &Order::id, id);
}

bool OrderSystemDataHandler::HaveCompleteStateOrderInCurOrders() const
{
    return std::ranges::count(storage->curOrders, OrderStateEnum::Complete, &Order::orderState) > 0;
}

bool OrderSystemDataHandler::IsAllMaterialEnoughInOrder(const Order& order) const
{
    return ItemDataHandler::instance->CheckIsItemsEnough(order.needMaterials);
}

int OrderSystemDataHandler::GetClosestMaterialIdOfOrderNeed(const Order& order) const
{
    BigNumber least = 99999;
    int closest = -1;
    for (const BigNumItemData& need : order.needMaterials) {
        // Starts at minus the stock and adds each need for the same material, because an order may
        // list one material twice. With needs of 3 and 4 and a stock of 5, the lack is 2. On a tie
        // the material listed first wins.
        BigNumber lack = BigNumber::ZERO - ItemDataHandler::instance->GetItemNum(need.itemId);
        for (const BigNumItemData& other : order.needMaterials)
            if (other.itemId == need.itemId)
                lack += other.num;
        if (lack > 0 && lack < least) {
            least = lack;
            closest = need.itemId;
        }
    }
    return closest;
}

int64_t OrderSystemDataHandler::GetRestTimeWaitForGenerateNewOrderById(int id) const
{
    Order* order = Find(id);
    return order && IsDeleted(*order) ? std::max<int64_t>(GetRestSec(*order), 0) : -1;
}

void OrderSystemDataHandler::OnSecUpdate()
{
    auto isOver = [](Order& order) { return IsDeleted(order) && GetRestSec(order) <= 0; };
    if (std::erase_if(storage->curOrders, isOver) > 0) {
        // FillUpCurOrders calls this method again. By then the expired orders are gone, so the
        // inner call goes on to the states and the red point, and this one can stop.
        FillUpCurOrders();
        return;
    }
    // States are worked out anew each time, so a complete order falls back when its materials were
    // spent elsewhere. Deleted orders are left out, since a new state would end their wait.
    for (Order& order : storage->curOrders)
        if (order.orderType == OrderTypeEnum::Material && !IsDeleted(order))
            order.orderState =
                IsAllMaterialEnoughInOrder(order) ? OrderStateEnum::Complete : OrderStateEnum::UnComplete;
    bool isReady = HaveCompleteStateOrderInCurOrders();
    (isReady ? EventMgr::RedPointShowEvent : EventMgr::RedPointClearEvent).Raise(RedPointPos::OrderComplete);
}

void OrderSystemDataHandler::UpdateAdOrdersProfit()
{
    for (Order& order : storage->curOrders)
        if (order.orderType == OrderTypeEnum::Ad)
            order.rewardCoinValue = MinutesOfIncome(GameConfig::orderSystemAdOrderRewardCoefficientLowerBound);
}

void OrderSystemDataHandler::SetOrderCenterPoint(int id, Vec2 point)
{
    if (Order* order = Find(id))
        order->centerPoint = point;
    MainDataHandler::SaveLocalData();
}

void OrderSystemDataHandler::UpdateAllOrder(bool closeAdOrderGenerate)
{
    storage->curOrders.clear();
    FillUpCurOrders(closeAdOrderGenerate);
    isOrderSystemUpdateToday.Mark();
}

void OrderSystemDataHandler::FillUpCurOrders(bool closeAdOrderGenerate)
{
    // Deleted orders count here, which keeps their places empty. Orders are added one by one
    // because GenerateOneNewOrder looks at those already on the board. A board above the maximum
    // is not cut.
    while (int(storage->curOrders.size()) < GetCurMaxOrderNum())
        storage->curOrders.push_back(GenerateOneNewOrder(closeAdOrderGenerate));
    OnSecUpdate();
    MainDataHandler::SaveLocalData();
}

void OrderSystemDataHandler::RemoveAdOrders()
{
    if (!IsUnlockOrderSystem())
        return;
    std::erase_if(storage->curOrders, [](const Order& order) { return order.orderType == OrderTypeEnum::Ad; });
    FillUpCurOrders();
}

// ---- a new order

Order OrderSystemDataHandler::GenerateOneNewOrder(bool closeAdOrderGenerate)
{
    Order order;
    // Ids go round: after 99999 comes 0. The counter is part of the saved state.
    order.id = storage->newestOrderId = (storage->newestOrderId + 1) % IdsEndAt;
    order.guestId = RandomUtil::RandomInList(GuestDataHandler::instance->GetUnlockedGuestList());
    // No advert order is drawn when the caller forbids it, when one is on the board already, even
    // a deleted one, or when a daily limit is reached.
    bool isClosed = closeAdOrderGenerate
        || std::ranges::count(storage->curOrders, OrderTypeEnum::Ad, &Order::orderType) > 0
        || orderSystemAdOrderWatchedTimesToday.IsUsedUp() || !AdDataHandler::CanWatchRewardAdToday();
    // The drawn index is cast to OrderTypeEnum, so the weights must stand in the order of its
    // values, advert first. The weights 0 and 1 leave only material orders.
    std::vector<int> weights = {GameConfig::orderSystemAdOrderWeight, GameConfig::orderSystemMaterialOrderWeight};
    if (isClosed)
        weights = {0, 1};
    order.orderType = OrderTypeEnum(RandomUtil::GetIndexByInputWeight(weights));
    order.orderType == OrderTypeEnum::Ad ? FillAdOrder(order) : FillMaterialOrder(order);
    return order;
}

void OrderSystemDataHandler::FillAdOrder(Order& order) const
{
    order.rewardCoinValue = MinutesOfIncome(GameConfig::orderSystemAdOrderRewardCoefficientLowerBound);
    order.waiterId = RandomUtil::RandomInList(WaiterConfigMgr::instance->GetAllWaiterIdList());
}

// No quality may take more than half of the board.
OrderQualityEnum OrderSystemDataHandler::DrawQuality() const
{
    std::vector<int> weights;
    for (int i = 0; i <= int(storage->curMaxOrderQuality); i++) {
        auto quality = OrderQualityEnum(i);
        auto count = std::ranges::count_if(storage->curOrders, [&](const Order& order) {
            return order.orderType == OrderTypeEnum::Material && order.orderQuality == quality;
        });
        auto rows = OrderConfigMgr::instance->GetAllOrderMaterialTypeConfigsInOrderQuality(quality);
        // Half is rounded down: on a board of 5, two orders of a quality, deleted ones included,
        // rule out a third. The weight of a quality is read from its first row.
        weights.push_back(count >= GetCurMaxOrderNum() / 2 || rows.empty() ? 0 : rows[0]->orderQualityWeights);
    }
    return OrderQualityEnum(RandomUtil::GetIndexByInputWeight(weights));
}

// An order pays for the time that one of each material takes, however many it asks for.
void OrderSystemDataHandler::FillMaterialOrder(Order& order) const
{
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    order.orderQuality = DrawQuality();
    int seconds = 0;
    for (const OrderMaterialTypeConfig* row :
        OrderConfigMgr::instance->GetAllOrderMaterialTypeConfigsInOrderQuality(order.orderQuality)) {
        std::vector<int> candidates = row->materialIdRange;
        std::erase_if(candidates, [&](int id) { return !materials.IsMaterialUnlock(id); });
        int id = candidates.empty() ? Wood : RandomUtil::RandomInList(candidates);
        const MaterialConfig* material = MaterialConfigMgr::instance->GetMaterialConfigsById(id);
        int pits = materials.GetUnlockedMaterialPitNum(material->zoneId);
        int count = Random::Range(row->materialNumRange[0].For(pits), row->materialNumRange[1].For(pits) + 1);
        // Put in front, so the needs stand in reverse order of the rows. Two rows can give the
        // same material; their needs are not merged.
        order.needMaterials.insert(order.needMaterials.begin(), {id, count});
        seconds += material->productSec;
    }
    float profit = GamePropertyMgr::instance->TryGetPropertyValue(
        parkObjIdEnum::OrderCart, PropertyIdEnum::OrderProfitPercent, 1.f);
    // A profit property of zero or less counts as 1, so it cannot wipe out the reward. Materials
    // that take 90 seconds together, with profit 1 and VIP times 2, pay 1.5 * 1 * 2 = 3 minutes of
    // income.
    order.rewardCoinValue = MinutesOfIncome(float(seconds) / 60 * (profit > 0 ? profit : 1) * VipTimes());
}

// ---- deleting

// A deleted order keeps its place on the board for 20 minutes.
Result OrderSystemDataHandler::TryDeleteOrder(int id)
{
    if (!CanDeleteOrderToday())
        return Result::GetFail("showToast_DeleteOrderReachedMax");
    Order* order = Find(id);
    if (!order || IsDeleted(*order))
        return Result::GetFail("当前订单列表中没有此订单");
    order->orderState = OrderStateEnum::Delete;
    order->deleteOrderTimeSec = Calendar::instance->Now();
    orderSystemDeleteOrderTimesToday.Add();
    AnalysisMgr::LogEvent("GamePlay_DeleteOrder");
    OnSecUpdate();
    MainDataHandler::SaveLocalData();
    return Result::GetSucc("订单删除成功");
}

bool OrderSystemDataHandler::CanDeleteOrderToday()
{
    return !orderSystemDeleteOrderTimesToday.IsUsedUp();
}

// ---- serving

Result OrderSystemDataHandler::TryRewardAdOrder(int id)
{
    const Order* order = Find(id);
    if (!order || IsDeleted(*order))
        return Result::GetFail("当前订单列表中没有此订单");
    if (order->orderType != OrderTypeEnum::Ad)
        return Result::GetFail("订单类型错误");
    // The pointer into the board is used until the call of Finish, so nothing may add or erase
    // orders before then, as RemoveAdOrders would.
    HeldEvents untilDone;
    orderSystemAdOrderWatchedTimesToday.Add();
    return Finish(id, order->rewardCoinValue);
}

Result OrderSystemDataHandler::TryRewardMaterialOrder(int id, bool isDouble)
{
    const Order* order = Find(id);
    if (!order || IsDeleted(*order))
        return Result::GetFail("当前订单列表中没有此订单");
    if (order->orderType != OrderTypeEnum::Material)
        return Result::GetFail("订单类型错误");
    // Checked before anything is spent, so a refused reward costs no materials. Guest experience
    // and coins follow only after the spending has succeeded.
    const BigNumItemData reward = order->rewardCoinValue;
    if (!ItemDataHandler::CanGain(reward))
        return Result::GetFail("showToast_Error");
    HeldEvents untilDone;
    if (!ItemDataHandler::instance->SpendItem(order->needMaterials))
        return Result::GetFail("showToast_RewardOrderFail");
    GuestDataHandler::instance->TryGainExp(order->guestId, GameConfig::orderSystemGuestGetExp);
    if (isDouble)                                       // separately: late in the game the doubled sum would be refused
        ItemDataHandler::instance->GainItem(reward);
    return Finish(id, reward);
}

Result OrderSystemDataHandler::Finish(int id, const BigNumItemData& reward)
{
    // TryRewardAdOrder passes a reference to the reward inside the order itself, so it must be
    // paid out before the order is erased.
    ItemDataHandler::instance->GainItem(reward);
    std::erase_if(storage->curOrders, [id](const Order& order) { return order.id == id; });
    storage->orderFinishedTimes++;
    haveCourier = true;
    AnalysisMgr::LogEvent("GamePlay_CompleteOrder");
    HeldEvents::Tell(EventMgr::rewardOrder);
    // Also saves, so payment, removal and the new order are stored together.
    FillUpCurOrders();
    return Result::GetSucc();
}

#pragma once

#include "core/FeatureStorageModels.h"
#include "engine/Owner.h"
#include "state/DataHandlerCallResult.h"

#include <vector>

struct GamePlayStorageModel;

// The order board. Guests ask for materials and pay with coins; one order at a time is paid for by watching an advert.
// An order that is served makes room for a new one, and every day begins with new orders. The player can tear off an
// unwanted order; the next one comes 20 minutes later. The board grows with the materials.
class OrderSystemDataHandler : public Owner
{
public:
    static inline OrderSystemDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);
    void RenewDaily();                                  // for whenever a new day may have begun: if so, replaces all orders

    bool IsUnlockOrderSystem() const;
    int GetCurMaxOrderNum() const;

    // Valid until the next change. Orders that were torn off keep their places in the list.
    const std::vector<Order>& GetCurOrders() const;
    const Order* GetOrderById(int id) const { return Find(id); }
    bool HaveCompleteStateOrderInCurOrders() const;
    bool IsAllMaterialEnoughInOrder(const Order& order) const;
    int GetClosestMaterialIdOfOrderNeed(const Order& order) const;      // the one with fewest missing; -1: nothing is missing

    void OnSecUpdate();                                 // updates the red point and which orders can be served; adds new orders
    void UpdateAdOrdersProfit();                        // sets their pay by the current income
    void SetOrderCenterPoint(int id, Vec2 point);       // its place on the board

    DataHandlerCallResult TryDeleteOrder(int id);
    static bool CanDeleteOrderToday();
    int64_t GetRestTimeWaitForGenerateNewOrderById(int id) const;       // seconds; -1: it was not torn off
    void UpdateAllOrder(bool closeAdOrderGenerate = false);             // a whole new board

    DataHandlerCallResult TryRewardAdOrder(int id);
    DataHandlerCallResult TryRewardMaterialOrder(int id, bool isDouble);

    bool HaveCourier() const { return haveCourier; }    // an order was served, and its courier has not left yet

private:
    Order* Find(int id) const;
    DataHandlerCallResult TryUnlockOrderSystem();
    void TryUpgradeCurMaxOrderQuality();
    void FillUpCurOrders(bool closeAdOrderGenerate = false);
    void RemoveAdOrders();

    Order GenerateOneNewOrder(bool closeAdOrderGenerate);
    void FillAdOrder(Order& order) const;
    void FillMaterialOrder(Order& order) const;
    OrderQualityEnum DrawQuality() const;
    DataHandlerCallResult Finish(int id, const BigNumItemData& reward);

    GamePlayStorageModel* storage = nullptr;
    bool haveCourier = false;
};

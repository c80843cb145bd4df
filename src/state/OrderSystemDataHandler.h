#pragma once

#include "core/FeatureStorageModels.h"
#include "engine/Owner.h"
#include "state/DataHandlerCallResult.h"

#include <vector>

struct GamePlayStorageModel;

// The order board. Guests ask for materials and pay with coins; one order at a time is paid for by watching an advert.
// Who is served makes room for a new order, and every day begins with new ones. An order that nobody likes can be torn
// off; the next one comes 20 minutes later. The board grows with the materials.
class OrderSystemDataHandler : public Owner
{
public:
    static inline OrderSystemDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);
    void RenewDaily();                                  // whenever a day may have begun: then all orders are new

    bool IsUnlockOrderSystem() const;
    int GetCurMaxOrderNum() const;

    // Good until the next change. Those torn off keep their places among them.
    const std::vector<Order>& GetCurOrders() const;
    const Order* GetOrderById(int id) const { return Find(id); }
    bool HaveCompleteStateOrderInCurOrders() const;
    bool IsAllMaterialEnoughInOrder(const Order& order) const;
    int GetClosestMaterialIdOfOrderNeed(const Order& order) const;      // of which least is missing; -1: nothing is

    void OnSecUpdate();                                 // whether orders can be served, their red point, and new ones
    void UpdateAdOrdersProfit();                        // they pay by the income of the moment
    void SetOrderCenterPoint(int id, Vec2 point);       // its place on the board

    DataHandlerCallResult TryDeleteOrder(int id);
    static bool CanDeleteOrderToday();
    int64_t GetRestTimeWaitForGenerateNewOrderById(int id) const;       // seconds; -1: it was not torn off
    void UpdateAllOrder(bool closeAdOrderGenerate = false);             // a whole new board

    DataHandlerCallResult TryRewardAdOrder(int id);
    DataHandlerCallResult TryRewardMaterialOrder(int id, bool isDouble);

    bool HaveCourier() const { return haveCourier; }    // something was delivered, and nobody has left with it yet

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

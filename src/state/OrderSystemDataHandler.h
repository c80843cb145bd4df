#pragma once

#include "core/GamePlayStorageModel.h"
#include "engine/Owner.h"
#include "state/DataHandlerCallResult.h"

#include <vector>

// The order board. Guests ask for materials and pay with coins; one order at a time is paid for by watching an advert.
// Who is served makes room for a new order, and every day begins with new ones. The board grows with the materials.
class OrderSystemDataHandler : public Owner
{
public:
    static inline OrderSystemDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);
    void RenewDaily();                                  // at a start of the game: the first one of the day

    bool IsUnlockOrderSystem() const { return storage->isUnlockOrderSystem; }
    int GetOrderFinishedTimes() const { return storage->orderFinishedTimes; }
    int GetCurMaxOrderNum() const;

    const std::vector<Order>& GetCurOrders() const { return storage->curOrders; }   // good until the next change
    const Order* GetOrderById(int id) const { return Find(id); }
    bool HaveCompleteStateOrderInCurOrders() const;
    bool IsAllMaterialEnoughInOrder(const Order& order) const;
    int GetClosestMaterialIdOfOrderNeed(const Order& order) const;      // of which least is missing; -1: nothing is

    void OnSecUpdate();                                 // whether orders can be served, and their red point
    void UpdateAdOrdersProfit();                        // they pay by the income of the moment
    void SetOrderCenterPoint(int id, Vec2 point);       // its place on the board

    DataHandlerCallResult TryRewardAdOrder(int id);
    DataHandlerCallResult TryRewardMaterialOrder(int id, bool isDouble);

    bool HaveCourier() const { return haveCourier; }    // something was delivered, and nobody has left with it yet
    void CleanCourier() { haveCourier = false; }

private:
    Order* Find(int id) const;
    DataHandlerCallResult TryUnlockOrderSystem();
    void TryUpgradeCurMaxOrderQuality();
    void UpdateAllOrder(bool closeAdOrderGenerate);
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

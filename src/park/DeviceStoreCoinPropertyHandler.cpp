#include "park/DeviceStoreCoinPropertyHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "effects/EffectMgr.h"
#include "engine/Node.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "park/SceneProgressBubble.h"
#include "state/AnalysisMgr.h"
#include "state/GamePlayDataHandler.h"
#include "state/ResidentAdDataHandler.h"

using enum parkObjIdEnum;

namespace {

// Where the bubbles stand, from the foot of the object: beside what it carries on its roof.
constexpr struct { parkObjIdEnum id; Vec2 at; } Stores[] = {
    {BuildingSkiLowBelt, {-.6f, 2.4f}}, {BuildingSkiHigh, {0, 3}}, {BuildingSnowSculpture, {.4f, 2.9f}},
    {WestFoodShop, {-.9f, 2.5f}}, {ChineseFoodShop, {-.9f, 2.5f}}, {DrinkShop, {-.9f, 2.5f}}, {DessertsShop, {-.9f, 2.5f}},
    {VendingMachine1, {-.75f, 1.6f}}, {VendingMachine2, {.75f, 1.6f}}};

}

void DeviceStoreCoinPropertyHandler::AddAll()
{
    for (auto [id, at] : Stores)
        if (ParkObject* object = FindParkObject(id)) {
            SceneProgressBubble& bubble = SceneProgressBubble::Create(*object, at, "coin");
            bubble.GetNode().Add<DeviceStoreCoinPropertyHandler>(bubble, id);
        }
}

DeviceStoreCoinPropertyHandler::DeviceStoreCoinPropertyHandler(SceneProgressBubble& bubble, parkObjIdEnum id)
    : progressBubble(bubble), id(id)
{
    interactCompleteEvent.Add(*this, [this](parkObjIdEnum object, BigNumber) {
        if (object == this->id)
            TryShowProgressBubble();
    });
    EventMgr::hotSellStateChange.Add(*this, [this](bool) { TryShowProgressBubble(); });
    bubble.click.Add(*this, [this] { OnClick(); });
    TryShowProgressBubble();
}

void DeviceStoreCoinPropertyHandler::TryShowProgressBubble()
{
    float fill = GamePlayDataHandler::instance->GetStoreCoinFillRate(id);
    if (fill > GameConfig::storeCoinOverHeadShowRate)
        progressBubble.Show(fill);
    else
        progressBubble.Hide();
}

void DeviceStoreCoinPropertyHandler::OnClick()
{
    BigNumber coins = GamePlayDataHandler::instance->CollectStoreCoin(id);
    if (coins == 0)
        return;
    if (id == VendingMachine1)
        AnalysisMgr::LogEvent("GamePlay_PickUpCoinFromVendingMachine1");
    else if (id == BuildingSkiLowBelt)
        AnalysisMgr::LogEvent("GamePlay_PickUpCoinFromLowSkiRoad");
    Vec2 place = progressBubble.GetNode().GetWorldPosition();
    EffectMgr& effects = *EffectMgr::instance;
    effects.PlayGetCoinEffect(place);
    effects.PlayGetCoinTextEffect(place, coins, ResidentAdDataHandler::instance->GetProfitTimes());
    effects.PlayFlyCoinToCoinUIEffect(place + Vec2{0, .9f});
    progressBubble.Hide();
}

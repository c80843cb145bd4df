/*
 * Puts a bubble over park objects that keep coins and ties the two together. AddAll creates the
 * bubble and hangs the handler on the bubble's own node; the handler asks GamePlayDataHandler for
 * the fill rate when a guest has finished there or the hot sale changes, and shows or hides the
 * bubble. A tap collects the coins and starts the effects. The handler holds no amount itself.
 */
#include "park/DeviceStoreCoinPropertyHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/ParkObjects.h"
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

// Where the bubble floats, from the foot of the object: beside whatever is on the roof.
Vec2 PlaceOfBubble(const ParkObject& object)
{
    const MapThing& thing = object.GetThing();
    switch (parkObjIdEnum(thing.object)) {
    case BuildingSkiLowBelt: return {-.6f, 2.75f};
    case BuildingSkiHigh: return {0, 3};
    case BuildingSnowSculpture: return {.4f, 3.2f};
    case VendingMachine1: return {-.75f, 1.6f};
    case VendingMachine2: return {.75f, 1.6f};
    default: break;                                     // a stall: above its chimney
    }
    auto& footprints = ParkMap::Get().footprints;
    // A drawing without a footprint counts as having height 0, which gives .4; a height of 2 gives
    // 2.4. The check comes first because at() throws on a missing key.
    return {-.4f, .4f + (footprints.contains(thing.drawing) ? footprints.at(thing.drawing).height : 0)};
}

}

void DeviceStoreCoinPropertyHandler::AddAll()
{
    for (const ParkObjectKind& kind : GetParkObjectKinds()) {
        // Kinds that keep no coins and objects missing from the park both end up null and are
        // skipped.
        ParkObject* object = kind.keepsCoins ? FindParkObject(kind.id) : nullptr;
        if (!object)
            continue;
        SceneProgressBubble& bubble = SceneProgressBubble::Create(*object, PlaceOfBubble(*object), "coin");
        bubble.GetNode().Add<DeviceStoreCoinPropertyHandler>(bubble, kind.id);
    }
}

DeviceStoreCoinPropertyHandler::DeviceStoreCoinPropertyHandler(SceneProgressBubble& bubble, parkObjIdEnum id)
    : progressBubble(bubble), id(id)
{
    interactCompleteEvent.Add(*this, [this](parkObjIdEnum object, BigNumber) {
        // The constructor's parameter hides the member of the same name, hence this->id.
        if (object == this->id)
            TryShowProgressBubble();
    });
    EventMgr::hotSellStateChange.Add(*this, [this](bool) { TryShowProgressBubble(); });
    bubble.click.Add(*this, [this] { OnClick(); });
    // Coins may be stored already, so the bubble doesn't wait for the first event.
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
    // Nothing collected means no effects, and the bubble stays as it is.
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

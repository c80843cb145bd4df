/*
 * Runs a cycle over one building: ShowRing springs out the offers, Buy makes the purchase,
 * ShowBought plays its effects and then either brings a new ring or leaves. It starts with the
 * ring, or with ShowBought if something was bought before the canvas opened. `isAnswered` blocks
 * purchases and leaving by a tap while effects play or the canvas fades, and `cameAt` blocks taps
 * on the veil until the ring is complete. Effects and the end of ShowRing wait for the camera,
 * while Tick keeps the ring over the building.
 */
#include "ui/QuickUpdateCanvas.h"

#include "core/BuildingConfigMgr.h"
#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "kit/AudioMgr.h"
#include "kit/Lists.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "park/CameraFocusMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/AnalysisMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/GameUI.h"
#include "ui/PriceWatch.h"
#include "ui/WindowMgr.h"

#include <algorithm>
#include <cmath>

namespace {

// Seconds without a press after which a ring that follows a purchase leaves by itself.
constexpr float Patience = 6;
constexpr float Aside = 80;                             // from the middle: farther out the widest ring would leave the screen

// A fan over the building, from left to right.
Vec2 PlaceInRing(int index, int count, float distance)
{
    // Dividing by count + 1 keeps the outer buttons off the horizontal: three stand at 135, 90 and
    // 45 degrees, which at a distance of 230 is about {-163, 163}, {0, 230} and {163, 163}.
    float angle = Pi * float(count - index) / float(count + 1);
    return Vec2{std::cos(angle), std::sin(angle)} * distance;
}

Cost PriceOf(const BuildingUpgradeConfig& next) { return {next.GetUnlockCoinItemData()->num, next.needExp}; }

bool TryBuy(parkObjIdEnum building, PropertyIdEnum property)
{
    // The attempt itself decides; a refusal brings its own text for the toast. Callers go on to
    // the effects only after true.
    DataHandlerCallResult result = BuildingDataHandler::instance->TryUpgrade(building, property);
    if (!result) {
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::NoEnoughResWhenUpgrade);
        LogError("建筑升级失败!");
        WindowMgr::instance->ShowToast(result.GetText());
        return false;
    }
    EventMgr::onShowUpgradeEffect.Raise();
    return true;
}

// Lifts the building above the veil, with all its parts
std::vector<Lift> LiftBuilding(parkObjIdEnum building)
{
    std::vector<Lift> lifted;
    // The first part number without an object ends the search, so the parts have to be numbered
    // from 0 without a gap.
    for (int part = 0; ParkObject* object = FindParkObject(building, part); part++)
        lifted.emplace_back(object->GetNode(), UIOrder::Park);
    return lifted;
}

}

void FocusOnUpdateBuilding(parkObjIdEnum building, PropertyIdEnum bought)
{
    // Also true while an old canvas fades out, since `instance` is cleared only when its node is
    // destroyed.
    if (QuickUpdateCanvas::instance)
        return;
    WindowMgr::instance->ClearToasts();                 // they would cover the buttons
    IgnoreQuickTaps();
    Scene::instance->Build([building, bought] {
        Cover(GameUI::instance->page, "QuickUpdateCanvas").Add<QuickUpdateCanvas>(building, bought);
    });
}

void BuyProperty(parkObjIdEnum building, PropertyIdEnum property)
{
    // After a refusal the camera stays where it is; TryBuy has already shown the reason.
    if (TryBuy(building, property))
        FocusOnUpdateBuilding(building, property);
}

void QuickUpdateCanvas::Woken()
{
    hold = PageHold(GetNode());
    veil = &AddVeil(GetNode());
    veil->Get<Touchable>()->click.Add(*this, [this] {
        // Without `cameAt` the ring is still coming out, and a tap then is ignored.
        if (isAnswered || !cameAt || !MeansToLeave(*cameAt))
            return;
        IgnoreQuickTaps();
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::Close);
        Leave();
    });
    Input::instance->anyPress.Add(*this, [this](Vec2) {
        // A ring that opened without a purchase has no time limit, so a press has nothing to
        // prolong there.
        if (bought != PropertyIdEnum::None && !isAnswered)
            LeaveLater();
    });
    Clock::instance->StopTweens(*veil);                 // dark before the veil of a closing window has gone
    FadeTo(*veil, 1, .15f);
    constexpr float WindowCloses = .23f;                // until then the building would lie over the window
    Clock::instance->After(*this, bought == PropertyIdEnum::None ? 0 : WindowCloses, [this] { lifted = LiftBuilding(building); });
    ring = &GetNode().AddChild("ring");
    ring->sorting = On(Layer::UI, UIOrder::OverPark);
    CameraFocusMgr::instance->FocusOn(building);
    // Gives the ring its place before the first button is added to it.
    Tick(0);
    if (bought == PropertyIdEnum::None)
        ShowRing();
    else
        ShowBought(Delivery(Purse::Exp));
}

// The ring stays over its building while the camera is on its way.
void QuickUpdateCanvas::Tick(float)
{
    MapFocus focus = *CameraFocusMgr::GetFocusItemDataById(building);
    ring->position = Camera::instance->WorldToCanvas(focus.at + focus.offset);
    // Holds x only, y follows the building: at x = 130 the ring stands at 80.
    ring->position.x = std::clamp(ring->position.x, -Aside, Aside);
}

std::vector<PropertyIdEnum> QuickUpdateCanvas::GetOffers() const
{
    std::vector<PropertyIdEnum> offers = BuildingConfigMgr::instance->GetBuildingConfig(building)->canUpgradeProperty;
    // Concerns only rings after a purchase; one that opens without a purchase still has this
    // offer. `offers` is a copy, so the config keeps its list.
    if (bought != PropertyIdEnum::None && !TutorialDataHandler::instance->CheckHasSkiLowBeltLineUpTutorialPass())
        std::erase(offers, PropertyIdEnum::BeltGuestNum);           // the first one is sold in its tutorial
    return offers;
}

Routine QuickUpdateCanvas::ShowRing()
{
    // Closes the veil to taps again for a ring that follows an earlier one.
    cameAt.reset();
    std::vector<PropertyIdEnum> properties = GetOffers();
    for (size_t i = 0; i < properties.size(); i++) {
        Scene::instance->Build([&] {
            // Four buttons stand 36 degrees apart. At 260 that is about 161 from middle to middle,
            // at 230 only 142, with buttons 130 wide.
            AddProperty(properties[i], PlaceInRing(int(i), int(properties.size()), properties.size() > 3 ? 260 : 230));
        });
        co_await Seconds(.05f);
    }
    co_await CameraFocusMgr::instance->CameraFocusComplete();
    co_await Seconds(.15f);                             // the last button is still on its way
    cameAt = Clock::instance->Now();
}

void QuickUpdateCanvas::AddProperty(PropertyIdEnum property, Vec2 place)
{
    const BuildingDataHandler& buildings = *BuildingDataHandler::instance;
    const BuildingUpgradeConfig* next = buildings.GetPropertyNextUpgradeConfig(building, property);
    const BuildingUpgradeDescConfig* line = BuildingConfigMgr::instance->GetBuildingUpgradeDescConfig(property);
    std::string icon = PathConfig::QuickUpdateBuildingPropertyIconImageLoadPath + ("icon_" + GetPropertyIconName(property));
    std::string level = "Lv." + std::to_string(buildings.GetBuildingPropertyLevel(building, property));

    Node& node = Put(*ring, {}, {130, 213}, NameOf(property));          // as wide as there is room beside the others
    Button& picture = PutRound(node, PictureFor(icon), {65, 56}, {.text = level, .scale = 1.25f});
    PutText(node, line ? GetText(line->quickUpgradeDesc) : "", {65, 138}, 144, OnColour(22));
    if (next) {
        Button& price = PutButton(node, {}, {65, 182}, 130, 62);
        // A tap on the picture counts as one on the price, with the same check and the same
        // toasts.
        picture.click.Add(price, [&price] { price.click.Raise(); });
        WidenToRow(price);
        SellOn(price, {PriceOf(*next), "ShowToast_NoEnoughExp_ToUpdate", "ShowToast_NoEnoughCoin_ToUpdate",
                       [this, property] { Buy(property); }});
    } else {
        picture.GetNode().alpha = .6f;
        PutPill(node, GetText("UI_MainPage_QuickUpdate_Max"), {65, 176}, {.size = 20});
        picture.click.Add(picture, [] { WindowMgr::instance->ShowToast(GetText("showToast_MaxLevel")); });
        WidenToRow(picture);
    }
    Pop(node);
    MoveLocalTo(node, place, .4f, {.ease = Ease::OutBack});
}

void QuickUpdateCanvas::Buy(PropertyIdEnum property)
{
    if (isAnswered || !TryBuy(building, property))
        return;
    // Set before ShowBought, which takes the picture that flies from it; GetOffers and the press
    // handler read it later.
    bought = property;
    AnalysisMgr::LogEvent("GamePlay_QuickUpgradeSuccess");
    ShowBought(Delivery(Purse::Exp));
}

Routine QuickUpdateCanvas::ShowBought(Delivery shields)
{
    isAnswered = true;
    // Otherwise a wait begun under the last ring could end the canvas in the middle of the
    // effects.
    leaving.Stop();
    FadeTo(*ring, 0, .15f);
    co_await CameraFocusMgr::instance->CameraFocusComplete();
    EffectMgr& effects = *EffectMgr::instance;
    Vec2 place = CameraFocusMgr::GetFocusItemDataById(building)->at;
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
    effects.PlayFlyPropertyImageEffect(bought, place);
    co_await effects.PlayBuildingFiveStarEffect(place, BuildingDataHandler::instance->GetBuildingStarNum(building));
    effects.PlayFlyExpToExpUIEffect(std::move(shields));
    // A new ring is worth showing only if the player can pay for at least one offer. A property at
    // its highest level has no next config and doesn't count.
    if (std::ranges::none_of(GetOffers(), [this](PropertyIdEnum property) {
            auto next = BuildingDataHandler::instance->GetPropertyNextUpgradeConfig(building, property);
            return next && PriceOf(*next).GetLack().empty();
        })) {
        Leave();
        co_return;
    }
    // The old buttons go while the ring is still invisible; ShowRing then builds new ones with the
    // new levels and prices.
    Empty(*ring);
    ring->alpha = 1;
    isAnswered = false;
    LeaveLater();
    ShowRing();
}

void QuickUpdateCanvas::LeaveLater()
{
    // Stopping the earlier call first makes this a restart: only the latest wait can end the
    // canvas.
    leaving.Stop();
    leaving = Clock::instance->After(*this, Patience, [this] { Leave(); });
}

void QuickUpdateCanvas::Leave()
{
    // Never reset from here on, so neither a press nor a purchase can interfere during the fade.
    // The page is released at once, the node goes .2 seconds later.
    isAnswered = true;
    leaving.Stop();
    hold.Release();
    GetNode().takesTaps = false;
    FadeTo(GetNode(), 0, .2f)->then = [this] { GetNode().Destroy(); };
}

Button* QuickUpdateCanvas::GetItem(PropertyIdEnum property) const
{
    // Found by the names in the tree, so renaming a property's node or its price button breaks
    // this. It is also null while the ring is empty or that button hasn't been added yet.
    Node* price = ring->Find(NameOf(property) + "/button");
    return price ? price->Get<Button>() : nullptr;
}

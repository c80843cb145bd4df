/*
 * Shows the pits of one material zone and lets the player start, collect and finish work in them.
 * Build makes the lasting nodes once, a slot for each pit and each material, and then ties Refresh
 * to the events that can change them. Taps only call MaterialDataHandler; the window is drawn
 * again from the data, not from what was tapped. Between events a tick each second updates the
 * time left and looks for changes that no event here reports. The button for finishing at once
 * changes its kind with the lesson, the adverts left today and whether anything is at work.
 */
#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Moves.h"
#include "engine/Numbers.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "materials/MaterialGatherMgr.h"
#include "park/ParkObject.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/MaterialDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/Offer.h"
#include "ui/PriceWatch.h"
#include "ui/TopBar.h"
#include "ui/WindowBase.h"

#include <cmath>
#include <utility>

namespace {

using enum MaterialPitStateEnum;

std::string PitPicture(const std::string& name) { return PictureFor(PathConfig::gatherMaterialImagePath + name); }

// How often an advert has finished the work in a zone today
const DayCounter& FinishedToday(MaterialZoneIdEnum zone)
{
    using namespace EveryDayStorageKey;
    // A zone that isn't named here falls through to the counter of the mine, so a new zone needs a
    // branch of its own, or the two would share their daily limit.
    return zone == MaterialZoneIdEnum::GlacierForest     ? forcedRewardGlacierForestZoneMaterialTimes
           : zone == MaterialZoneIdEnum::PolarIceFishing ? forcedRewardPolarIceFishingZoneMaterialTimes
                                                         : forcedRewardSnowMountainMineZoneMaterialTimes;
}

// The pits of a zone, and below them what can be gathered there. The building of the zone stays in sight above the window.
class GatherMaterialWindow final : public WindowBase
{
public:
    explicit GatherMaterialWindow(MaterialZoneIdEnum zone) : zone(zone) {}

private:
    void Build() override
    {
        const MaterialZoneConfig* row = MaterialConfigMgr::instance->GetMaterialZoneConfigById(zone);
        Node& column = MakeFrame({.title = GetText(row->name), .width = WideWindow, .space = 14, .isLow = true});
        ShowTopBar();
        // Comes after the frame and the top bar have been made, since it lifts both.
        LiftOut();
        // Other windows open over this one, and what is lifted would stay above them. It is let go
        // when one awakes and lifted again when this window is back in front.
        WindowMgr::instance->windowAwakeEvent.Add(*this, [this](WindowBase& window) {
            if (&window == this)
                return;
            for (Lift* lifted : {&building, &topBar, &frame})           // so that the shop covers them
                lifted->Release();
        });
        EventMgr::windowClose.Add(*this, [this](WindowBase&) {
            if (WindowMgr::instance->GetFront() == this)
                LiftOut();
        });

        Node& line = AddBlock(column, 40, "line");
        hint = &PutText(line, "", {4, 20}, 420, Plain(23, Tone::Heading, Align::Left));
        vip = &PutPill(line, "", {line.size.x, 20}, {.icon = "crown", .align = Align::Right});
        Node& pits = AddGrid(column, 3);
        pits.name = "pits";
        for (const MaterialPitConfig* pit : MaterialConfigMgr::instance->GetMaterialPitConfigsByZone(zone)) {
            Node& slot = pits.AddChild("pit");
            slot.size = {211, 164};
            slot.Add<Image>("ui/slot");
            // The id is copied into the handler, because the loop's pointer is gone by the time of
            // the tap. The button sits on the slot itself, which stays when ShowPit replaces what
            // is in it.
            slot.Add<Button>().click.Add(*this, [this, id = pit->id] { OnPit(id); });
            places[pit->id] = &slot;
        }
        Node& all = AddGrid(column, 5);
        all.name = "materials";
        for (const MaterialConfig* material : MaterialConfigMgr::instance->GetMaterialConfigsByZone(zone)) {
            Button& slot = AddSlot(all, {.picture = PictureOfItem(material->itemId), .height = 148});
            slot.click.Add(*this, [this, id = material->itemId] { OnMaterial(id); });
            materials[material->itemId] = &slot;
        }
        answer = &AddBlock(column, 92, "answer");
        // Needs the slots, the texts and the answer block from above, and makes the buttons in the
        // answer block.
        Refresh();

        // Takes whatever arguments a signal passes and ignores them, so one handler fits signals
        // of different types.
        auto refresh = [this](auto...) { Refresh(); };
        EventMgr::materialPitRewardEvent.Add(*this, refresh);
        EveryDayStorageDataHandler::newDay.Add(*this, refresh);
        EventMgr::deliverVipPrivilege.Add(*this, refresh);              // the shop can be open over this window
        for (Signal<int>* change : {&EventMgr::unlockMaterialPitEvent, &EventMgr::materialPitStartWorkingEvent,
                                    &EventMgr::materialPitCompleteEvent, &EventMgr::unlockMaterialEvent})
            change->Add(*this, refresh);
        for (Signal<int>* change : {&EventMgr::materialPitStartWorkingEvent, &EventMgr::materialPitCompleteEvent})
            change->Add(*this, [this](int pit) {
                // The events tell of pits in other zones too, and those have no slot here.
                if (places.contains(pit))
                    PunchScale(*places[pit], {.08f, .08f}, .4f, 2);
            });
        Clock::instance->Every(*this, 1, [this, last = Calendar::instance->Now()]() mutable {
            int64_t now = Calendar::instance->Now();
            // Normally a tick comes about 1 second after the last one. If the clock went from 100
            // to 160, the gap of 60 shows that time passed without the animations, and the bars
            // are made anew.
            bool hasSlept = now - std::exchange(last, now) > 5;         // the device slept, and the bars stood still
            // Drawing everything is kept for real changes; otherwise only the text has to follow,
            // because the bars fill by themselves.
            if (hasSlept || GetWanted() != wanted)
                Refresh();
            else
                ShowTimeLeft();
        });
    }

    static bool IsInLesson()
    {
        const TutorialDataHandler& tutorials = *TutorialDataHandler::instance;
        return tutorials.isInHardTutorial && !tutorials.CheckHasTutorialPass("materialGather");
    }

    // Called again each time this window returns to the front, so it makes new lifts instead of
    // relying on the released ones. The building is left where it is when the zone has none or the
    // screen is too short.
    void LiftOut()
    {
        constexpr float TallEnough = 1200;              // a shorter screen has no room for the building
        if (GatherMaterialArchitecture* place = MaterialGatherMgr::instance->GetGatherMaterialArchitectureByType(zone);
            place && Camera::instance->GetCanvasSize().y > TallEnough)
            building = Lift(place->building.GetNode(), UIOrder::Park);
        topBar = TopBar::instance->ShowOverWindows(UIOrder::OverPark);      // the building moves in behind it
        frame = Lift(GetFrame().body, UIOrder::OverPark);
    }

    // Reads everything from the data, so callers needn't say what has changed, and calling it once
    // too often does no harm to what is shown.
    void Refresh()
    {
        for (auto& [pit, slot] : places)
            ShowPit(pit, *slot);
        ShowMaterials();
        ShowAnswer();
        ShowTimeLeft();
        ShowVip();
    }

    // Shows how much sooner materials are ready for a VIP.
    void ShowVip()
    {
        float times = ShopDataHandler::instance->GetVipTimes(ShopVipItemIdEnum::PrivilegeDoubleMaterialSpeed);
        // Work that goes 2 times as fast takes 100 / 2 = 50 percent of the time, which gives
        // "-50%"; 3 times gives "-67%" after rounding.
        vip->Set(GetText("UI_GatherMaterial_Vip") + " -" + NumberText(std::round(100 - 100 / times)) + "%");
        vip->GetNode().SetOn(ShopDataHandler::instance->IsVipPrivilege());
    }

    void ShowTimeLeft()
    {
        // Stays -1 when no pit is working, which differs from a pit with 0 seconds left. With pits
        // at 90 and 300 seconds, 300 is shown: the time until the whole zone is done.
        int64_t longest = -1;
        for (int pit : data.GetMaterialPitIdInStateByZone(zone, Working))
            longest = std::max(longest, data.GetRestSec(pit));
        bool hasRoom = !data.GetMaterialPitIdInStateByZone(zone, MaterialPitStateEnum::Idle).empty();
        // Running work comes before the hint, so the hint appears only when nothing is working and
        // a pit is free.
        hint->Set(longest >= 0 ? GetText("UI_GatherMaterial_TimeLeft") + " " + DateUtil::SecToFormatHourStr(int(longest))
                  : hasRoom    ? GetText("UI_GatherMaterial_Hint")
                               : "");
    }

    // ---- pits

    void ShowPit(int id, Node& place)
    {
        Empty(place);
        // Everything goes into one child as large as the slot, so SpringOpen can pop the whole
        // look by taking the last child.
        Node& slot = Put(place, place.size / 2, place.size);
        MaterialPitStorageModel pit = data.GetPit(id);
        Vec2 middle = slot.size / 2;
        const auto& looks = MaterialConfigMgr::instance->GetMaterialPitConfigById(id)->img;
        const MaterialConfig* material = MaterialConfigMgr::instance->GetMaterialConfigsById(pit.materialItemId);
        // The pictures are in the order locked, working, empty. The last one also serves a
        // finished pit whose material isn't in the tables.
        std::string empty = looks[pit.state == Locked ? 0 : pit.state == Working ? 1 : 2];
        PutPicture(slot, PitPicture(pit.state == Complete && material ? material->img : empty), middle - Vec2{0, 6}, 160);
        if (pit.state == Locked)
            ShowLock(slot, pit.id);
        if (pit.state == Complete)
            PutPicture(slot, "ok", {slot.size.x - 34, 26}, 48);
        if (pit.state != Working)
            return;
        PutPicture(slot, PictureOfItem(pit.materialItemId), middle - Vec2{0, 16}, 78);
        // At least 1, because it divides below. With 600 seconds in all and 150 left, the bar
        // starts at 1 - .25 = .75 and takes the remaining 150 seconds to fill up.
        float all = float(std::max(data.GetProductSec(pit.materialItemId), 1)),
              rest = float(std::max(data.GetRestSec(pit.id), int64_t(0)));
        PutBar(slot, {30, slot.size.y - 26}, slot.size.x - 60, 1 - rest / all, {.tone = "blue", .height = 26})
            .Fill(1, rest);
    }

    void ShowLock(Node& slot, int pit)
    {
        Node& lock = PutPicture(slot, "lock", slot.size / 2 - Vec2{0, 14}, 56);
        // Pits open in a fixed order, so only the next one gets a price; those after it show a
        // bare lock.
        if (pit != data.GetNextUnlockedMaterialPitId(zone))
            return;
        Cost cost{MaterialConfigMgr::instance->GetUnlockMaterialPitNeedCoin(pit),
            MaterialConfigMgr::instance->GetUnlockMaterialPitNeedExp(pit)};
        // Room is only for one price. Missing experience comes first; otherwise the coins are
        // shown, coloured when they are what is missing.
        std::string lack = cost.GetLack();
        Caption& price = PutPill(slot, (lack == "exp" ? cost.exp : cost.coins).GetShowString(),
                                 {slot.size.x / 2, slot.size.y - 24}, {.icon = lack == "exp" ? "exp" : "coin"});
        if (lack == "coin")
            price.GetText().SetColour(Colour::Hex(0xef7e57));
        if (lack.empty())
            Bob(lock);
        // Sits on the lock, and so goes with it when ShowPit empties the slot.
        lock.Add<PriceWatch>(cost, [this] { Refresh(); });
    }

    void OnPit(int pit)
    {
        // Kept from before the reward, so a tap that collects ends at the check below and can't go
        // on to unlock something.
        MaterialPitStateEnum state = data.GetPit(pit).state;
        if (state == Complete) {
            // Reads the material from the pit, so it has to come before the reward is taken.
            FlyToButton(pit);
            data.TryRewardSingleMaterial(pit);
        }
        // TryUnlockMaterialPit gets only the zone and picks the pit itself. Without this check a
        // tap on a later lock would open the next one in line.
        if (state != Locked || pit != data.GetNextUnlockedMaterialPitId(zone))
            return;
        if (DataHandlerCallResult result = data.TryUnlockMaterialPit(zone); !result)
            WindowMgr::instance->ShowToast(result.GetText());
        else
            SpringOpen(pit);
    }

    // The lock comes off, and the open pit appears instead of its locked look.
    void SpringOpen(int pit)
    {
        Node& place = *places[pit];
        Pop(*place.GetChildren().back(), .4f);
        // Lies over what ShowPit has drawn, and begins with the locked picture, which hides the
        // new look until OpenLock switches it off.
        Node& show = Put(place, place.size / 2 - Vec2{0, 14}, {}, "unlocking");
        PutPicture(show, PitPicture(MaterialConfigMgr::instance->GetMaterialPitConfigById(pit)->img[0]), {0, 8}, 160);
        OpenLock(show);
    }

    // Runs for about .9 seconds: the lock shakes until .25, the shackle springs up, the locked
    // picture goes at .4, and from .5 to .9 the lock falls and fades.
    static Routine OpenLock(Node& show)
    {
        Node &lock = Put(show, {}), &shackle = Put(lock, {});
        shackle.Add<Image>("ui/icon_lock#shackle");
        Put(lock, {}).Add<Image>("ui/icon_lock#case");
        PunchTurn(lock, 14, .3f, 12);
        co_await Seconds(.25f);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
        MoveLocalBy(shackle, {-5, 13}, .12f, {.ease = Ease::OutBack});
        TurnBy(shackle, 28, .12f, {.ease = Ease::OutBack});
        Throw(lock, Burst);
        co_await Seconds(.15f);
        // The first child is the locked picture, because SpringOpen put it in before the lock.
        show.GetChildren().front()->SetOn(false);
        Flash(*show.GetParent());
        show.MoveToFront();
        co_await Seconds(.1f);
        TurnBy(lock, -50, .4f, {.ease = Ease::InQuad});
        MoveLocalBy(lock, {16, -90}, .4f, {.ease = Ease::InQuad});
        co_await FadeTo(lock, 0, .4f, {.ease = Ease::InQuad});
        show.Destroy();
    }

    void FlyToButton(int pit, float exTime = .05f)
    {
        EffectMgr::instance->PlayFlyObjEffect(PictureOfItem(data.GetPit(pit).materialItemId),
            places[pit]->GetWorldPosition(), gain->GetNode().GetWorldPosition(), exTime);
        // Collect starts with exactly this .05f and adds the same for each further flight, so the
        // first one alone passes. Its sound comes .65 seconds after the tap.
        if (exTime <= .05f)                             // only the first one makes a sound
            Clock::instance->After(*this, .6f + exTime, [] {
                AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
            });
    }

    // ---- materials

    // How much of each material the orders still lack. New orders come at any time.
    std::vector<int> GetWanted() const
    {
        // One number for each material in the order of the tables, whether or not any is missing,
        // so that two lists can be compared as a whole.
        std::vector<int> lacks;
        for (const MaterialConfig* material : MaterialConfigMgr::instance->GetMaterialConfigsByZone(zone))
            lacks.push_back(data.GetMissingForCurOrders(material->itemId));
        return lacks;
    }

    void ShowMaterials()
    {
        // Remembers what is being drawn; the tick compares it with a fresh list to notice new
        // orders.
        wanted = GetWanted();
        for (const MaterialConfig* material : MaterialConfigMgr::instance->GetMaterialConfigsByZone(zone)) {
            SlotOptions look{.picture = PictureOfItem(material->itemId), .colour = Tone::Heading};
            if (data.IsMaterialUnlock(material->itemId)) {
                // Turns seconds into minutes with one decimal: 200 / 6 is 33.3, rounded to 33, and
                // a tenth of that is 3.3.
                look.text = NumberText(std::round(float(data.GetProductSec(material->itemId)) / 6) / 10) + "'";
                look.icon = "clock";
            } else if (material->itemId == data.GetNextUnlockedMaterialId(zone)) {
                // Only the next material in line names the experience it needs; later ones are
                // merely locked.
                look.text = material->unlockNeedExp.num.GetShowString();
                look.icon = "exp";
                look.colour = Tone::Lack;
            } else {
                look.state = SlotState::Locked;
            }
            Button& slot = *materials[material->itemId];
            SetSlot(slot, look);
            if (int missing = data.GetMissingForCurOrders(material->itemId); missing > 0) {
                Vec2 corner{slot.GetNode().size.x - 20, 16};
                PutPicture(slot.GetNode(), "order", corner, 44);
                PutLabel(slot.GetNode(), std::to_string(missing), corner + Vec2{0, 30}).GetNode().scale = {.8f, .8f};
            }
        }
    }

    void OnMaterial(int id)
    {
        if (!data.IsMaterialUnlock(id)) {
            WindowMgr::instance->ShowToast(GetText("showToast_NoEnoughExp_ToUnlockMaterial"));
            return;
        }
        // The data finds a pit for the work by itself. When it refuses, the open pits shake to
        // show what is in the way, and locked ones keep still.
        if (data.TryStartGatherMaterial(id))
            return;
        for (auto& [pit, place] : places)               // none of the pits is free
            if (data.GetPit(pit).state != Locked)
                Shake(*place);
    }

    // ---- collecting, and finishing at once

    enum FinishWay { Never, NotYet, Free, Advert };

    // The lesson comes first, so its free finish doesn't depend on adverts. After it, Never takes
    // the button away for lack of adverts or because today's limit is reached, while NotYet leaves
    // it grey until a pit is working.
    FinishWay GetFinishWay() const
    {
        if (isTaught)
            return Free;                                // only once, in the lesson
        bool isPossible = AdDataHandler::CanWatchInterstitialAdToday() && !FinishedToday(zone).IsUsedUp();
        return !isPossible ? Never : data.IsWorking(zone) ? Advert : NotYet;
    }

    // Both buttons are grey until there is something to do. A lesson may point at either, so they are replaced only if needed.
    void ShowAnswer()
    {
        // The first call has to make the buttons even if the way is Never, which is also the
        // starting value; that is why gain is checked as well.
        if (FinishWay now = GetFinishWay(); !gain || now != finishWay)
            PutAnswer(now);
        bool isReady = data.CanMaterialZoneReward(zone);
        SetLook(*gain, {.text = GetText("UI_GatherMaterial_Collect"), .tone = isReady ? "green" : "grey"});
        // With Advert the look is left to AddOffer, and with Never there is no second button to
        // change.
        if (finishWay == NotYet || finishWay == Free) {
            bool isOfUse = finishWay == Free && (isReady || data.IsWorking(zone));
            SetLook(*finish, {.text = GetText("Common_FinishNow"), .tone = isOfUse ? "green" : "grey"});
        }
    }

    // Must be called only for the first time or with a way that differs from finishWay, which
    // still holds the old one until it is replaced below.
    void PutAnswer(FinishWay way)
    {
        bool isAlone = way == Never, wasAlone = finishWay == Never;
        // With a width of 600 the small button gets 242 and the large one 338, which leaves a gap
        // of 20 between them. Positions are middles, so they lie at 121 and 431.
        float width = answer->size.x, small = width * .42f - 10, large = width - small - 20, y = answer->size.y / 2;
        if (!gain) {
            gain = &PutButton(*answer, {}, {0, y}, small);
            gain->GetNode().name = "gainBtn";
            gain->click.Add(*this, [this] { Collect(); });
        }
        gain->GetNode().size.x = isAlone ? 340 : small; // stays the same button: a finger may lie on it
        gain->GetNode().position.x = isAlone ? width / 2 : small / 2;
        // A second button exists exactly when the old way wasn't Never; otherwise finish may still
        // be null.
        if (!wasAlone) {
            finish->GetNode().SetOn(false);
            finish->GetNode().Destroy();
        }
        finishWay = way;
        if (isAlone)
            return;
        // Counts the button only when it comes up where none was, not when it changes from one
        // kind to another.
        if (wasAlone)
            AnalysisMgr::LogEvent("Ad_MaterialCompleteButtonShow");
        finish = &PutButton(*answer, {}, {width - large / 2, y}, large);
        finish->GetNode().name = "freeQuickBtn";
        if (way == Advert)
            AddOffer(*finish, {.position = AdBtnPosEnum::MaterialFinishAll, .clicked = "Ad_MaterialCompleteButtonClicked",
                               .text = GetText("Common_FinishNow"), .grant = [this] { return Finish(); },
                               .count = [this] {
                                   // When this was the last one for today, GetFinishWay turns to
                                   // Never, and ShowAnswer takes the button away.
                                   FinishedToday(zone).Add();
                                   ShowAnswer();
                               }, .showsAdvert = false});
        else
            finish->click.Add(*this, [this] {
                // In the lesson a tap with nothing left to finish passes quietly; outside it,
                // Finish says that no work is going on.
                if (data.IsWorking(zone) || !isTaught)  // all may have become ready during the lesson
                    Finish();
                // From here on GetFinishWay goes by the adverts, so the free finish is used up
                // even if there was nothing to do.
                isTaught = false;
                ShowAnswer();
            });
    }

    void Collect()
    {
        float exTime = 0;
        // The list and the flights come before TryRewardMaterial, because they need the pits as
        // they are while still complete.
        std::vector<int> ready = data.GetMaterialPitIdInStateByZone(zone, Complete);
        // Goes from the last pit to the first, with starts at .05, .1, .15 and so on. With nothing
        // ready no picture flies, and the failed call below gives the reason.
        for (auto pit = ready.rbegin(); pit != ready.rend(); ++pit)
            FlyToButton(*pit, exTime += .05f);
        if (DataHandlerCallResult result = data.TryRewardMaterial(zone); !result)
            WindowMgr::instance->ShowToast(result.GetText());
        else
            IgnoreSameFinger();                         // another tap would only say that nothing is ready
    }

    bool Finish()
    {
        // The work may have ended since the button was drawn. The result goes back to the offer as
        // its grant, so false stands for nothing given.
        if (!data.IsWorking(zone)) {
            WindowMgr::instance->ShowToast(GetText("showToast_NoGatherTime"));
            return false;
        }
        IgnoreSameFinger();
        return data.TryCompleteMaterialForced(zone).result;
    }

    const MaterialZoneIdEnum zone;
    MaterialDataHandler& data = *MaterialDataHandler::instance;
    Lift building, topBar, frame;
    std::map<int, Node*> places;                        // of the pits
    std::map<int, Button*> materials;
    std::vector<int> wanted;                            // what the orders lack, as shown
    Text* hint = nullptr;
    Caption* vip = nullptr;
    Node* answer = nullptr;
    Button *gain = nullptr, *finish = nullptr;          // materials fly to the first
    // Starts as Never so that the first PutAnswer doesn't look for an old second button.
    FinishWay finishWay = Never;
    // Asked once, when the window is made; a lesson that begins later doesn't change the buttons
    // of an open window.
    bool isTaught = IsInLesson();
};

const WindowTemplate<GatherMaterialWindow> Template("GatherMaterialWindow", MaterialZoneIdEnum::GlacierForest);

}

void ShowGatherMaterial(MaterialZoneIdEnum zone)
{
    // Visit waits for the closing of a window by this same name. If the two differed, the building
    // would stay in its visited state, without bubbles.
    WindowMgr::instance->Show<GatherMaterialWindow>("GatherMaterialWindow", zone);
}

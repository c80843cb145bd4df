/*
 * Runs the deer's visit from its arrival until its node is gone, and offers its coins a second
 * time. AddAirplane gives PlayAirplane to a BubbleGatherer as the event to play. PlayAirplane
 * creates the deer, shows its remaining time on a button and tidies up when it is finished. The
 * window is opened by the deer itself after its last tap, and reads and settles the offer through
 * the data handler.
 */
#include "events/AirplaneGiveMoneyEventMgr.h"

#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Figure.h"
#include "events/Airplane.h"
#include "events/BubbleGatherer.h"
#include "park/CameraFocusMgr.h"
#include "state/AirplaneGiveMoneyEventDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/GamePlayDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <cmath>

namespace {

const ParticleStyle Stars = {
    .pictures = {"effects/star", "effects/spark"}, .rate = 0, .burst = 5, .duration = 2, .life = {1.2f, 2}, .speed = 0,
    .area = {5.2f, 1.7f}, .size = {.7f, 1.3f}, .sizes = {0, 1, .5f, 1, 0}, .turn = {-20, 20}};

// Offers the deer's coins once more, for an advert, to players who have tickled the last coin out of it.
class AirplaneWindow final : public WindowBase
{
    void Build() override
    {
        AnalysisMgr::LogEvent("Ad_AirplaneDoubleAdButtonShow");
        // Without the usual way to close, the player leaves through a button or the banner, so the
        // second money is either refused or taken.
        Node& column = MakeFrame({.title = GetText("UI_Airplane_Title"), .closes = false});
        Node& place = AddStage(column, 290);
        Throw(place, Stars, {0, 120});
        PutActor(place, "deer", "", "hover", 110, {6, 4});
        PutPicture(place, "coins_2", {-176, -22}, 74);
        PutPicture(place, "coins_1", {178, -14}, 66);
        AddPara(column, GetText("UI_Airplane_Desc"), 24, Tone::Ink);
        AddAmount(column, AirplaneGiveMoneyEventDataHandler::instance->GetOfferedProfit().GetShowString());
        auto buttons = AddButtons(column, {{.text = GetText("Common_NotNow"), .tone = "pale"}, OfferLook("")});
        buttons[0]->click.Add(*this, [this] {
            AirplaneGiveMoneyEventDataHandler::instance->RefuseTheSecondMoney();
            CloseWindow();
        });
        AddOffer(*buttons[1], {.position = AdBtnPosEnum::Airplane,
                               .text = GetText("UI_Airplane_Double"),
                               .grant = [this] { return TakeAgain(); }});
        ShowVipBanner([this] { TakeAgain(); });
    }

    bool TakeAgain()
    {
        // TryRewardTheSecondMoney comes last because it pays: a closing window must not reach it.
        // If it fails, the window stays open.
        if (IsClosing() || !AirplaneGiveMoneyEventDataHandler::instance->TryRewardTheSecondMoney())
            return false;
        AnalysisMgr::LogEvent("Ad_AirplaneDoubleAdButtonClicked");
        CloseWindow();
        EffectMgr::instance->PlayFlyManyCoinOrDiamondEffect(Purse::Coins);
        return true;
    }
};

const WindowTemplate<AirplaneWindow> Template("AirplaneWindow");

// The flight of the deer. A button counts it down, and leads to the deer.
Routine PlayAirplane(BubbleGatherer& gatherer)
{
    AnalysisMgr::LogEventOnceADay("GamePlay_AriseRichManAirplane");
    // The Ref turns empty when the deer destroys its node, and the loops and the click below rely
    // on that.
    Ref<Airplane> deer = &Airplane::Create(gatherer.GetNode());
    // Must be asked before Mark below, or no deer would be counted.
    if (!EveryDayStorageKey::isAirplaneSeen.IsMarked())                 // a deer that comes again after a restart counts once
        GamePlayDataHandler::instance->file.record.AirplaneTotalSuccStartTimes++;
    // Raised right after creation, so that a tutorial can set its flag before the jump ends and
    // Live looks at it.
    EventMgr::airPlaneShow.Raise(*deer);
    EveryDayStorageKey::isAirplaneSeen.Mark();

    constexpr auto Kind = DynamicBubbleType::AirplaneButton;
    DynamicBubbleVessel& vessel = *DynamicBubbleVessel::instance;
    BubbleButton& button = vessel.Get(Kind);
    vessel.SetBubbleOutView(Kind, false, false);
    Subscription look = button.btn.click.Add(gatherer, [deer] {
        if (!deer || deer->IsFinished())
            return;
        CameraFocusMgr::instance->FocusByPos(deer->GetNode().GetWorldPosition(), FocusLevelEnum::Middle);
        // The camera's stay ends with the taps, not with the deer's removal.
        CameraFocusMgr::instance->StayUntil(Raised(deer->finished));
    });
    PageHold hold(gatherer.GetNode());                  // no lesson may begin: the deer would fly away meanwhile
    std::shared_ptr<void> plays = CameraFocusMgr::instance->players.Join();     // the park stays free for the player
    while (deer && !deer->IsFinished()) {
        // Rounded up, so 12.3 seconds show as 13 and the button doesn't reach 0 while the deer
        // still flies.
        button.SetText(DateUtil::SecToFormatMinStr(int(std::ceil(deer->GetRestTime()))));
        button.SetProgress(deer->GetRestTime() / GameConfig::airPlaneTotalFlyTime);
        co_await Seconds(.2f);
    }
    AirplaneGiveMoneyEventDataHandler::instance->LetGo();
    // This and the next two are let go by hand: the routine lives on until the deer has left the
    // park, and they would last as long.
    hold.Release();
    plays.reset();
    look.Stop();
    vessel.ManuallyHideBubbleByType(Kind, false);
    // Keeps the event going during the last stretch, when the deer takes no taps but is still in
    // sight.
    while (deer)
        co_await Seconds(.2f);
}

}

void AddAirplane(Node& scene)
{
    scene.Add<BubbleGatherer>(BubbleGatherer::Event{
        "Airplane", GuestBubbleEnum::AirPlane, EventMgr::airplaneBubbleRemoved, DynamicBubbleType::AirplaneBubble,
        AirplaneBubbles, EveryDayStorageKey::isAirplaneDue, GameConfig::airPlaneTutorialNeedExp, "airPlane",
        EventMgr::airPlaneTutorialComplete, PlayAirplane});
}

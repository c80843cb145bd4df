/*
 * Keeps the stall, its desk, merchant, bubbles and main page button in step with the contract.
 * Live decides when the merchant comes, waits for the signature and then for the payout, and
 * starts over. Refresh derives everything visible from the contract, the time left and isManHere,
 * so it may run at any time after Woken has set the pointers. The windows change the contract
 * through the data handler, and events bring the change back here.
 */
#include "events/BiddingZoneMgr.h"

#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/Layers.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Figure.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "engine/Touchable.h"
#include "kit/Parts.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneProgressBubble.h"
#include "state/AnalysisMgr.h"
#include "state/BiddingTaskDataHandler.h"
#include "ui/GameUI.h"
#include "ui/OfferBubble.h"
#include "ui/WindowMgr.h"

namespace {

Vec2 At(const char* place) { return ParkMap::Get().Place<MapPoint>("Bidding", place); }

void OpenWindow()
{
    const BiddingTaskDataHandler& task = *BiddingTaskDataHandler::instance;
    // No contract leads to the offers, a running one to the wait, an expired one to the rent.
    WindowMgr::instance->ShowAsync(!task.GetCurConfig() ? "BiddingWindow"
                                   : task.GetRestTime() > 0 ? "BiddingWindowWait" : "BiddingWindowGather");
}

Node& AddMerchant(Node& park)
{
    Node& man = park.AddChild("BiddingMan");
    man.position = At("biddingMan");
    // The order comes from the place on the ground, before the lift below, which would otherwise
    // change how he sorts against the desk.
    man.sorting = On(Layer::Game, OrderAt(man.position.y));
    man.position.y += .5f;                              // on a step behind the desk
    man.Add<Figure>("waiter", "merchant");
    man.Add<TapArea>(Box{{-1.2f, -.9f}, {1.2f, 1.5f}}).click.Add(man, OpenWindow);
    return man;
}

}

void BiddingZoneMgr::Woken()
{
    shop = FindParkObject("zhaoshang");
    desk = FindParkObject("bidding_desk");
    post = FindParkObject("bidding_post");
    man = &AddMerchant(*desk->GetNode().GetParent());
    sign = &PutInPark(GetNode(), At("countdown"), "BiddingCountdown", OrderAt(At("countdown").y));
    countdown = &PutPill(*sign, "", {}, {.icon = "clock", .size = 24});
    // The three bubbles share one spot; the states in Refresh exclude each other, so one shows at
    // most.
    offer = &SceneProgressBubble::Create(*desk, {0, 2.3f}, PictureFor("Texture/GuestBubble/task_order"));
    wait = &SceneProgressBubble::Create(*desk, {0, 2.3f}, PictureFor("Texture/GuestBubble/hourglass"));
    reward = &SceneProgressBubble::Create(*desk, {0, 2.3f}, "coin");
    for (SceneProgressBubble* bubble : {offer, wait, reward})
        bubble->click.Add(*this, OpenWindow);
    shop->GetNode().Add<TapArea>(Box{{-2, -.9f}, {2, 3.3f}}).click.Add(*this, OpenWindow);
    GameUI::instance->GetBiddingBtn().button.click.Add(*this, OpenWindow);

    // Needs the pointers set above. It also brings back the look of a contract that was already
    // running.
    Refresh();
    Clock::instance->Every(*this, 1, [this] { Refresh(); });
    for (Signal<>* event : {&EventMgr::signBidding, &EventMgr::getBiddingReward})
        event->Add(*this, [this] { Refresh(); });
    gate.Watch(GameConfig::biddingTaskAriseNeedExp, [this](Gate::Opening opening) {
        using namespace GameConfig;
        // A gate that opens during play uses the times after the tutorial; otherwise those after
        // entering the game apply.
        if (opening == Gate::JustNow)
            Live(biddingTaskStartHappenTimeAfterTutorial, biddingTaskEndHappenTimeAfterTutorial);
        else
            Live(biddingTaskStartHappenTimeAfterEnterGame, biddingTaskEndHappenTimeAfterEnterGame);
    });
}

Routine BiddingZoneMgr::Live(float soonest, float latest)
{
    using namespace GameConfig;
    for (;;) {
        // A contract that already exists skips the merchant's visit and goes straight to waiting
        // for the payout.
        if (!BiddingTaskDataHandler::instance->GetCurConfig()) {
            co_await Seconds(Random::Range(soonest, latest));
            isManHere = true;
            Refresh();
            AnalysisMgr::LogEventOnceADay("GamePlay_ShowBiddingInScene");
            EventMgr::showBiddingMan.Raise();
            co_await Raised(EventMgr::signBidding);
            // No Refresh is needed here, since a contract rules out an offer anyway. It matters
            // after the payout: man and desk then vanish until the next visit.
            isManHere = false;
            OfferBubble& button = GameUI::instance->GetBiddingBtn();
            Vec2 target = button.button.GetNode().GetWorldPosition();
            EffectMgr::instance->PlayBiddingAgreementEffect(target, BiddingTaskDataHandler::instance->GetCurReward());
        }
        co_await Raised(EventMgr::getBiddingReward);
        // From the second round on, the pause is drawn from this range instead of the one passed
        // in.
        soonest = biddingTaskStartHappenTimeAfterLastFinished;
        latest = biddingTaskEndHappenTimeAfterLastFinished;
    }
}

void BiddingZoneMgr::Refresh()
{
    const BiddingTaskDataHandler& task = *BiddingTaskDataHandler::instance;
    const BiddingConfig* shopOfNow = task.GetCurConfig();
    int left = int(task.GetRestTime());
    // Without a contract, runs and isDue are false and isManHere decides. With one, 90 seconds
    // left means runs, and 0 means isDue. A signature ends the offer even while isManHere is still
    // true.
    bool runs = shopOfNow && left > 0, isDue = shopOfNow && left == 0, isOffering = !shopOfNow && isManHere;
    for (Node* node : {man, &desk->GetNode()})
        node->SetOn(shopOfNow || isManHere);
    post->GetNode().SetOn(shopOfNow);
    shop->SetOpen(shopOfNow);
    shop->GetNode().Get<TapArea>()->takes = shopOfNow;

    auto show = [](SceneProgressBubble* bubble, bool on, float fill) { on ? bubble->Show(fill) : bubble->Hide(); };
    show(offer, isOffering, 1);
    // For a duration of 2 hours with 1800 seconds left, the fill is 1 - 1800 / 7200 = .75. The
    // condition keeps a missing contract from being read.
    show(wait, runs, runs ? 1 - float(left) / (shopOfNow->duration * 3600) : 0);
    show(reward, isDue, 1);
    // Acts on a change alone: Refresh runs every second and would otherwise start the light again
    // each time. An empty Prop replaces it when the offer ends.
    if (isOffering != bool(light))
        light = isOffering ? EffectMgr::instance->PlayBiddingWaiterLightEffect(man->GetWorldPosition()) : Prop();
    Figure& merchant = *man->Get<Figure>();
    // Asked first for the same reason: playing the pose anew each second would break its movement.
    if (const char* pose = isOffering ? "beckon" : "stand"; !merchant.IsPlaying(pose))
        merchant.Play(pose);

    std::string text = runs ? DateUtil::SecToFormatHourStr(left) : GetText("UI_MainPage_Bidding_Ready");
    sign->SetOn(runs);
    countdown->Set(text);
    OfferBubble& button = GameUI::instance->GetBiddingBtn();
    button.SetText(text);
    if (shopOfNow)
        button.ShowBubble(false);
    else
        button.HideBubble();
    // Repeats with each Refresh, so the button keeps nudging the player until the rent is taken.
    if (isDue)
        PunchTurn(button.button.GetNode(), 5, .5f);
}

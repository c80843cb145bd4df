#include "events/BubbleGatherer.h"

#include "effects/EffectMgr.h"
#include "engine/Random.h"
#include "guests/GuestBubbleMgr.h"
#include "state/AnalysisMgr.h"
#include "state/TutorialDataHandler.h"

void BubbleGatherer::Woken()
{
    GuestBubbleMgr::collected.Add(*this, [this](GuestBubbleEnum bubble, Vec2 place) {
        if (bubble == event.bubble)
            Collect(place);
    });
    DynamicBubbleVessel::instance->Get(event.button).btn.click.Add(*this, [this] { Play(); });
    ShowProgress();
    gate.Watch(event.needExp, [this](Gate::Opening) { Live(); });
}

Routine BubbleGatherer::Play()
{
    bool isLeaving = !DynamicBubbleVessel::instance->IsView(event.button);          // a second tap
    if (isLeaving || isPlaying || !event.ladder.StartEvent())
        co_return;
    isPlaying = true;
    AnalysisMgr::LogEvent(std::string("GamePlay_Click") + event.name + "StartEventBubble");
    ShowProgress();
    DynamicBubbleVessel::instance->ManuallyHideBubbleByType(event.button, true);
    co_await event.play(*this);
    isPlaying = false;
    ShowButtonIfFull();
}

void BubbleGatherer::ShowButtonIfFull()
{
    if (event.ladder.CanStartEvent())
        DynamicBubbleVessel::instance->SetBubbleOutView(event.button, true, false);
}

Routine BubbleGatherer::Live()
{
    if (!TutorialDataHandler::instance->CheckHasTutorialPass(event.tutorial))
        co_await Raised(event.introduced);
    ShowButtonIfFull();
    while (event.ladder.NeedsBubbles()) {
        auto [from, to] = event.ladder.GetConfig().occurInterval;
        co_await Seconds(float(Random::Range(from, to)));
        while (GuestBubbleMgr::GetBubbleNum(event.bubble) >= GameConfig::guestBubbleMaxNumEachType)
            co_await Seconds(1);
        GuestBubbleMgr::Show(event.bubble);
    }
}

void BubbleGatherer::Collect(Vec2 place)
{
    event.ladder.AddBubble();
    ShowProgress();
    DynamicBubbleVessel& vessel = *DynamicBubbleVessel::instance;
    vessel.SetBubbleOutView(event.button, true, isPlaying || !event.ladder.CanStartEvent());
    EffectMgr::instance->PlayGetPublicityAndAirplaneEffect(place, vessel.Get(event.button).place.ToWorld({135, 0}));
}

void BubbleGatherer::ShowProgress()
{
    DynamicBubbleVessel::instance->Get(event.button)
        .SetProAndNeedNum(event.ladder.GetBubbleNum(), event.ladder.GetConfig().bubbleNum);
}

#include "events/BubbleGatherer.h"

#include "core/GameConfig.h"
#include "effects/EffectMgr.h"
#include "engine/Random.h"
#include "guests/GuestBubbleMgr.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/TutorialDataHandler.h"

void BubbleGatherer::Woken()
{
    GuestBubbleMgr::collected.Add(*this, [this](GuestBubbleEnum bubble, Vec2 place) {
        if (bubble == event.bubble)
            Collect(place);
    });
    DynamicBubbleVessel::instance->Get(event.button).btn.click.Add(*this, [this] { Play(); });
    ShowProgress();
    EveryDayStorageDataHandler::newDay.Add(*this, [this] { BeginDay(); });
    gate.Watch(event.needExp, [this](Gate::Opening) { Live(); });
}

Routine BubbleGatherer::Play()
{
    bool isLeaving = !DynamicBubbleVessel::instance->IsView(event.button);          // after an earlier tap
    if (isLeaving || isPlaying || !(event.isDue.IsMarked() || event.ladder.StartEvent()))
        co_return;
    isPlaying = true;
    event.isDue.Mark();
    AnalysisMgr::LogEvent(std::string("GamePlay_Click") + event.name + "StartEventBubble");
    ShowProgress();
    Clock::instance->After(*this, BubbleButton::FillTime, [this] {      // the player sees it empty before it goes
        DynamicBubbleVessel::instance->ManuallyHideBubbleByType(event.button, true);
    });
    co_await event.play(*this);
    isPlaying = false;
    event.isDue.Set(0);
    ShowButtonIfFull();
}

void BubbleGatherer::ShowButtonIfFull()
{
    if (!isPlaying && CanPlay())                        // the event of the lesson may go on after it
        DynamicBubbleVessel::instance->SetBubbleOutView(event.button, true, false);
}

Routine BubbleGatherer::Live()
{
    if (!TutorialDataHandler::instance->CheckHasTutorialPass(event.tutorial))
        co_await Raised(event.introduced);
    ShowProgress();
    ShowButtonIfFull();
    for (;;) {
        while (!event.ladder.NeedsBubbles())
            co_await Raised(EveryDayStorageDataHandler::newDay);
        auto [from, to] = event.ladder.GetConfig().occurInterval;
        co_await Seconds(float(Random::Range(from, to)));
        while (AreEnoughOnTheirWay())
            co_await First(Raised(event.removed), Raised(EveryDayStorageDataHandler::newDay));
        GuestBubbleMgr::Show(event.bubble);
    }
}

// One bubble too many would count towards an event that can't come any more today.
bool BubbleGatherer::AreEnoughOnTheirWay() const
{
    int carried = GuestBubbleMgr::GetBubbleNum(event.bubble);
    return carried >= GameConfig::guestBubbleMaxNumEachType || !event.ladder.NeedsBubbles(carried);
}

// The button comes out before the bubble gets there, so that the player sees it fill.
Routine BubbleGatherer::Collect(Vec2 place)
{
    event.ladder.AddBubble();
    DynamicBubbleVessel& vessel = *DynamicBubbleVessel::instance;
    vessel.SetBubbleOutView(event.button, true, isPlaying || !CanPlay());
    co_await EffectMgr::instance->PlayGetPublicityAndAirplaneEffect(place, vessel.Get(event.button).GetOutPlace());
    ShowProgress();
}

// Yesterday's bubbles are gone, but a lesson goes on, and an event that was called still comes.
void BubbleGatherer::BeginDay()
{
    bool isInLesson = !TutorialDataHandler::instance->CheckHasTutorialPass(event.tutorial)
        && DynamicBubbleVessel::instance->IsView(event.button);
    if (isInLesson)
        event.ladder.Fill();
    ShowProgress();
    if (isPlaying || !CanPlay())
        DynamicBubbleVessel::instance->ManuallyHideBubbleByType(event.button, true);
}

void BubbleGatherer::ShowProgress()
{
    int need = event.ladder.GetConfig().bubbleNum;
    bool waits = event.isDue.IsMarked() && !isPlaying;
    DynamicBubbleVessel::instance->Get(event.button).SetProAndNeedNum(waits ? need : event.ladder.GetBubbleNum(), need);
}

/*
 * Runs the whole cycle in one routine, Live: wait, bring the balloon, ask, and play the hot sell
 * in Run before the next round begins. HotSellPage and Live talk only through the signal answered,
 * which the page raises and Live waits for. The member life holds the routine, so that the lesson
 * can stop it and start a round of its own. The flag isInHotSell is set by Run and tells the rest
 * of the code here that a hot sell is on.
 */
#include "events/HotSellMgr.h"

#include "core/EventMgr.h"
#include "core/Seasons.h"
#include "effects/EffectMgr.h"
#include "engine/Moves.h"
#include "events/HotSellAirBall.h"
#include "events/HotSellBoard.h"
#include "guests/GuestGenMgr.h"
#include "kit/AudioMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/MainZoneMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/HotSell.h"
#include "state/HotSellDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/WindowMgr.h"
#include "walkers/Guest.h"

HotSellMgr::~HotSellMgr()
{
    instance = nullptr;
    isInHotSell = false;                                // a hot sell ends with the scene
}

void HotSellMgr::Woken()
{
    if (HotSellDataHandler::instance->IsHotSellUnlock())
        life = Live(false);
    EventMgr::hotSellUnlock.Add(*this, [this] {
        if (TutorialDataHandler::instance->CheckHasTutorialPass("hotSell"))       // otherwise its lesson brings the first balloon
            life = Live(false);
    });
    // Reaches guests who come during a hot sell; Run itself deals with those who are there when it
    // starts.
    EventMgr::guestGen.Add(*this, [](Guest& guest) {
        if (isInHotSell)
            EffectMgr::instance->GuestPlayHotSellCoinEffect(guest.GetNode());
    });
}

HotSellAirBall& HotSellMgr::ShowAirBallForTutorial()
{
    // The old cycle is stopped first, or two routines would bring balloons. The return relies on
    // Live(true) setting airBall before its first wait, which is why a lesson skips all the
    // waiting.
    if (!airBall && !isInHotSell) {
        life.Stop();
        life = Live(true);
    }
    return *airBall;
}

Routine HotSellMgr::Live(bool isTutorial)
{
    // Only the first round can belong to the lesson; the rounds after it keep to the limits and
    // pauses again.
    for (;; isTutorial = false) {
        if (!isTutorial) {
            while (!HotSellDataHandler::instance->CanStartToday())
                co_await Raised(EveryDayStorageDataHandler::newDay);
            // The pause comes before the look at the park, so even a full park waits this long for
            // its next balloon.
            co_await Seconds(GameConfig::hotSellCdSec);
            co_await Raised(EventMgr::guestInParkNumChange, [] {
                return MainZoneMgr::instance->GetGuestFullRate() >= GameConfig::hotSellShowGuestFullRate;
            });
        }
        airBall = &HotSellAirBall::Create(GetNode());
        co_await airBall->Come(isTutorial);

        HotSellAnswer answer = HotSellAnswer::NotYet;
        // After NotYet the same balloon stays and can be tapped again. Taps are off from the first
        // tap until the answer, so one page at a time is asked for.
        while (answer == HotSellAnswer::NotYet) {
            airBall->SetCanClick(true);
            co_await Raised(airBall->click);
            airBall->SetCanClick(false);
            WindowMgr::instance->ShowAsync("HotSellPage");
            answer = co_await RaisedWith(answered);
        }
        airBall->Leave();
        // Cleared at once, so that GetAirBall no longer returns a balloon that is flying away.
        airBall = nullptr;
        if (answer != HotSellAnswer::Refuse)
            co_await Run(answer == HotSellAnswer::StartFree);
    }
}

Routine HotSellMgr::Run(bool isFree)
{
    // The flag changes before the signal is raised, here and at the end, so that listeners who
    // read it find the new state.
    isInHotSell = true;
    BigNumber profit = HotSellDataHandler::instance->StartHotSell(isFree);
    EventMgr::hotSellStateChange.Raise(true);
    AudioMgr::instance->PlayBgm(BgmEnum::HotSellBgm, true);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::HotSellBigGuns);
    // The four props are locals of this routine. They last through the hot sell, and the last wait
    // below keeps them until they have faded.
    Prop board = ShowHotSellBoard(profit, GameConfig::hotSellDuration);
    Prop snow = EffectMgr::instance->PlayHotSellFullScreenSnowEffect();
    Prop belt = EffectMgr::instance->PlayHotSellTopBeltEffect();
    Prop edge = EffectMgr::instance->PlayHotSellEdgeLightEffect();
    EffectMgr::instance->PlayHotSellAllDeviceAndBuildingCoinEffect();
    for (Guest* guest : GuestGenMgr::instance->GetAllGuestInScene())
        EffectMgr::instance->GuestPlayHotSellCoinEffect(guest->GetNode());
    GuestGenMgr::instance->GenerateGuestByHotSell(30);
    CameraFocusMgr::instance->FocusByParkObjId(parkObjIdEnum::BuildingTicket, FocusLevelEnum::DoNotChange);
    co_await Seconds(GameConfig::hotSellDuration);
    isInHotSell = false;
    EventMgr::hotSellStateChange.Raise(false);
    EffectMgr::instance->RemoveAllHotSellAllDeviceAndBuildingCoinEffect();
    if (!TreasureHuntDataHandler::instance->isTreasureHuntRunning)      // the hunt has music of its own
        AudioMgr::instance->PlayCurCommonBgm();
    MainPageOccupyMgr::instance->ShowWhenFree([] { WindowMgr::instance->ShowAsync("HotSellFinishWindow"); });
    for (Prop* shown : {&board, &snow, &belt, &edge})
        if (*shown)
            FadeTo(**shown, 0, .4f);
    co_await Seconds(.4f);
}

/*
 * Turns a repeating timer into a bubble that can be tapped. Each interval adds praise to the
 * storage kept by PraiseDataHandler and hands the new fill rate to ShowFill, which opens the
 * bubble and the tap area together; OnClick takes the praise out and closes both. The flag
 * canGeneratePraiseValue gates the timer, and the amount itself is not kept here.
 */
#include "park/DeviceMailBox.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "engine/Clock.h"
#include "engine/Touchable.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneProgressBubble.h"
#include "state/AnalysisMgr.h"
#include "state/PraiseDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/PraiseAndProfitStateMgr.h"

DeviceMailBox::DeviceMailBox()
    : tips(SceneProgressBubble::Create(*FindParkObject(parkObjIdEnum::MailBox), {0, 1.1f}, "praise"))
    , box(FindParkObject(parkObjIdEnum::MailBox)->GetNode().Add<TapArea>(Box{{-.5f, -.2f}, {.5f, 1.1f}}))
    , canGeneratePraiseValue(TutorialDataHandler::instance->HasBadBehaviourTutorialPass())
{
    instance = this;
    box.takes = false;
    for (Signal<>* click : {&tips.click, &box.click})
        click->Add(*this, [this] { OnClick(); });
    // Only lifts the gate: the first praise then comes with the next interval, whereas
    // RefreshByTutorial adds it at once.
    EventMgr::badBehaviourTutorialComplete.Add(*this, [this] { canGeneratePraiseValue = true; });
    Clock::instance->Every(*this, GameConfig::autoAddPraiseIntervalDuration, [this] { IntervalHandle(); });
    if (canGeneratePraiseValue)                         // shows what is left from the last session
        ShowFill(PraiseDataHandler::instance->GetMailBoxFillRate());
}

void DeviceMailBox::IntervalHandle()
{
    if (canGeneratePraiseValue)
        ShowFill(PraiseDataHandler::instance->AddOnceMailBoxPraiseValueStorage());
}

void DeviceMailBox::ShowFill(float fill)
{
    // A low fill hides nothing, so a bubble that is up stays up until OnClick takes it down.
    if (fill <= GameConfig::storeCoinOverHeadShowRate)
        return;
    tips.Show(fill);
    box.takes = true;
}

void DeviceMailBox::RefreshByTutorial()
{
    canGeneratePraiseValue = true;
    IntervalHandle();
}

bool DeviceMailBox::CanClick() const { return tips.IsShown(); }

// Less than 1 praise stays in the box.
void DeviceMailBox::OnClick()
{
    PraiseDataHandler& praise = *PraiseDataHandler::instance;
    // OnClick is public, so a call can come while no bubble is up; CanClick turns it away.
    if (!CanClick() || praise.GetMailBoxPraiseValueStorage() < 1)
        return;
    praise.ReceiveMailBoxPraiseValueStorage();
    tips.Hide();
    box.takes = false;
    PraiseAndProfitStateMgr::instance->ShowPraiseValueRiseEffect(true);
    clickEvent.Raise();
    AnalysisMgr::LogEvent("GamePlay_PickUpPraiseValueFromMailBox");
}

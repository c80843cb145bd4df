#include "core/EventMgr.h"
#include "state/TreasureHuntDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "themes/HuntWindows.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/WindowMgr.h"

// The first hunt is a gift, and so is the first rescue. A player who leaves in the middle of it has seen enough.
Routine TreasureHunt(Guide& guide)
{
    const Lines Word{"tutorialTreasureHunt", "TutorialTreasureHunt"};
    const char *const Entry = "GoTreasureHuntWindow", *const Tips = "TreasureHuntTipsPage",
               *const Loss = "TreasureHuntGameLoseNewWindow";
    LockedView still;
    FreeHunt gift;
    guide.Veil(Guide::Dark);
    co_await RightBottomButtonMgr::instance->ShowBtnGroupForTutorial();
    co_await guide.Press(RightBottomButtonMgr::instance->GetBtnByType(RightBottomButtonType::TreasureHunt), Word(1), 160);
    Word.Passed(1);
    co_await guide.Expect(Entry);

    Wait<> entered = Closed(Entry);
    co_await guide.Press(FindButton(Entry, "freeBtn"), Word(2), -200);
    Word.Passed(2);
    TutorialDataHandler::instance->RecordTutorialPass("treasureHunt");
    HuntStorageModel hunt;
    hunt.isGift = true;                                 // the rescue stays free, even if the player quits before it
    TreasureHuntDataHandler::instance->KeepOpenHunt(hunt);
    EventMgr::treasureHuntTutorialComplete.Raise();
    co_await entered;

    Wait<> read = Closed(Tips);
    WindowMgr::instance->ShowAsync(Tips);
    guide.StepBack();
    co_await read;
    Word.Passed(3);
    Wait<> lost = Opened(Loss), paid = Opened("TreasureHuntViewAllGetAwardNewWindow"), left = Closed("TreasureHuntWindow");
    WindowMgr::instance->ShowAsync("TreasureHuntWindow");
    int end = co_await First(std::move(lost), std::move(paid), std::move(left));        // the player may also leave at once
    if (end != 0)
        co_return;
    co_await guide.Press(FindButton(Loss, "freeReviveBtn"), Word(3), -300);
    Word.Passed(4);
}

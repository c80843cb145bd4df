#include "core/EvaluationSystemConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "state/EvaluationSystemDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/TopBar.h"
#include "ui/WindowMgr.h"

// The resort's rating, and how it gets a better one.
Routine Evaluation(Guide& guide)
{
    const Lines Word{"tutorialEvaluation", "TutorialEvaluation"};
    const char* const Window = "EvaluationSystemWindow";
    if (EvaluationSystemDataHandler::instance->GetEvaluationSystemLevel() > 1)
        co_return;                                      // the player was quicker, and knows it already
    LockedView still;
    co_await guide.Press(&TopBar::instance->GetEvaluationBtn(), Word(1), -300);
    Word.Passed(1);
    co_await guide.Expect(Window);

    const EvaluationSystemConfig& first = *EvaluationSystemConfigMgr::instance->GetEvaluationSystemConfigByLevel(1);
    std::string rating = FillPattern(Word(2), {LocalizationMgr::GetText(first.name)});
    co_await guide.Show(FindPart(Window, "curLevelContainer"), rating, -400);
    Word.Passed(2);
    co_await guide.Show(FindPart(Window, "nextLevelContainer"), Word(3), -640);
    Word.Passed(3);
    Button* join = FindButton(Window, "canJoinBtn");
    if (!join)
        co_return;                                      // the next level asks for more than the resort has
    co_await guide.Press(join, Word(4), 200);
    Word.Passed(4);
}

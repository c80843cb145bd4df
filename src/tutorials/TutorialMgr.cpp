#include "tutorials/TutorialMgr.h"

#include "core/EventMgr.h"
#include "core/PageHold.h"
#include "engine/Clock.h"
#include "kit/Place.h"
#include "state/TutorialDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Tutorials.h"
#include "ui/MainPageOccupyMgr.h"

#include <algorithm>

void TutorialMgr::Woken()
{
    veil = &Guide::AddVeil(GetNode());
    TutorialDataHandler::instance->isInHardTutorial = false;            // a tutorial that was playing ended with its scene
    for (const Tutorial& tutorial : Tutorials)
        if (tutorial.event)
            tutorial.event->Add(*this, [this, &tutorial] { PlayWhenDue(tutorial); });
}

void TutorialMgr::PlayWhenDue(const Tutorial& tutorial)
{
    if (waiting.contains(&tutorial) || TutorialDataHandler::instance->CheckHasTutorialPass(tutorial.key)
        || (tutorial.isDue && !tutorial.isDue()))
        return;
    waiting.insert(&tutorial);
    Queue(tutorial);
}

// Players get some time to play between two lessons. Only one without `isDue` can't wait: it is due at its event alone.
void TutorialMgr::Queue(const Tutorial& tutorial)
{
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::Tutorial, [this, &tutorial] {
        if (TutorialDataHandler::instance->CheckHasTutorialPass(tutorial.key) || (tutorial.isDue && !tutorial.isDue()))
            return;                                     // played at the start of the game, or no longer due
        if (double rest = rested - Clock::instance->Now(); tutorial.isDue && rest > 0)
            Clock::instance->After(*this, float(rest), [this, &tutorial] { Queue(tutorial); });
        else
            Play(tutorial);
    }, true);
}

Routine TutorialMgr::PlayNewerTutorials()
{
    bool isNew = !TutorialDataHandler::instance->CheckHasNewerTutorialPass();
    veil->takesTaps = isNew;                            // a quick finger would open what the tutorial is about to ask for
    co_await Seconds(.1f);                              // until everything in the park has started
    for (const Tutorial& tutorial : Tutorials)
        if (!tutorial.event && !TutorialDataHandler::instance->CheckHasTutorialPass(tutorial.key))
            co_await Play(tutorial);
    if (isNew)
        EventMgr::tutorialTotalEnd.Raise();
}

Routine TutorialMgr::PlayIfDue(std::string key)
{
    auto tutorial = std::ranges::find(Tutorials, key, &Tutorial::key);
    if (tutorial != Tutorials.end() && !TutorialDataHandler::instance->CheckHasTutorialPass(key) && tutorial->isDue())
        co_await Play(*tutorial);
}

void TutorialMgr::PlayBrokenOff()
{
    for (const Tutorial& tutorial : Tutorials)
        if (tutorial.isDue)
            PlayWhenDue(tutorial);
}

bool TutorialMgr::TryPlay(const std::string& key)
{
    auto tutorial = std::ranges::find(Tutorials, key, &Tutorial::key);
    if (tutorial == Tutorials.end())
        return false;
    Play(*tutorial);
    return true;
}

// A tutorial that finds something missing counts as passed, so that nobody stays locked behind the veil.
Routine TutorialMgr::Play(const Tutorial& tutorial)
{
    PageHold hold(GetNode());
    TutorialDataHandler::instance->isInHardTutorial = true;
    EventMgr::tutorialStart.Raise();
    Node& overlay = Cover(GetNode(), tutorial.key);
    Guide& guide = overlay.Add<Guide>(overlay, *veil);
    try {
        co_await tutorial.play(guide);
    } catch (const std::exception&) {
        LogException("the tutorial " + std::string(tutorial.key), std::current_exception());
    }
    guide.StepBack();
    overlay.Destroy();
    TutorialDataHandler::instance->RecordTutorialPass(tutorial.key);
    TutorialDataHandler::instance->isInHardTutorial = false;
    constexpr double Rest = 45;
    rested = Clock::instance->Now() + Rest;
    EventMgr::tutorialEnd.Raise();
    if (tutorial.over)
        tutorial.over->Raise();
}

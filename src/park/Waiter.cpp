#include "park/Waiter.h"

#include "core/Seasons.h"
#include "engine/Figure.h"
#include "engine/Node.h"
#include "kit/DisplayStyleMgr.h"
#include "park/ParkObject.h"

void Waiter::Started()
{
    if (auto seasons = DisplayStyleMgr::instance)
        seasons->AddObjToListAndSetCurStyle(*this, StyleRule::WaitsForAll, [this](DisplayStyleEnum style) {
            auto show = [this](const char* slot, bool on) {
                figure.SetSlotColour(slot, on ? Colour{} : Colour{0, 0, 0, 0});
            };
            for (const Season& season : GetSeasons())
                show(season.headgear.front, season.theme == GetThemeOfStyle(style));
            show("head", GetSeason(GetThemeOfStyle(style)).headgear.isOverOwn);
        });
}

void Waiter::Welcome(bool handsOver)
{
    welcome.Stop();
    welcome = PlayWelcome(handsOver);
}

Routine Waiter::PlayWelcome(bool handsOver)
{
    co_await Raised(figure.Play("welcome", false).ended);
    if (handsOver)
        co_await Raised(figure.Play("put", false).ended);
    figure.Play("stand");
}

void WelcomeAt(const ParkObject* counter, bool handsOver)
{
    if (Waiter* waiter = counter ? counter->GetNode().GetBelow<Waiter>() : nullptr)
        waiter->Welcome(handsOver);
}

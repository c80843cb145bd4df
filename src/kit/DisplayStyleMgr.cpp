/*
 * Keeps a list of callbacks with their owners and passes each the style that its rule allows.
 * Registering shows the stored style at once, and ChangeAllObjStyle sends a new one to the owners
 * still there. The constructor also hooks the manager into Outside, and the destructor replaces
 * that hook, which captures `this`, with an empty one.
 */
#include "kit/DisplayStyleMgr.h"

#include "core/EventMgr.h"
#include "engine/Log.h"
#include "state/Outside.h"
#include "state/ThemeDataHandler.h"
#include "state/UserDataHandler.h"

#include <algorithm>

namespace {

// Whether the season's last gift has been unwrapped, which brings the looks that wait for it.
bool IsUnwrapped(ThemeTypeEnum theme)
{
    const ThemeDataHandler* themes = ThemeDataHandler::instance;        // none in a park without records
    return DisplayStyleMgr::isThemeAllMax(theme) && !(themes && themes->HasWrappedGift(theme));
}

DisplayStyleEnum GetEffectiveStyle(DisplayStyleEnum style, StyleRule rule)
{
    ThemeTypeEnum theme = GetThemeOfStyle(style);
    // Original never makes anyone wait; for other themes a waiting follower gets Ordinary until
    // the theme is complete and unwrapped.
    bool waits = rule == StyleRule::WaitsForAll && theme != ThemeTypeEnum::Original;
    return waits && !IsUnwrapped(theme) ? DisplayStyleEnum::Ordinary : style;
}

}

DisplayStyleMgr::DisplayStyleMgr()
{
    instance = this;
    Outside::restylePark = [this](DisplayStyleEnum style) { ChangeAllObjStyle(style); };
}

DisplayStyleMgr::~DisplayStyleMgr()
{
    instance = nullptr;
    Outside::restylePark = [](auto) {};
}

void DisplayStyleMgr::AddObjToListAndSetCurStyle(Owner& owner, StyleRule rule, Show show)
{
    std::erase_if(followers, [](auto& follower) { return !follower.owner; });
    auto old = std::ranges::find(followers, &owner, &Follower::owner);
    if (old == followers.end())
        followers.push_back({&owner, rule, show});
    else
        *old = {&owner, rule, show};
    UserDataHandler* user = UserDataHandler::instance;  // none in a park without records
    DisplayStyleEnum style = user ? user->GetCurDisplayStyle() : DisplayStyleEnum::Ordinary;
    show(GetEffectiveStyle(style, rule));
}

bool DisplayStyleMgr::RemoveObjFromStyleObjList(Owner& owner)
{
    return std::erase_if(followers, [&](auto& follower) { return follower.owner == &owner; }) > 0;
}

void DisplayStyleMgr::ChangeAllObjStyle(DisplayStyleEnum style)
{
    Log("切换风格:" + NameOf(style));
    for (const Follower& follower : std::vector(followers))     // a copy: followers may come and go meanwhile
        if (follower.owner)
            Guarded("a change of style", [&] { follower.show(GetEffectiveStyle(style, follower.rule)); });
    // Comes after the loop, so listeners run when the followers have had their turn.
    EventMgr::setDisplayStyle.Raise(style);
}

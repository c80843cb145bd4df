#pragma once

#include "core/Seasons.h"
#include "engine/Component.h"

#include <functional>
#include <vector>

// Whether an object waits with the look of a season until its theme is complete, and the last gift unwrapped.
enum class StyleRule { NeverWaits, WaitsForAll };

// The look of the season: the park, the guests and the windows follow it, each by its own rule. Which style the player
// chose is kept in the user's record; this only shows it.
class DisplayStyleMgr final : public Component
{
public:
    static inline DisplayStyleMgr* instance = nullptr;

    DisplayStyleMgr();
    ~DisplayStyleMgr() override;

    using Show = std::function<void(DisplayStyleEnum)>;

    // Shows the chosen style at once, then each one that is switched to, as long as the owner lives. An owner is on the
    // list only once; its latest call counts.
    void AddObjToListAndSetCurStyle(Owner& owner, StyleRule rule, Show show);
    bool RemoveObjFromStyleObjList(Owner& owner);       // was it there?

    void ChangeAllObjStyle(DisplayStyleEnum style);

    // Of the season's theme. None is before the themes say so.
    static inline std::function<bool(ThemeTypeEnum)> isThemeAllMax = [](auto) { return false; };

private:
    struct Follower { Ref<Owner> owner; StyleRule rule; Show show; };

    std::vector<Follower> followers;                    // in the order in which they came
};

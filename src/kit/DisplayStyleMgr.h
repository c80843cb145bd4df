#pragma once

#include "core/Seasons.h"
#include "engine/Component.h"

#include <functional>
#include <vector>

// Whether an object takes on the look of a season at once, or only when the season's theme is complete and its last
// gift unwrapped.
enum class StyleRule { NeverWaits, WaitsForAll };

// The look of the season: the park, the guests and the windows follow it, each by its own rule. The player's choice is
// kept in the user's record; this class only shows it.
class DisplayStyleMgr final : public Component
{
public:
    static inline DisplayStyleMgr* instance = nullptr;

    DisplayStyleMgr();
    ~DisplayStyleMgr() override;

    using Show = std::function<void(DisplayStyleEnum)>;

    // Shows the chosen style at once, and each new one for as long as the owner lives. An owner is on the list only
    // once; its latest call counts.
    void AddObjToListAndSetCurStyle(Owner& owner, StyleRule rule, Show show);
    bool RemoveObjFromStyleObjList(Owner& owner);       // false if it wasn't on the list

    void ChangeAllObjStyle(DisplayStyleEnum style);

    // Whether a season's theme is complete. Set by the theme manager; without it none is.
    static inline std::function<bool(ThemeTypeEnum)> isThemeAllMax = [](auto) { return false; };

private:
    struct Follower { Ref<Owner> owner; StyleRule rule; Show show; };

    std::vector<Follower> followers;                    // in the order in which they came
};

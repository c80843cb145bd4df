#pragma once

#include "engine/Enum.h"
#include "engine/Geometry.h"

#include <span>

NAMED_ENUM(ThemeTypeEnum, Original, Christmas, WinterOlympics)
NAMED_ENUM(DisplayStyleEnum, None = -1, Ordinary, Christmas, WinterOlympics)
NAMED_ENUM(
    BgmEnum, Origin, Plot, HotSellBgm, Christmas1Bgm, Christmas2Bgm, Christmas3Bgm, WinterOlympics, TreasureHunter,
    Afternoon)

// What a theme says about itself, to all who show it. A new season is one more of these, its lines in the theme tables and
// under "seasons" on the map, its texts, and drawings that end in its name.
struct Season
{
    ThemeTypeEnum theme;
    const char *name, *sign;                            // texts: its own, and what the park is called meanwhile
    const char *hero;                                   // picture of what it brings
    const char *icon, *candy;                           // its button, and what its tasks bring
    const char *ending;                                 // of drawings in the park that are made for it
    const char *page;                                   // key of the window with its stages and tasks; none: nothing to do
    BgmEnum music;                                      // from its last level on

    // Falls over the park while it changes its clothes. Without a picture it is a plain stripe.
    struct Stripe { const char* picture; Colour colour; } stripes[2];

    // From its last level on guests and staff wear these slots of their figures; without any they keep their own hats. The
    // back may need another one, and so do children.
    struct Headgear { const char *front, *back, *child; bool isOverOwn; } headgear;
};

std::span<const Season> GetSeasons();                   // by theme
const Season& GetSeason(ThemeTypeEnum theme);

// A theme and its look have the same number.
constexpr ThemeTypeEnum GetThemeOfStyle(DisplayStyleEnum style)
{
    return style == DisplayStyleEnum::None ? ThemeTypeEnum::Original : ThemeTypeEnum(style);
}
constexpr DisplayStyleEnum GetStyleOfTheme(ThemeTypeEnum theme) { return DisplayStyleEnum(theme); }

#pragma once

#include "engine/Enum.h"
#include "engine/Geometry.h"

#include <span>

NAMED_ENUM(ThemeTypeEnum, Original, Christmas, WinterOlympics)
NAMED_ENUM(DisplayStyleEnum, None = -1, Ordinary, Christmas, WinterOlympics)
NAMED_ENUM(
    BgmEnum, Origin, Plot, HotSellBgm, Christmas1Bgm, Christmas2Bgm, Christmas3Bgm, WinterOlympics, TreasureHunter,
    Afternoon)

// All that sets a theme apart, for the code that shows it. Seasons.cpp lists what a new season needs.
struct Season
{
    ThemeTypeEnum theme;
    const char *name, *sign;                            // text keys: its name, and the park's name while it lasts
    const char *hero;                                   // picture of what it brings
    const char *icon, *candy;                           // pictures of its button and of what its tasks bring
    const char *ending;                                 // suffix of the names of the park's drawings for it
    const char *page;                                   // key of the window with its stages and tasks; null: it has none
    BgmEnum music;                                      // from its last level on

    // Stripes that fall over the park while its look changes; plain ones when they have no picture.
    struct Stripe { const char* picture; Colour colour; } stripes[2];

    // From its last level on, guests and staff wear these slots of their figures; where the slots are empty, they keep
    // their own hats. The back view and children may need other slots.
    struct Headgear { const char *front, *back, *child; bool isOverOwn; } headgear;
};

std::span<const Season> GetSeasons();                   // indexed by theme
const Season& GetSeason(ThemeTypeEnum theme);

// A theme and its look have the same number.
constexpr ThemeTypeEnum GetThemeOfStyle(DisplayStyleEnum style)
{
    return style == DisplayStyleEnum::None ? ThemeTypeEnum::Original : ThemeTypeEnum(style);
}
constexpr DisplayStyleEnum GetStyleOfTheme(ThemeTypeEnum theme) { return DisplayStyleEnum(theme); }

#include "core/Seasons.h"

#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"

// Another season needs:
// - its names at the end of the enums in Seasons.h, and a row below
// - its stages, levels and tasks in the theme tables; what these put into the park, under "seasons" on the map
// - the visitors that come with it in Merrymaker.cpp, and its help in RuleExplainWindow.cpp
// - its texts, and its drawings: those of its table rows in art/theme; those of the interface and the park end in its name
// - its tune in AudioMgr.cpp

namespace {

using enum ThemeTypeEnum;

constexpr Colour White, Red = Colour::Hex(0xf4695c), Blue = Colour::Hex(0x5bb8f5), Pale = Colour::Hex(0xe3effc);

constexpr Season Seasons[] = {
    {.theme = Original,
     .name = "UI_ThemeSystem_Original",
     .sign = "UI_Christmas_Rules5",
     .hero = "park/tree_1",
     .icon = "theme",
     .candy = "",
     .ending = "",
     .page = nullptr,
     .music = BgmEnum::Origin,
     .stripes = {{"", Blue}, {"", Pale}},
     .headgear = {"", "", "", true}},
    {.theme = Christmas,
     .name = "UI_ThemeSystem_Christmas",
     .sign = "UI_Christmas_Rules4",
     .hero = "park/great_tree_5",
     .icon = "theme",
     .candy = "candy",
     .ending = "christmas",
     .page = "ThemeSystemChristmasStyleWindow",
     .music = BgmEnum::Christmas3Bgm,
     .stripes = {{"", Red}, {"", White}},
     .headgear = {"head_c", "head_c", "head_c", false}},
    {.theme = WinterOlympics,
     .name = "UI_ThemeSystem_WinterOlympics",
     .sign = "UI_WinterOlympics_Sign",
     .hero = "theme/games_stage_3",
     .icon = "games",
     .candy = "medal",
     .ending = "winter",
     .page = "ThemeSystemOlympicStyleWindow",
     .music = BgmEnum::WinterOlympics,
     .stripes = {{"effects/ski_blue", White}, {"effects/ski_white", White}},
     .headgear = {"goggles", "head_g", "head_g", true}},
};

// Saved progress and the themes that players can choose are indexed by theme, too
static_assert(std::size(Seasons) == std::tuple_size_v<decltype(GamePlayStorageModel::curThemeStage)>);
static_assert(std::size(Seasons) == std::tuple_size_v<decltype(GamePlayStorageModel::curThemeLevel)>);
static_assert(std::size(Seasons) == std::tuple_size_v<decltype(GamePlayStorageModel::curThemeCandyNum)>);
static_assert(std::size(Seasons) == std::size(GameConfig::canThemeShow));

}

std::span<const Season> GetSeasons() { return Seasons; }
const Season& GetSeason(ThemeTypeEnum theme) { return Seasons[size_t(theme)]; }

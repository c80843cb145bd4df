// The window that chooses the theme of the park, and the page after each stage of a theme.

#include "core/GameConfig.h"
#include "core/Names.h"
#include "core/Seasons.h"
#include "core/ThemeConfigMgr.h"
#include "effects/ShowParts.h"
#include "kit/AudioMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "platform/RuleExplainWindow.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ThemeDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "themes/ThemeMgr.h"
#include "themes/ThemeWindows.h"
#include "ui/WindowBase.h"

#include <algorithm>

// Draws two pages: a list in which the player compares and switches the themes of the park, and a
// celebration after a stage of a theme. Both share the helpers below, which turn the stage rows of
// a theme into a bar of marks and a row of final rewards. The list page only notes the choice; the
// theme is switched in RemoveEvent, after both pages have been told to close. The celebration is
// opened through ShowStageUp, builds its page and leaves the rest to the routine Complete, which
// decides when a tap may close it.
std::string ThemePicture(const std::string& name) { return PictureFor(PathConfig::themeSystemPath + name); }

namespace {

std::vector<const ThemeStageConfig*> GetStages(ThemeTypeEnum theme)
{
    std::vector<const ThemeStageConfig*> stages;
    // Rows of higher levels are dropped and the order of the config is kept, so index 0 is the
    // first stage. Callers index into the result and need at least one such row.
    for (auto row : ThemeConfigMgr::instance->GetThemeStageConfigsByThemeType(theme))
        if (row->level == 0)
            stages.push_back(row);
    return stages;
}

// The stages for a bar, the first `done` of them ticked
std::vector<Mark> MarkStages(ThemeTypeEnum theme, int done)
{
    std::vector<Mark> marks;
    // The size of the list before the push is the index of the stage being added. With done = 2,
    // stages 0 and 1 get the tick and stage 2 still shows its own sign.
    for (auto stage : GetStages(theme))
        marks.push_back({.text = "", .icon = int(marks.size()) < done ? "ok" : ThemePicture(stage->stageImg + "_sign")});
    return marks;
}

// Finished stages are ticked; the present one fills up with its levels.
void PutStages(Node& parent, Vec2 leftMiddle, float width, ThemeTypeEnum theme, int present, float schedule)
{
    std::vector<Mark> marks = MarkStages(theme, present);
    // A finished theme can hand in a stage past the last mark. With four marks and present = 4,
    // the bar is held at mark 3, and the search for "step4" finds nothing, so no fill is drawn.
    Node& bar = PutSteps(parent, leftMiddle, width, marks, {std::min(present, int(marks.size()) - 1)});
    if (Node* step = bar.Find("step" + std::to_string(present))) {
        Node& plate = *step->GetChildren().front();
        // The fill grows upward over a plate that turns grey, so that the yellow part shows the
        // progress. It is added after the sign and would cover it, which is why the sign is moved
        // to the front below.
        Image& fill = PutImage(*step, "round_yellow", {}, plate.scale.x);
        fill.fill = Fill::Up;
        fill.amount = schedule;
        plate.Get<Image>()->Set("ui/round_grey");
        step->GetChildren()[1]->MoveToFront();          // the sign of the stage
    }
}

void PutFinalAwards(Node& parent, ThemeTypeEnum theme, Vec2 middle, float size)
{
    // Starting one step left of the middle centres a row of three. With size 88 the step is 105.6,
    // so the wells sit at -105.6, 0 and +105.6 from the middle.
    float step = size * 1.2f, x = middle.x - step;
    // The pictures of the final rewards are read from the first stage's row, whatever stage the
    // player has reached.
    for (const std::string& award : GetStages(theme)[0]->finalRewardImg) {
        Node& well = PutPlate(parent, "well", {x - size / 2, middle.y - size / 2}, {size, size}).GetNode();
        PutPicture(well, ThemePicture(award), {size / 2, size / 2}, size * .78f);
        x += step;
    }
}

class ThemeSystemWindow final : public PageBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_ThemeSystem_Title"), .width = WideWindow});
        AddHelp(column, RuleType::ThemeSystem);
        const char* sign = GetSeason(data.GetCurThemeType()).sign;
        AddPara(column, GetText("UI_ThemeSystem_Now") + "  " + Tinted(GetText(sign), Tone::Lack), 25, Tone::Heading);
        Node& list = AddList(column).content;
        FillList(list);
        // The captured list stays the same node as long as the page is open, because FillList
        // empties it and never replaces it.
        EveryDayStorageDataHandler::newDay.Add(*this, [this, &list] {   // a new day hands over what was left to collect
            if (!TutorialDataHandler::instance->isInHardTutorial)       // a tutorial may point into the list
                FillList(list);
        });
    }

    void FillList(Node& list)
    {
        // Emptying first lets the same method serve the first build and the refresh on a new day,
        // without doubling the rows.
        Empty(list);
        for (const Season& season : GetSeasons())
            if (GameConfig::canThemeShow[int(season.theme)])
                AddTheme(list, season);
    }

    void AddTheme(Node& column, const Season& season)
    {
        ThemeTypeEnum theme = season.theme;
        bool isNow = theme == data.GetCurThemeType();
        ButtonLook look = isNow ? Done() : ButtonLook{.text = GetText("UI_ThemeSystem_Switch"), .tone = "green"};
        Row row = AddRow(column, {.picture = season.hero, .title = GetText(season.name),
                                  .text = isNow ? GetText("Common_InUse") : "", .action = look, .height = 124});
        row.node.name = NameOf(theme);
        // The row of the present theme gets no handler, so Choose only ever runs for a real
        // change.
        if (!isNow)
            row.action->click.Add(*this, [this, theme] { Choose(theme); });
        // A theme without a page of its own gets just the row to switch to it, without stages or
        // final rewards.
        if (!season.page)
            return;
        Node& stages = AddBlock(column, 76, "stages");
        // Stages count from 1 and marks from 0. In stage 3, present is 2: two marks are ticked and
        // the third one fills up.
        int present = data.IsThemeAllMax(theme) ? GameConfig::themeMaxStage : data.GetCurThemeStage(theme) - 1;
        // The width gives up 92 so that the bar keeps 46 free on the right as well as on the left.
        PutStages(stages, {46, 40}, stages.size.x - 92, theme, present, data.GetSchedule(theme));
        Node& awards = AddBlock(column, 92, "maxThemeAwards");
        PutText(awards, GetText("UI_ThemeSystem_FinalAwards"), {12, 46}, 320, Plain(24, Tone::Heading, Align::Left));
        PutFinalAwards(awards, theme, {awards.size.x - 170, 46}, 88);
    }

    // The page of the old theme closes, too: its tasks no longer count.
    void Choose(ThemeTypeEnum theme)
    {
        // The switch has not happened yet, so the current theme is still the old one, and its page
        // is the one to close. Switching first would look for the wrong page.
        const char* page = GetSeason(data.GetCurThemeType()).page;
        if (WindowBase* below = page ? WindowMgr::instance->Find(page) : nullptr)
            below->CloseWindow();
        chosen = theme;                                 // the park changes behind the curtain
        CloseWindow();
    }

    void RemoveEvent() override
    {
        // Closing the page without a choice leaves chosen empty, and the park stays as it is.
        if (chosen)
            ThemeMgr::instance->SwitchStyle(*chosen);
    }

    ThemeDataHandler& data = *ThemeDataHandler::instance;
    std::optional<ThemeTypeEnum> chosen;
};

// The stage counts from 1 and is the one just finished.
class ThemeSystemStyleUpStageWindow final : public PageBase
{
public:
    ThemeSystemStyleUpStageWindow(ThemeTypeEnum theme, int stage) : theme(theme), stage(stage) {}

private:
    void Build() override
    {
        Node& page = MakePage(false);
        // A stage below 1 is shown as the first one. A stage beyond the last row makes at() throw.
        const ThemeStageConfig& row = *GetStages(theme).at(size_t(std::max(stage, 1)) - 1);
        PutRays(page, {375, 480}, 2.1f);
        PutRibbon(page, GetText("UI_ThemeSystemStyleUpStage_Title"), {375, 202});
        Throw(page, Twinkle, {0, 187});
        Settle(PutPicture(page, ThemePicture(row.stageImg), {375, 480}, 330), .2f);
        PutText(page, GetText(row.stageName), {375, 700}, 560, OnColour(36, "yellow"));
        Node& stages = Put(page, {375, 830}, {560, 80}, "stages");
        PutText(page, GetText("UI_ThemeSystem_FinalAwards"), {375, 950}, 560, OnColour(24));
        PutFinalAwards(page, theme, {375, 1036}, 110);
        hint = &PutPill(page, GetText("Common_TapToGoOn"), {375, 1200}, {.size = 24});
        // The hint stays hidden until Complete has reached the point where a tap really closes the
        // page.
        hint->GetNode().SetOn(false);
        Complete(page, stages);
    }

    // The bar runs to the mark, which is then ticked. A first tap skips the wait, and only after that a tap closes the page.
    Routine Complete(Node& page, Node& stages)
    {
        // For stage 2, mark is 1: the first bar has one tick and stands at mark 0, then runs to
        // mark 1, and the second bar has two ticks. For stage 1 the first bar has no tick and
        // starts at -1, before the first mark.
        const int mark = stage - 1;
        Node& before = PutSteps(stages, {0, 40}, stages.size.x, MarkStages(theme, mark),
                                {.present = mark - 1, .callsNext = true});
        Touchable& veil = *GetNode().Find("veil")->Get<Touchable>();
        // First tells which of its waits ended: 0 is the tap, 1 the half second. A tap this early
        // skips the run of the bar altogether.
        if (co_await First(Raised(veil.click), Seconds(.5f)) != 0) {
            // The run is started before the wait, so that a tap can cut the waiting short while
            // the bar is still on its way.
            Wait<> isThere = Arm(RunToStep(before, mark, .5f));
            co_await First(Raised(veil.click), std::move(isThere));
        }
        // The running bar is thrown away whether it has arrived or not, so a skipped run ends in
        // the same picture as a full one. Its node must not be used after this.
        Empty(stages);
        Node& after = PutSteps(stages, {0, 40}, stages.size.x, MarkStages(theme, stage), {.present = mark});
        Pop(*after.Find("step" + std::to_string(mark)));
        co_await Seconds(.4f);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
        for (float side : {-1.f, 1.f})
            Throw(page, Confetti(60, {4, 8}, 90, 100), {side * 225, -233}).GetNode().MoveToBack();       // behind the words
        hint->GetNode().SetOn(true);
        // Added last, so the taps that skipped the wait cannot also close the page.
        veil.click.Add(*this, [this] { CloseWindow(); });
    }

    const ThemeTypeEnum theme;
    const int stage;
    Caption* hint = nullptr;
};

const WindowTemplate<ThemeSystemWindow> Themes("ThemeSystemWindow");
// The constructor needs a theme and a stage, so the template is given a pair; Show passes the
// actual ones.
const WindowTemplate<ThemeSystemStyleUpStageWindow> UpStage("ThemeSystemStyleUpStageWindow", ThemeTypeEnum::Christmas, 1);

}

void ShowStageUp(ThemeTypeEnum theme, int stage)
{
    // The name has to match the one given to the template above.
    WindowMgr::instance->Show<ThemeSystemStyleUpStageWindow>("ThemeSystemStyleUpStageWindow", theme, stage);
}

/*
 * Builds the page of one theme and registers it for each season that has a page. Take collects a
 * reward, lets candy fly to the arc and moves the sign there; when the reward makes a level due,
 * the page closes and RemoveEvent hands over to ThemeMgr::CatchUp. The rows are made once in
 * Build, and Refresh fills them again whenever counts, rewards or the day change. The flag
 * isLevelDue ties this together: while it is set, the buttons that lead elsewhere do nothing.
 */
#include "core/EventMgr.h"
#include "core/Seasons.h"
#include "effects/EffectMgr.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "platform/RuleExplainWindow.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ThemeDataHandler.h"
#include "themes/ThemeMgr.h"
#include "themes/ThemeWindows.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <tuple>
#include <utility>

using enum ThemeTaskStateEnum;

namespace {

// The levels of a stage on an arc, along which a piece of candy moves as tasks are done.
class ThemeSystemStyleSchedule final : public Component
{
public:
    explicit ThemeSystemStyleSchedule(ThemeTypeEnum theme) : theme(theme) {}

    void Woken() override
    {
        const std::string candy = GetSeason(theme).candy;
        const ThemeDataHandler& data = *ThemeDataHandler::instance;
        auto rows = ThemeConfigMgr::instance->GetThemeStageConfigsByStage(theme, data.GetCurThemeStage(theme));
        progress = data.GetSchedule(theme);
        for (int i = 0; i < Dots; i++) {
            // 41 dots leave 40 gaps, so the first lies at 0, dot 20 at .5 and the last at 1.
            Node& dot = Put(GetNode(), At(float(i) / (Dots - 1)), {}, "dot");
            dot.scale = {.8f, .8f};
            dots.push_back(&dot.Add<Image>("effects/dot"));
        }
        for (size_t i = 0; i < rows.size(); i++) {
            // Levels are spread evenly, whatever candy they need: five rows stand at 0, .25, .5,
            // .75 and 1. The progress from GetSchedule is drawn on this same scale.
            float place = float(i) / float(rows.size() - 1);
            Node& mark = Put(GetNode(), At(place), {}, "level" + std::to_string(i));
            Image& plate = PutImage(mark, "round_grey", {}, .86f);
            PutPicture(mark, ThemePicture(rows[i]->levelImg), {0, -2}, 56);
            PutPill(mark, std::to_string(rows[i]->needCandy), {0, 44}, {.icon = candy, .size = 18});
            marks.push_back({&mark, &plate, place});
        }
        sign = &Put(GetNode(), At(progress), {}, "sign");
        PutPicture(*sign, candy, {0, -58}, 62);
        Bob(*sign->GetChildren().front());
        // Colours the dots and marks for the progress already made, which no animation has done
        // yet.
        Show(progress);
    }

    Vec2 GetSignPlace() const { return sign->GetWorldPosition(); }

    TweenPtr MoveTo(float target)                       // never backwards, even if the candy is still moving
    {
        // Several rewards can run their animations at once. If one has brought the sign to .5
        // while another is at .3, the larger value wins and the sign stays.
        auto show = [this](float now) { Show(std::max(now, progress)); };
        return Animate<float>(*this, progress, target, .8f, show, {.ease = Ease::InOutSine});
    }

private:
    static constexpr int Dots = 41;
    static constexpr float Lean = 30;                   // how far the sign leans at the ends of the arc, in degrees

    Vec2 At(float place) const
    {
        float width = GetNode().size.x - 130;
        // A parabola that is 0 at both ends and 1 in the middle, with y counted downwards. On a
        // node 700 wide, place 0 is at (65, 118), .5 at (350, 180) and 1 at (635, 118).
        return {65 + width * place, 118 + 62 * (4 * place * (1 - place))};
    }

    void Show(float now)
    {
        progress = now;
        for (int i = 0; i < Dots; i++) {
            // The small margin lets a dot count as reached when rounding leaves the progress just
            // short of it.
            bool isReached = float(i) / (Dots - 1) <= now + .001f;
            dots[size_t(i)]->colour = Colour::Hex(isReached ? 0xffb52e : 0x7f97cf);
        }
        // A plate that is already green is passed over, so a mark swells once and not on every
        // step of the animation.
        for (Place& mark : marks)
            if (mark.at <= now + .001f && mark.plate->GetName() != "ui/round_green") {
                mark.plate->Set("ui/round_green");
                if (sign)
                    Swell(*mark.node);
            }
        Vec2 place = At(now);
        // At counts y downwards, as Put takes it, while a node's own position counts upwards.
        sign->position = {place.x, -place.y};
        // Gives -30 degrees at the start, -15 at a quarter, 0 in the middle and 30 at the end.
        sign->turn = Lean * (2 * now - 1);
    }

    struct Place { Node* node; Image* plate; float at; };

    const ThemeTypeEnum theme;
    std::vector<Image*> dots;
    std::vector<Place> marks;
    Node* sign = nullptr;
    float progress = 0;
};

// The page of a theme: how far it has come, and the tasks that take it further.
class ThemeSystemStyleWindow final : public PageBase
{
public:
    explicit ThemeSystemStyleWindow(ThemeTypeEnum theme) : theme(theme) {}

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText(season.name), .width = WideWindow, .style = NameOf(theme), .space = 12});
        int stage = data.GetCurThemeStage(theme);
        // The row of level 0 supplies the name and picture for the whole stage.
        const ThemeStageConfig* row = ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(theme, stage, 0);
        Node& place = AddBlock(column, 252, "schedule");
        place.Add<Image>("ui/stage_" + NameOf(theme));
        AddCaption(Put(place, {place.size.x / 2, 36}, {440, 64}, "stage"),
                   {.text = GetText(row->stageName), .icon = ThemePicture(row->stageImg), .style = OnColour(28), .iconSize = 64});
        Button& themes = PutRound(column, "theme", {38, 20}, {.scale = .8f});
        // Keeps the button in its corner instead of giving it a line in the column.
        themes.GetNode().ignoresLayout = true;
        themes.click.Add(*this, [this] {
            if (!isLevelDue)                            // otherwise the page closes by itself
                WindowMgr::instance->ShowAsync("ThemeSystemWindow");
        });
        schedule = &place.Add<ThemeSystemStyleSchedule>(theme);
        PutHelp(place, {place.size.x - 36, 36}).click.Add(*this, [this] {
            if (!isLevelDue)
                ShowRules(FromName<RuleType>(NameOf(theme)).value_or(RuleType::ThemeSystem));
        });
        Node& list = AddList(column).content;
        for (bool isChallenge : {false, true}) {
            headings[isChallenge] = &AddBlock(list, 36, "heading");
            for (const ThemeTaskDTO& task : data.GetThemeTaskDTOs(theme, isChallenge)) {
                // Rows are made only here. Refresh looks each task up among them, so this must
                // come first, and later lists may hold only tasks found here.
                rows.push_back({task.task, &AddBlock(list, 92, task.state == Locked ? "later" : "task")});      // for a lesson
                rows.back().node->Add<Image>();
            }
        }
        Refresh();
        EventMgr::themeTaskCurNumAdd.Add(*this, [this](ThemeTypeEnum) { Refresh(); });
        EveryDayStorageDataHandler::newDay.Add(*this, [this] {
            Refresh();
            schedule->MoveTo(data.GetSchedule(theme));  // what was left to collect has been handed over
        });
    }

    // The page keeps the look of its own theme, whatever style the park changes to.
    void SetSubclassByStyle(DisplayStyleEnum) override { SetStyle(GetFrame(), NameOf(theme)); }

    void Refresh()
    {
        for (bool isChallenge : {false, true}) {
            ThemeDataHandler::Candy candy = data.GetTodayCandy(theme, isChallenge);
            Node& heading = *headings[isChallenge];
            // Headings are built anew each time, as nothing in them can be pressed; task rows are
            // rebuilt only when they have changed.
            Empty(heading);
            std::string title = GetText(isChallenge ? "UI_ThemeSystemStyle_Challenge" : "UI_ThemeSystemStyle_EveryDay");
            PutText(heading, title, {4, 18}, 400, Plain(24, Tone::Heading, Align::Left));
            PutPill(heading, std::to_string(candy.today) + "/" + std::to_string(candy.most), {heading.size.x, 18},
                    {.icon = season.candy, .align = Align::Right});
            for (const ThemeTaskDTO& task : data.GetThemeTaskDTOs(theme, isChallenge))
                ShowTask(task);
        }
    }

    void ShowTask(const ThemeTaskDTO& task)
    {
        TaskRow& shown = Find(task.task);
        std::tuple now{task.state, task.curNum, task.needNum};
        // The exchange stores the new values while comparing the old ones, so the next call has
        // them to compare with.
        if (std::exchange(shown.shows, now) == now)
            return;                                     // nothing new, and another finger may lie on the button
        Node& row = *shown.node;
        Empty(row);
        bool isLocked = task.state == Locked, isDone = task.state == Complete || task.state == Max;
        row.Get<Image>()->Set(isLocked ? "ui/slot_locked" : "ui/row");
        PutPicture(row, ThemePicture(task.img), {48, 44}, 60).alpha = isLocked ? .5f : 1;
        const Colour& told = task.state == Reward ? Tone::Good : isLocked ? Tone::Soft : Tone::Body;
        std::string need = std::to_string(task.needNum);
        PutText(row, GetText(task.desc, {need}), {92, 32}, 350, Plain(23, told, Align::Left));
        // Progress beyond the goal is cut off: 7 of 5 shows as 5/5. A finished task shows the full
        // number whatever its count says.
        int done = isDone ? task.needNum : std::min(task.curNum, task.needNum);
        const Colour& counted = task.state == Reward ? Tone::Good : task.state == GoTo ? Tone::Lack : Tone::Soft;
        PutText(row, std::to_string(done) + "/" + need, {92, 62}, 90, Plain(21, counted, Align::Left));
        Node& gain = Put(row, {170, 62}, {0, 30}, "gain");
        // Fixes the left edge, so that the caption grows to the right with its text.
        gain.pivot.x = 0;
        std::string candy = "+" + std::to_string(ThemeDataHandler::GetCandyOfTask(task.task.isChallenge));
        AddCaption(gain, {.text = candy, .icon = season.candy, .style = Plain(21, Tone::Good), .iconSize = 30, .gap = 2,
                          .side = 0, .hugs = true});
        Vec2 right{row.size.x - 92, 43};
        if (isDone) {
            PutPicture(row, "ok", right, 60);
        } else if (isLocked) {
            PutPill(row, std::to_string(task.unlockNeedExp), right, {.icon = "exp"});
        } else {
            bool canTake = task.state == Reward;
            ButtonLook take{.text = GetText("Common_Collect"), .tone = "green"},
                go{.text = GetText("Common_GoThere"), .tone = "blue"};
            Button& button = PutButton(row, canTake ? take : go, right, 164, 76);
            // The task and canTake are copied, and stay true for this button: when the state
            // changes, ShowTask empties the row and makes another one.
            button.click.Add(*this, [this, &button, task = task.task, canTake] {
                if (canTake)
                    Take(task, button);
                else if (!isLevelDue && !Find(task).quickTaps.IsRunning())        // a quick tap still means "Collect"
                    Leave(task);
            });
        }
    }

    void Leave(const ThemeTask& task)
    {
        // Must be set before closing, since RemoveEvent reads it to decide where to go.
        wanted = task;
        CloseWindow();
    }

    // The candy flies to the arc, which fills up. A new level is shown in the park, even if the player closes the page first.
    Routine Take(ThemeTask task, Button& button)
    {
        // Read first, because Refresh may remove the button; it must not be used after that.
        Vec2 start = button.GetNode().GetWorldPosition();
        if (!data.TryRewardThemeTask(theme, task))
            co_return;
        // Refresh can put a "go" button where "collect" was. Until this routine ends, a second tap
        // there is not taken as a wish to leave.
        Find(task).quickTaps = QuickTapsOver(TapTime::Double);
        // The local copy belongs to this reward. An earlier flight that ends after a later reward
        // has made a level due doesn't close the page.
        bool isLast = isLevelDue = data.IsLevelDue(theme);
        float target = data.GetSchedule(theme);         // another reward may follow while the candy flies
        Refresh();
        co_await EffectMgr::instance->PlayFlyPropToProEffect(theme, start, schedule->GetSignPlace());
        co_await schedule->MoveTo(target);
        if (!isLast)
            co_return;
        co_await EffectMgr::instance->Admire(1);
        CloseWindow();
    }

    void RemoveEvent() override
    {
        // A due level comes before a wanted task. As this runs on closing, the level is also shown
        // when the player leaves during the flight.
        if (isLevelDue)
            ThemeMgr::instance->CatchUp();
        else if (wanted)
            GoToThemeTask(*wanted);
    }

    struct TaskRow
    {
        ThemeTask task;
        Node* node;
        // State, count and goal as last drawn, which ShowTask compares to skip needless work.
        std::tuple<ThemeTaskStateEnum, int, int> shows = {};
        Routine quickTaps = {};
    };

    TaskRow& Find(const ThemeTask& task)
    {
        // The result is used without a check for the end, so the task must be one that Build has
        // made a row for.
        return *std::ranges::find_if(rows, [&](const TaskRow& one) { return one.task.Is(task); });
    }

    const ThemeTypeEnum theme;
    // Members are initialised in the order they are declared, so theme has to stay above this
    // line.
    const Season& season = GetSeason(theme);
    ThemeDataHandler& data = *ThemeDataHandler::instance;
    ThemeSystemStyleSchedule* schedule = nullptr;
    // Indexed by isChallenge: 0 for the everyday tasks, 1 for the challenges.
    Node* headings[2] = {};
    std::vector<TaskRow> rows;
    std::optional<ThemeTask> wanted;
    bool isLevelDue = false;
};

// The constant exists for its initialiser, which registers the pages before any of them can be
// opened by name. GetSeasons must therefore work during static initialisation.
const bool AreKnown = [] {
    for (const Season& season : GetSeasons())
        if (season.page)
            WindowTemplate<ThemeSystemStyleWindow>(season.page, season.theme);
    return true;
}();

}

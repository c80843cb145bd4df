// Which theme the park wears, and the page after each stage of one.

#include "core/Names.h"
#include "core/ThemeConfigMgr.h"
#include "effects/AudioMgr.h"
#include "engine/Particles.h"
#include "platform/RuleExplainWindow.h"
#include "state/ThemeDataHandler.h"
#include "themes/ThemeMgr.h"
#include "themes/ThemeWindows.h"
#include "ui/Motions.h"
#include "ui/WindowBase.h"

#include <algorithm>

std::string ThemePicture(const std::string& name)
{
    return PictureFor(std::string(PathConfig::themeSystemPath) + "Christmas/" + name);
}

namespace {

constexpr ThemeTypeEnum Christmas = ThemeTypeEnum::Christmas;

std::vector<const ThemeStageConfig*> GetStages()
{
    std::vector<const ThemeStageConfig*> stages;
    for (auto row : ThemeConfigMgr::instance->GetThemeStageConfigsByThemeType(Christmas))
        if (row->level == 0)
            stages.push_back(row);
    return stages;
}

// The stages along a bar; those behind are ticked.
Node& PutStages(Node& parent, Vec2 leftMiddle, float width, int present)
{
    std::vector<Mark> marks;
    for (auto stage : GetStages())
        marks.push_back({.text = "", .icon = int(marks.size()) < present ? "ok" : ThemePicture(stage->stageImg + "_sign")});
    return PutSteps(parent, leftMiddle, width, marks, std::min(present, int(marks.size()) - 1));
}

class ThemeSystemWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_ThemeSystem_Title"), .width = WideWindow});
        AddHelp(column, RuleType::ThemeSystem);
        ThemeTypeEnum now = data.GetCurThemeType();
        const char* sign = now == Christmas ? "UI_Christmas_Rules4" : "UI_Christmas_Rules5";
        AddPara(column, GetText("UI_ThemeSystem_Now") + "  <color=#fe8c48>" + GetText(sign) + "</color>", 25, Tone::Heading);
        AddTheme(column, ThemeTypeEnum::Original, "park/tree_1", "UI_ThemeSystem_Original");
        if (!GameConfig::canThemeShow[int(Christmas)])
            return;
        AddTheme(column, Christmas, "park/great_tree_5", "UI_ThemeSystem_Christmas");
        Node& stages = AddBlock(column, 76, "stages");
        PutStages(stages, {46, 40}, stages.size.x - 92, data.IsThemeAllMax(Christmas) ? 4 : data.GetCurThemeStage(Christmas) - 1);
        AddHeading(column, GetText("UI_ThemeSystem_FinalAwards"));
        Node& rewards = AddBlock(column, 132, "maxThemeAwards");
        float x = rewards.size.x / 2 - 150;
        for (const std::string& reward : GetStages()[0]->finalRewardImg) {
            Node& well = PutPlate(rewards, "well", {x - 62, 2}, {124, 124}).GetNode();
            PutPicture(well, ThemePicture(reward), {62, 62}, 96);
            x += 150;
        }
    }

    void AddTheme(Node& column, ThemeTypeEnum theme, const char* picture, const char* name)
    {
        bool isNow = theme == data.GetCurThemeType();
        ButtonLook look = isNow ? Done() : ButtonLook{.text = GetText("UI_ThemeSystem_Switch"), .tone = "green"};
        Row row = AddRow(column, {.picture = picture, .title = GetText(name), .text = isNow ? GetText("Common_InUse") : "", .action = look});
        row.node.name = theme == Christmas ? "christmasStyle" : "originalStyle";
        if (!isNow)
            row.action->click.Add(*this, [this, theme] {
                chosen = theme;
                data.SetCurThemeType(theme);
                CloseWindow();
            });
    }

    void RemoveEvent() override
    {
        if (chosen)
            ThemeMgr::instance->SwitchStyle(*chosen);
    }

    ThemeDataHandler& data = *ThemeDataHandler::instance;
    std::optional<ThemeTypeEnum> chosen;
};

const ParticleStyle Ribbons = {
    .pictures = {"effects/confetti~flat"}, .rate = 0, .burst = 60, .loop = false, .life = {1.4f, 2.4f}, .speed = {4, 8},
    .angle = 90, .spread = 100, .gravity = {0, -6}, .drag = .5f, .size = {.6f, 1.1f}, .sizes = {1, 1, 1, 0}, .turn = {0, 360},
    .spin = {-400, 400}, .tints = {Colour::Hex(0xf4695c), Colour::Hex(0xffcf4a), Colour::Hex(0x6cc96b)}};

class ThemeSystemStyleUpStageWindow final : public PageBase
{
public:
    explicit ThemeSystemStyleUpStageWindow(int stage = 1) : stage(stage) {}

private:
    void Build() override
    {
        Node& page = MakePage(false);
        const ThemeStageConfig& row = *GetStages().at(size_t(std::max(stage, 1)) - 1);
        TurnBy(PutImage(page, "rays_gold", {375, 480}, 2.1f).GetNode(), -360, 24, {.repeat = Repeat::FromStart});
        PutRibbon(page, GetText("UI_ThemeSystemStyleUpStage_Title"), {375, 202});
        Settle(PutPicture(page, ThemePicture(row.stageImg), {375, 480}, 330), .2f);
        PutText(page, GetText(row.stageName), {375, 700}, 560, OnColour(36, "yellow"));
        Node& bar = Put(page, {375, 830}, {560, 80}, "stages");
        PutStages(bar, {0, 40}, 560, stage - 1);
        hint = &PutText(page, GetText("Common_TapToGoOn"), {375, 1200}, 0, OnColour(24));
        hint->GetNode().SetOn(false);
        Complete(page, bar);
    }

    // First its mark is ticked; only then a tap goes on.
    Routine Complete(Node& page, Node& bar)
    {
        co_await Seconds(1);
        Empty(bar);
        Node& marks = PutStages(bar, {0, 40}, 560, stage);
        Pop(*marks.Find("step" + std::to_string(stage - 1)));
        co_await Seconds(.4f);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
        for (float x : {150.f, 600.f}) {
            Node& ribbon = Put(page, {x, 900}, {}, "caidai");
            ribbon.scale = {100, 100};
            ribbon.Add<Particles>(Ribbons);
        }
        hint->GetNode().SetOn(true);
        GetNode().Find("veil")->Get<Touchable>()->click.Add(*this, [this] { CloseWindow(); });
    }

    const int stage;
    Text* hint = nullptr;
};

const WindowTemplate<ThemeSystemWindow> Themes("ThemeSystemWindow");
const WindowTemplate<ThemeSystemStyleUpStageWindow> UpStage("ThemeSystemStyleUpStageWindow");

}

void ShowStageUp(int stage)
{
    WindowMgr::instance->Show<ThemeSystemStyleUpStageWindow>("ThemeSystemStyleUpStageWindow", stage);
}

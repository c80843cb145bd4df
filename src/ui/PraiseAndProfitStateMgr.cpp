/*
 * Runs the popularity strip: a bar in three thirds, a star and a text, which may lag behind the
 * real praise until the announcing stars have landed. A rise is queued in coming and a fall is
 * shown at once; ReceiveStar takes one rise off the queue when a star lands. Both lead to
 * ShowChange, which moves the strip from shown to the landed praise, step by step. ShowPresent
 * drops the queue and the running show and jumps to the real value.
 */
#include "ui/PraiseAndProfitStateMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "core/PraiseValueConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "state/Outside.h"
#include "state/PraiseDataHandler.h"
#include "ui/ProfitDialog.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <numeric>

namespace {

// Full lies a little under 1, so that a rounded result still counts as the maximum.
constexpr float Width = 262, Height = 40, Full = .999f;

struct StageLook { const char *bar, *tone; };
const StageLook& LookOf(int star)
{
    static const StageLook Looks[] = {{"ui/bar_red", "red"}, {"ui/bar_yellow", "yellow"}, {"ui/bar_green", "green"}};
    // Star 0, when no stage matches the praise, takes the look of star 1.
    return Looks[std::clamp(star, 1, 3) - 1];
}

int StarOf(float praise)
{
    const PraiseValueConfig* stage = PraiseValueConfigMgr::instance->GetConfigByPraiseValue(praise);
    return stage ? stage->starNum : 0;
}

// "120% Popular"
std::string GetStateStr(float praise)
{
    const PraiseValueConfig* stage = PraiseValueConfigMgr::instance->GetConfigByPraiseValue(praise);
    return stage ? std::to_string(int(stage->profitPercent)) + "% " + GetText(stage->name) : "";
}

Image& AddGlow(Image& bar)
{
    Image& glow = Cover(bar.GetNode(), "glow").Add<Image>(bar.GetName());
    glow.fill = Fill::Right;
    glow.shines = true;
    glow.GetNode().alpha = 0;
    return glow;
}

// The old look of a node fades away over its new one.
void LeaveBehind(Node& node, const std::function<void(Node&)>& copyLook, float seconds)
{
    Node& old = Cover(node, "before");
    copyLook(old);
    FadeTo(old, 0, seconds, {.ease = Ease::InOutSine})->then = [&old] { old.Destroy(); };
}

}

// Later members are built from earlier ones, so the class has to declare strip before the bar, the
// bar before its glow, and the star before its white copy.
PraiseAndProfitStateMgr::PraiseAndProfitStateMgr(Node& area)
    : strip(Put(area, {150 + Width / 2, 146}, {Width, Height}, "praise"))
    , openProfitDialogButton(strip.Add<Button>())
    , progressBarImage(PutGauge(strip, {0, Height / 2}, {Width, Height}))
    , proEffect(AddGlow(progressBarImage))
    , starImage(PutPicture(strip, "star", {0, Height / 2}, 62))
    , starWhite(PutPicture(starImage, "ui/icon_star~flat", {31, 31}, 62))
    , stateText(PutText(strip, "", {Width / 2 + 12, Height / 2 - 1}, 200, OnColour(21, "green")))
{
    instance = this;
    openProfitDialogButton.margin = 20;                 // covers all of its star
    for (int third : {1, 2})
        PutImage(strip, "notch", {Width * float(third) / 3, Height / 2});
    starWhite.alpha = 0;
    stateText.GetNode().MoveToFront();
    starImage.MoveToFront();
    ShowPresent();
    EventMgr::praiseChange.Add(*this, [this](float before, float now) {
        if (now > before)
            coming.push_back(now - before);
        else if (now < before)
            change = ShowChange();
    });
    openProfitDialogButton.click.Add(*this, [this] { OpenProfitDialog(); });
    Outside::playPraiseRise = [this] { ShowPraiseValueRiseEffect(false); };
}

PraiseAndProfitStateMgr::~PraiseAndProfitStateMgr()
{
    instance = nullptr;
    // An empty function, so that a later call does not reach this object.
    Outside::playPraiseRise = [] {};
}

float PraiseAndProfitStateMgr::TransformPraiseToContinuous(float praise)
{
    const std::vector<PraiseValueConfig>& stages = PraiseValueConfigMgr::instance->GetAllPraiseValueConfigs();
    for (size_t i = 0; i < 3; i++) {
        float from = float(stages.at(i).rangeMin), to = i < 2 ? float(stages.at(i + 1).rangeMin) : GameConfig::maxPraise;
        // Each stage fills a third, however wide its range. In a second stage from 100 to 200, a
        // praise of 150 gives (1 + .5) / 3 = .5. On a border both stages give the same result.
        if (praise >= from && praise <= to)
            return (float(i) + (praise - from) / (to - from)) / 3;
    }
    return 0;
}

// ---- changes

float PraiseAndProfitStateMgr::GetLandedPraise() const
{
    // With a praise of 120 and rises of 5 and 3 still to come, the strip stands for 112.
    return PraiseDataHandler::instance->GetPraiseValue() - std::accumulate(coming.begin(), coming.end(), 0.f);
}

void PraiseAndProfitStateMgr::ReceiveStar()
{
    // ShowPresent may have emptied the queue while the star flew; its rise is then already shown.
    if (coming.empty())
        return;
    coming.pop_front();
    change = ShowChange();
}

Routine PraiseAndProfitStateMgr::ShowChange()
{
    change.Stop();                                      // otherwise the last change would end on its old value
    // exchange hands the old value to StarOf and stores the new one, which the second StarOf then
    // reads.
    int before = StarOf(std::exchange(shown, GetLandedPraise())), now = StarOf(shown);
    if (now != before && !WindowMgr::instance->GetFront())      // an open window hides the strip
        EffectMgr::instance->PlayShowTextEffect(stateText.GetNode().GetWorldPosition(),
                                                GetAnyText(now > before ? "UI_MainPage_PopularityStrip_StageUp"
                                                                        : "UI_MainPage_PopularityStrip_StageDown"));
    float end = TransformPraiseToContinuous(shown);
    if (end < Full)
        SetMaxLevelEffect(false);
    if (now > before) {                                 // first up to the new third; then the bar takes its colour
        // The start of the new third: 2 / 3 for star 3. At the maximum it runs through to the end,
        // and the last FillBar has next to nothing left to move.
        co_await FillBar(end >= Full ? 1 : float(now - 1) / 3);
        ShowStage(true);
        co_await Seconds(.7f);
    } else {
        ShowStage(now < before);
    }
    co_await FillBar(end);
    if (end >= Full)
        SetMaxLevelEffect(true);
}

TweenPtr PraiseAndProfitStateMgr::FillBar(float amount)
{
    // Otherwise two tweens would pull at the same amount.
    if (filling)
        filling->Stop();
    return filling = FillTo(progressBarImage, amount, .5f);
}

// All at once, without a show.
void PraiseAndProfitStateMgr::ShowPresent()
{
    change.Stop();
    if (filling)
        filling->Stop();
    // Comes before GetLandedPraise, which would otherwise subtract the rises still waiting.
    coming.clear();
    shown = GetLandedPraise();
    progressBarImage.amount = TransformPraiseToContinuous(shown);
    ShowStage(false);
    SetMaxLevelEffect(progressBarImage.amount >= Full);
}

void PraiseAndProfitStateMgr::ShowStage(bool isAnimated)
{
    const StageLook& look = LookOf(StarOf(shown));
    if (isAnimated) {
        // Has to come before the Set calls below: it copies the drawing, text and style that are
        // still shown.
        LeaveBehind(progressBarImage.GetNode(), [this](Node& old) {
            Image& image = old.Add<Image>(progressBarImage.GetName());
            image.fill = Fill::Right;
            image.amount = progressBarImage.amount;
        }, .3f);
        LeaveBehind(stateText.GetNode(), [this](Node& old) { old.Add<Text>(stateText.Get(), stateText.GetStyle()); }, .45f);
        proEffect.amount = progressBarImage.amount;
        FadeTo(proEffect.GetNode(), .7f, .3f)->then = [this] { FadeTo(proEffect.GetNode(), 0, .4f); };
    }
    progressBarImage.Set(look.bar);
    proEffect.Set(look.bar);
    stateText.SetStyle(OnColour(21, look.tone));
    stateText.Set(GetStateStr(shown));
}

// At the highest praise the bar keeps glowing.
void PraiseAndProfitStateMgr::SetMaxLevelEffect(bool isOn)
{
    // maxLevelEffect is set just while the glow runs, so it tells the state; without this check a
    // repeated call would start a second glow or stop a null tween.
    if (isOn == bool(maxLevelEffect))
        return;
    if (isOn) {
        proEffect.GetNode().alpha = 0;
        proEffect.amount = 1;
        maxLevelEffect = FadeTo(proEffect.GetNode(), .4f, 1, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    } else {
        std::exchange(maxLevelEffect, nullptr)->Stop();
        FadeTo(proEffect.GetNode(), 0, .25f);
    }
}

// ---- the star that announces a rise

Routine PraiseAndProfitStateMgr::ShowPraiseValueRiseEffect(bool isShowWindow, Vec2 start)
{
    float praise = PraiseDataHandler::instance->GetPraiseValue();
    // Great is a higher star than the strip shows, or the maximum when the strip is not there yet.
    bool isGreat = StarOf(praise) > StarOf(shown) || (praise >= GameConfig::maxPraise && shown < praise);
    if (isShowWindow) {
        const char* key = "CongratulateGainPraiseWindow";
        // Both waits are made before ShowAsync, so that an opening or closing right away is not
        // missed.
        Wait<> opened = Opened(key), closed = Closed(key);
        WindowMgr::instance->ShowAsync(key);
        co_await opened;
        // If the window is already gone, the given start is used.
        if (WindowBase* window = WindowMgr::instance->Find(key))
            start = Camera::instance->WorldToCanvas(window->GetNode().FindBelow("star")->GetWorldPosition());
        co_await closed;
    }
    Vec2 end = Camera::instance->WorldToCanvas(starImage.GetWorldPosition());
    EffectMgr& effects = *EffectMgr::instance;
    Routine flight = isGreat ? effects.PlayGetPraiseStarEffect2(start, end) : effects.PlayGetPraiseStarEffect1(start, end);
    co_await flight;
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetPraiseValue);
    ReceiveStar();
    Swell(starImage);
    co_await FadeTo(starWhite, .5f, .23f);
    FadeTo(starWhite, 0, .27f);
}

void PraiseAndProfitStateMgr::OpenProfitDialog()
{
    ShowPresent();
    ProfitDialog::Open();
}

/*
 * Offers a temporary rise in income, step by step, free or for an advert. Fill draws the steps,
 * the time left and the answer button from ResidentAdDataHandler, and runs again when a boost ends
 * or a new day begins. A successful Boost closes the window and hands over to Celebrate, which
 * shows the park and then opens a fresh window through ShowBoosted. That window gets isBoosted, so
 * its first Fill plays StepUp instead of drawing the finished steps.
 */
#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/ResidentAdConfigMgr.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Layout.h"
#include "engine/Numbers.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "park/CameraFocusMgr.h"
#include "state/AdDataHandler.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "ui/GameUI.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <utility>

namespace {

void ShowBoosted();

// The steps of the boost, ticked up to a level
Node& PutLevels(Node& block, int level)
{
    // Levels count from 1 and steps from 0: at level 2, steps 0 and 1 are ticked and step 1 is the
    // present one. Level 0 gives -1, which is no step's index.
    std::vector<Mark> marks;
    for (const ResidentAdConfig& row : ResidentAdConfigMgr::instance->GetConfigs())
        marks.push_back({.text = "", .icon = int(marks.size()) < level ? "ok" : "coin",
                         .below = std::to_string(int(row.profit * 100)) + "%"});
    return PutSteps(block, {40, 36}, block.size.x - 80, marks,
                    {.present = level - 1, .callsNext = true, .below = Plain(20, Tone::Heading)});
}

// The bar runs to the new step, which then pops up.
Routine StepUp(Node& block, int level)
{
    // Needs a level of at least 1. For level 3 it draws two ticks, runs the bar to step 2, then
    // replaces the drawing with one of three ticks and pops its "step2". The node in before
    // belongs to the emptied drawing and must not be used after that.
    Node& before = PutLevels(block, level - 1);
    co_await Seconds(.5f);
    co_await RunToStep(before, level - 1, .6f);
    Empty(block);
    Node& step = *PutLevels(block, level).Find("step" + std::to_string(level - 1));
    Pop(step);
    Throw(step, Burst);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
}

// Shows the park with its new prices, and then the window again, with the step that was reached.
Routine Celebrate(GameUI& ui)
{
    // Held as a local, so the screen stays locked until the new window has been asked for. The
    // routine uses nothing of the old window, which Boost has told to close before it starts this.
    Prop lock = ui.LockFullScreen();
    Vec2 rental = CameraFocusMgr::GetFocusItemDataById(parkObjIdEnum::BuildingLease)->at;
    co_await CameraFocusMgr::instance->FocusByPos(rental, FocusLevelEnum::Middle);
    co_await EffectMgr::instance->PlayAllDeviceAndBuildingUpgradeEffect();
    ShowBoosted();
}

// Everything pays more for some minutes. There are five steps; each costs an advert, but the very first is free.
class ResidentAdWindow final : public WindowBase
{
public:
    explicit ResidentAdWindow(bool isBoosted = false) : isBoosted(isBoosted) {}

private:
    void Build() override
    {
        AddChanging(MakeFrame({.title = GetText("UI_ResidentAd_Title")}),
                    {&EventMgr::residentAdProfitEnd, &EveryDayStorageDataHandler::newDay},
                    [this](Node& column) { Fill(column); });
        ShowVipBanner([this] { CloseWindow(); });
        Clock::instance->Every(*this, 1, [this] { UpdateRestTime(); });
    }

    void Fill(Node& column)
    {
        AddStage(column, 230, "scenes/coins_3");
        AddSteps(column);
        AddPara(column, GetText("UI_ResidentAd_Desc"));
        restTime = &AddBar(column, GetRestShare(), {.tone = "red", .height = 44}, "clock");
        UpdateRestTime();
        AddAnswer(column);
    }

    void AddSteps(Node& column)
    {
        Node& block = AddBlock(column, 100);
        int level = boost.GetCurProfitLevel();
        // The exchange clears the flag, so a later Fill doesn't play the rise again. Level 0 has
        // no earlier step to rise from.
        if (std::exchange(isBoosted, false) && level > 0)
            StepUp(block, level);
        else
            PutLevels(block, level);
    }

    void AddAnswer(Node& column)
    {
        const ResidentAdConfig* next = levels.GetConfigByLevel(boost.GetCurProfitLevel() + 1);
        bool isFree = boost.IsCurResidentFree(), isUsedUp = ResidentAdDataHandler::IsUsedUpToday();
        bool areAdvertsLeft = AdDataHandler::CanWatchRewardAdToday();
        // A free boost passes these limits. Otherwise the answer is a refusal when no adverts are
        // left today, or when the day's boosts are used up and the player has no card; with a card
        // the offer is made, but needsCard is set.
        if (!isFree && (!areAdvertsLeft || (isUsedUp && !AdButtonFunction::IsHaveAdFuncCard()))) {
            AddRefusal(column, "UI_ResidentAd_Finished", areAdvertsLeft ? nullptr : "showToast_NoTotalAdTimesToday");
            return;
        }
        if (!next) {
            AddRefusal(column, "UI_ResidentAd_Top", "showToast_MultipleReachedMax");
            return;
        }
        float minutes = isFree ? float(levels.GetUserFirstResidentDurationMin()) : next->durationMin;
        AddPara(column, GetText("UI_ResidentAd_NextWatch", {NumberText(next->profit), NumberText(minutes)}), 24,
                Tone::Heading);
        Button& answer = *AddButtons(column, {{.text = GetText("Common_Free"), .breathes = true}})[0];
        if (isFree)
            answer.click.Add(*this, [this] { Boost(1); });
        else
            AddOffer(answer, {.position = AdBtnPosEnum::ResidentAd,
                              .text = GetText("UI_ResidentAd_Watch"),
                              .grant = [this, level = next->level] { return Boost(level); },
                              .count = [] { EveryDayStorageKey::residentAdWatchButtonClickedTimeToday.Add(); },
                              .countsVip = false,
                              .needsCard = isUsedUp});
    }

    void AddRefusal(Node& column, const char* text, const char* why)        // why: nullptr if the text says enough
    {
        AddButtons(column, {{.text = GetText(text), .tone = "grey"}})[0]->click.Add(*this, [why] {
            if (why)
                WindowMgr::instance->ShowToast(GetText(why));
        });
    }

    float GetRestShare() const
    {
        // With 300 of 1200 seconds left the share is .25. The test also keeps the total from being
        // used as a divisor when no boost runs.
        int64_t left = boost.GetRemainSec();
        return left > 0 ? float(left) / float(boost.GetTotalSec()) : 0;
    }

    void UpdateRestTime()
    {
        restTime->Set(GetRestShare(), DateUtil::SecToFormatHourStr(int(boost.GetRemainSec())));
    }

    bool Boost(int level)
    {
        // On false the window stays as it is, and the offer learns through its grant that nothing
        // was given.
        if (!boost.ProcessWatchAdSucc(level))
            return false;
        CloseWindow();
        Celebrate(*GameUI::instance);
        return true;
    }

    ResidentAdDataHandler& boost = *ResidentAdDataHandler::instance;
    const ResidentAdConfigMgr& levels = *ResidentAdConfigMgr::instance;
    Bar* restTime = nullptr;
    bool isBoosted;                                     // the player has just boosted the income
};

const WindowTemplate<ResidentAdWindow> Template("ResidentAdWindow");

void ShowBoosted() { WindowMgr::instance->Show<ResidentAdWindow>("ResidentAdWindow", true); }

}

// The resort's rating: what it is, what the next one asks for, and what it brings.

#include "core/EvaluationSystemConfigMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "state/EvaluationSystemDataHandler.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/TopBar.h"
#include "ui/UnlockNewGuestWindow.h"
#include "ui/WindowBase.h"

#include <algorithm>

namespace {

// Above a scale of 1.2 the picture with the "~200" ending is used: the badges in the two level
// plates, at 1.05, take the plain one, and the one at 1.9 for the highest level takes the other.
Node& PutBadge(Node& parent, int level, Vec2 at, float scale)
{
    Node& badge = Put(parent, at, {}, "badge");
    badge.scale = {scale, scale};
    badge.Add<Image>(EvaluationSystemConfigMgr::instance->GetBadge(level) + (scale > 1.2f ? "~200" : ""));
    return badge;
}

std::string PictureOf(const std::string& name) { return PictureFor(PathConfig::evaluationSystemPath + name); }

std::string IncomeOf(const EvaluationSystemDto& rating)
{
    return GetText("Unit_PerMinute", {rating.curProfitPerMinute.GetShowString()});
}

// First comes the show of the new rating, then its coins, and then the new guests introduce themselves.
Routine ShowNewRating(GameUI& ui, int level, std::string name, std::vector<EvaluationSystemReward> rewards, Delivery coins)
{
    // Everything but ui is taken by value, because the routine goes on after the window that
    // started it has closed, and references into that window's rating would be left hanging.
    PageHold hold(ui.GetNode());
    TopBar::instance->ShowBadge(false);                 // the show brings the new one
    co_await EffectMgr::instance->PlayEvaluationSystemUpgradeEffect(level, name);
    TopBar::instance->ShowBadge(true);
    // However many coin rewards there are, the coins fly once. Without one, a short pause takes
    // the place of the flight.
    if (std::ranges::count(rewards, EvaluationRewardEnum::Coin, &EvaluationSystemReward::kind) > 0)
        co_await EffectMgr::instance->PlayFlyCoinToCoinUIEffect(std::move(coins));
    else
        co_await Seconds(.5f);
    // Let go by hand before the routine ends, so that the page is free for the guests' windows
    // queued below.
    hold.Release();
    // Each callback keeps its own copy of the id, since it may run when the routine and its
    // rewards are gone.
    for (const EvaluationSystemReward& reward : rewards)
        if (reward.kind == EvaluationRewardEnum::NewGuest)
            MainPageOccupyMgr::instance->ShowWhenFree([id = reward.value] { ShowUnlockNewGuest(id); });
}

// The window for a rating that can still rise. Build takes one snapshot of it, and the blocks and
// both answers work from that, so the numbers don't follow changes while the window is open.
// Whether the player can join is settled then, too, and the attempt in OnCanJoin may still be
// turned down.
class EvaluationSystemWindow final : public WindowBase
{
    void Build() override
    {
        rating = EvaluationSystemDataHandler::instance->GetEvaluationSystemDto();
        if (rating.isMaxLevel) {                        // nothing is left to reach; another window says so
            CloseWindow();
            return;
        }
        AudioMgr::instance->PreLoadEffectSound(EffectSoundEnum::EvaluationUpgrade);
        Node& column = MakeFrame({.title = GetText("UI_EvaluationSystem_Title"), .width = WideWindow});
        AddLevels(column);
        AddHeading(column, GetText("UI_EvaluationSystem_Conditions"));
        AddConditions(column);
        AddHeading(column, GetText("UI_EvaluationSystem_Rewards"));
        AddRewards(column);
        bool can = EvaluationSystemDataHandler::instance->CanUpgradeEvaluationSystem().result;
        ButtonLook join{.text = GetText("UI_EvaluationSystem_Join")}, notYet{.text = GetText("Common_NotYet"), .tone = "grey"};
        Button& answer = *AddButtons(column, {can ? join : notYet})[0];
        answer.GetNode().name = can ? "canJoinBtn" : "notJoinBtn";
        // The flag is captured by value, so a tap does what the button's label and name say, even
        // if the state has changed since.
        answer.click.Add(*this, [this, can] { can ? OnCanJoin() : OnNotJoin(); });
    }

    void AddLevels(Node& column)
    {
        Node& levels = AddBlock(column, 176);
        // Two plates with a gap of 18 between them: in a block 600 wide each gets 291, and the
        // second starts at 309.
        float half = levels.size.x / 2 - 9;
        Node& now = PutPlate(levels, "well", {0, 0}, {half, 176}).GetNode();
        now.name = "curLevelContainer";
        PutBadge(now, rating.level, {64, 90}, 1.05f);
        PutText(now, GetText(rating.curLevelName), {126, 50}, half - 156, Plain(24, Tone::Heading, Align::Left, 2));
        const char* const Icons[] = {"people", "coin"};
        const std::string Values[] = {std::to_string(rating.curMaxGuestNumInPark), IncomeOf(rating)};
        for (int line = 0; line < 2; line++) {
            PutPicture(now, Icons[line], {142, 100 + 38 * float(line)}, 32);
            PutText(now, Values[line], {166, 100 + 38 * float(line)}, half - 176, Plain(20, Tone::Body, Align::Left));
        }
        Node& next = PutPlate(levels, "tile_gold", {half + 18, 0}, {half, 176}).GetNode();
        next.name = "nextLevelContainer";
        // Build has already turned away the highest level, so there is a next one to show.
        PutBadge(next, rating.level + 1, {64, 90}, 1.05f);
        PutText(next, GetText(rating.nextLevelName), {126, 66}, half - 156, Plain(24, Tone::Heading, Align::Left, 2));
        PutText(next, GetText("UI_EvaluationSystem_Next"), {126, 122}, half - 140, Plain(20, Tone::Price, Align::Left));
    }

    void AddConditions(Node& column)
    {
        std::vector<Fact> facts;
        for (const EvaluationConditionDto& condition : rating.nextLevelCondition) {
            bool isMet = condition.nowValue >= condition.needValue;
            // Capped at what is needed: 12 of 10 reads 10/10. With 7 of 10 it reads 7/10, and only
            // the 7 is tinted as lacking.
            std::string now = std::to_string(std::min(condition.nowValue, condition.needValue));
            std::string need = "/" + std::to_string(condition.needValue);
            // The text key is made from the enum's number and the picture further down from its
            // name, so renumbering or renaming a condition means changing its text key or its
            // picture as well.
            std::string label = GetText("UI_EvaluationSystem_Condition" + std::to_string(int(condition.conditionEnum)));
            facts.push_back({isMet ? "ok" : PictureOf(NameOf(condition.conditionEnum)), isMet ? Tinted(label, Tone::Good) : label,
                             isMet ? now + need : Tinted(now, Tone::Lack) + need, isMet ? Tone::Good : Tone::Body});
        }
        // Holds one text per condition, in the same order. OnNotJoin uses one index for both
        // lists, so no condition may be skipped in the loop above.
        progress = AddFacts(column, facts);
    }

    void AddRewards(Node& column)
    {
        std::vector<TileOptions> tiles;
        // The value means something different for each kind: an amount for coins, an id for a
        // guest. Any other kind gets no tile.
        for (const EvaluationSystemReward& reward : rating.nextLevelReward)
            if (reward.kind == EvaluationRewardEnum::Coin)
                tiles.push_back({"coin", BigNumber(reward.value).GetShowString()});
            else if (reward.kind == EvaluationRewardEnum::NewGuest)
                tiles.push_back({"head/" + GuestConfigMgr::instance->GetGuestConfigById(reward.value)->skin,
                                 GetText("UI_EvaluationSystem_NewGuest"), "green"});
        AddTiles(column, tiles);
    }

    void OnCanJoin()
    {
        // The upgrade is made first and the show only tells of it. The snapshot is from before the
        // upgrade, which is why the new rating is its level + 1 with the next name and rewards.
        // The window closes after a failure, too.
        if (EvaluationSystemDataHandler::instance->TryUpgradeLevelOfEvaluationSystem()) {
            ShowNewRating(*GameUI::instance, rating.level + 1, rating.nextLevelName, rating.nextLevelReward,
                          Delivery(Purse::Coins));
        } else {
            WindowMgr::instance->ShowToast(GetText("showToast_Error"));
        }
        CloseWindow();
    }

    // For two seconds, covers the conditions that are met, so that only what is still to do is seen.
    void OnNotJoin()
    {
        // The covers go on the common parent of the condition lines, which is reached through the
        // first of them, so there has to be at least one condition.
        Node& conditions = *progress.front()->GetNode().GetParent();
        // Covers from an earlier tap are still there, and more of them would pile up. If no
        // condition is met there are no covers, and each tap just shakes the block.
        if (conditions.Find("met"))
            return;
        for (size_t i = 0; i < rating.nextLevelCondition.size(); i++) {
            if (rating.nextLevelCondition[i].nowValue < rating.nextLevelCondition[i].needValue)
                continue;
            // A node's y counts upwards and Put wants the distance down from the top, so the sign
            // is turned.
            float line = -progress[i]->GetNode().position.y;
            Node& cover = Put(conditions, {conditions.size.x / 2, line}, {conditions.size.x - 16, 50}, "met");
            cover.Add<Image>("", Colour::Hex(0xf3e3c4, .8f));
            cover.alpha = 0;
            FadeTo(cover, 1, .2f);
            // The delay runs from the tap, so the cover is gone after about 2.2 seconds. Its
            // destruction is also what lets OnNotJoin work again.
            FadeTo(cover, 0, .2f, {.delay = 2})->then = [&cover] { cover.Destroy(); };
        }
        Shake(conditions);
    }

    EvaluationSystemDto rating;
    std::vector<Text*> progress;                        // of each condition
};

const WindowTemplate<EvaluationSystemWindow> Template("EvaluationSystemWindow");

// For a rating with nothing above it, so it reads only the current values and none of those for a
// next level.
class EvaluationSystemMaxLevelWindow final : public WindowBase
{
    void Build() override
    {
        EvaluationSystemDto rating = EvaluationSystemDataHandler::instance->GetEvaluationSystemDto();
        Node& column = MakeFrame({.title = GetText("UI_EvaluationSystemMaxLevel_Title")});
        Node& place = AddStage(column, 270);
        Settle(PutBadge(place, rating.level, {0, -92}, 1.9f), .2f);
        AddPara(column, GetText(rating.curLevelName), 28, Tone::Heading);
        AddPara(column, GetText("UI_EvaluationSystemMaxLevel_Desc"));
        AddChips(column, {{"people", std::to_string(rating.curMaxGuestNumInPark)}, {"coin", IncomeOf(rating)}});
    }
};

const WindowTemplate<EvaluationSystemMaxLevelWindow> MaxLevelTemplate("EvaluationSystemMaxLevelWindow");

}

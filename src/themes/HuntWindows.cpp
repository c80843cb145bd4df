/*
 * Builds the window for a lost hunt and the two pages that present what a hunt brought. The loss
 * window passes the player's choice to the run, by GiveUp or by Revive. ShowHuntAwards opens the
 * page of tiles; when that page is removed, it opens the page for surplus sculptures if the run
 * has a spill, and otherwise sends the coins off itself. The run and the Delivery are shared along
 * this chain, so the coins take off when its last page goes. A window opened without a run shows
 * sample data.
 */
#include "themes/HuntWindows.h"

#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "kit/AudioMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/AnalysisMgr.h"
#include "state/TutorialDataHandler.h"
#include "themes/HuntAwards.h"
#include "ui/Offer.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <ranges>

namespace {

// A hunt after its first level, for windows that are opened without one
HuntRunPtr MakeSampleHunt()
{
    auto run = std::make_shared<HuntRun>();
    // Digs the tiles in order and leaves out the bombs until the level counts as over. The index
    // has no bound of its own, so the loop relies on the level ending before the tiles run out.
    for (int tile = 0; !run->IsLevelOver(); tile++)
        if (run->GetTiles()[size_t(tile)].piece.pieceType != TreasureHuntPieceTypeEnum::BombPiece)
            run->Dig(tile);
    run->FinishLevel();
    return run;
}

// Buried under snow, with everything that was found. An advert digs the hunter out, once; in the lesson's hunt he needs none.
class TreasureHuntGameLoseNewWindow final : public WindowBase
{
public:
    explicit TreasureHuntGameLoseNewWindow(HuntRunPtr run = nullptr) : run(std::move(run)) {}

private:
    void Build() override
    {
        if (!run)
            run = MakeSampleHunt();
        bool isKnown = TutorialDataHandler::instance->HasTreasureHuntTutorialPass();
        if (isKnown)
            AnalysisMgr::LogEvent("Ad_HuntReviveButtonShow");
        Node& column = MakeFrame({.title = GetText("UI_TreasureHuntGameLoseNew_Title"), .closes = false});
        Node& place = AddStage(column, 220, "", {.rays = false});
        Settle(Stand(place, "guest/mascot", {0, -10}, {240, 190}), .2f);
        PutPicture(place, "items/snow", {0, -36}, 170);
        AddPara(column, GetText("UI_TreasureHuntGameLoseNew_Desc"), 24, Tone::Ink);
        if (!run->GetAwards().empty()) {
            AddHeading(column, GetText("UI_TreasureHuntGameLoseNew_Found"));
            AddAwardTiles(column, run->GetAwards());
        }
        ButtonLook quit{.text = GetText("UI_TreasureHuntGameLoseNew_Quit"), .tone = "red"};
        // The second button starts with an empty offer look; the branches below make it either a
        // free revival or an advert.
        auto buttons = AddButtons(column, {quit, OfferLook("")});
        buttons[0]->GetNode().name = "quitBtn";
        buttons[0]->click.Add(*this, [this] {
            // The run must know of the choice before the window closes, because it is asked for it
            // afterwards.
            run->GiveUp();
            CloseWindow();
        });
        // A gift revives straight from the click. The return keeps the advert offer and the VIP
        // banner out of this case.
        if (run->IsGift()) {
            SetLook(*buttons[1], {.text = GetText("Common_SecondChance"), .breathes = true});
            buttons[1]->GetNode().name = "freeReviveBtn";
            buttons[1]->click.Add(*this, [this] { Revive(); });
            return;
        }
        buttons[1]->GetNode().name = "adBtn";
        // The grant passes on the result of Revive, so the offer learns whether the second chance
        // was really given.
        AddOffer(*buttons[1], {.position = AdBtnPosEnum::TreasureHuntResurgence, .clicked = "Ad_HuntReviveButtonClicked",
                               .text = GetText("Common_SecondChance"),
                               .grant = [this] { return Revive(); }});
        ShowVipBanner();
    }

    bool Revive()
    {
        // A window that is already closing must not revive the run again. IsClosing is tested
        // first, so in that case the run isn't touched at all; if the run itself refuses, the
        // window stays open.
        if (IsClosing() || !run->Revive())
            return false;
        CloseWindow();
        return true;
    }

    HuntRunPtr run;
};

using Coins = std::shared_ptr<Delivery>;                // paid when the hunt ended; the top bar counts them when they land

// Coins go up into the purse, the last material down into the bag.
void FlyHome(const HuntRun& run, Delivery& coins)
{
    // The delivery is moved out, so this may happen once for each hunt. Without coins among the
    // finds it stays where it is.
    if (run.CountOf(AwardType::Coin) > 0)
        EffectMgr::instance->PlayFlyFanToPurseEffect(std::move(coins));
    // Searching from the back makes the first match the latest one: of material A, coin, material
    // B it takes B.
    auto lastFirst = run.GetAwards() | std::views::reverse;
    auto material = std::ranges::find(lastFirst, AwardType::Material, &AwardViewData::awardType);
    if (material != lastFirst.end())
        EffectMgr::instance->PlayFlyHuntGameGainEffect(RightBottomButtonMgr::instance->GetPositionOfBottomPart(),
                                                       PictureOfItem(material->rewardPieceItemId), false);
}

// A player who finds another copy of a sculpture at its highest level gets coins for it.
class TreasureHuntSnowSculptureResolveWindow final : public PageBase
{
public:
    explicit TreasureHuntSnowSculptureResolveWindow(HuntRunPtr run = nullptr, Coins coins = nullptr)
        : run(std::move(run)), coins(std::move(coins))
    {
    }

private:
    void Build() override
    {
        Node& page = MakePage();
        PutRays(page, {375, 560}, 1.7f);
        PutRibbon(page, GetText("UI_TreasureHuntSnowSculptureResolve_Title"), {375, 282});
        Settle(PutPicture(page, "scenes/coins_3", {375, 540}, 330), .2f);
        // Without a run the page shows 1000 as a sample amount.
        PutAmount(page, (run ? run->GetSpill() : BigNumber(1000)).GetShowString(), {375, 740});
        PutText(page, GetText("UI_TreasureHuntSnowSculptureResolve_Desc"), {375, 830}, 560,
                OnColour(25, "ink", Align::Centre, 2));
        PutPill(page, GetText("Common_TapToGoOn"), {375, 1200}, {.size = 24});
    }

    void RemoveEvent() override
    {
        // The coins wait until this page is gone. A page without a run has no delivery either, so
        // neither pointer may be dereferenced then.
        if (run)
            FlyHome(*run, *coins);
    }

    HuntRunPtr run;
    Coins coins;
};

// Everything that the hunt has brought. A tap shows the rest of it at once, another one closes the page.
class TreasureHuntViewAllGetAwardNewWindow final : public PageBase
{
public:
    explicit TreasureHuntViewAllGetAwardNewWindow(HuntRunPtr run = nullptr, Coins coins = nullptr,
                                                  std::function<void()> closes = nullptr)
        : run(std::move(run)), coins(std::move(coins)), closes(std::move(closes))
    {
    }

private:
    void Build() override
    {
        // Noted before run is filled in, since afterwards a sample could not be told from a real
        // hunt. RemoveEvent needs to know, as a sample comes without a delivery.
        isSample = !run;
        if (isSample)
            run = MakeSampleHunt();
        Node& page = MakePage();
        PutRays(page, {375, 520}, 2.2f);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
        Pop(PutRibbon(page, GetText("UI_TreasureHuntViewAllGetAwardNew_Title"), {375, 202}), .1f);
        // Rounds up to rows of four: 9 awards give 3 rows. Half their height is then 225 and the
        // middle stays at 520; with 4 rows half is 300 and the middle moves down to 560, which
        // keeps the top edge at 260.
        int rows = (int(run->GetAwards().size()) + 3) / 4;
        float half = 75 * float(rows), middle = std::max(520.f, 260 + half);        // below the ribbon
        Node& tiles = Put(page, {375, middle}, {600, 2 * half}, "tiles");
        tiles.takesTaps = false;
        AddAwardTiles(tiles, run->GetAwards(), .4f);
        // The inner node that holds the single tiles, kept so that Close can pop its children.
        presented = tiles.Find("tiles");
        // Grows with the number of tiles, as they appear one by one: 8 awards take .6 + .8 = 1.4
        // seconds.
        presentedAt = Clock::instance->Now() + .6 + .1 * double(run->GetAwards().size());
        PutText(page, GetText("UI_TreasureHuntViewAllGetAwardNew_Desc"), {375, middle + half + 70}, 560,
                OnColour(25, "ink", Align::Centre, 2));
        PutPill(page, GetText("Common_TapToGoOn"), {375, 1200}, {.size = 24});
        Throw(page, Twinkle, {0, 147}).GetNode().MoveToBack();
    }

    void Close() override
    {
        // A tap before that moment doesn't close the page. It sets the time to 0, so the next call
        // passes this test, and pops the tiles at once without their delays.
        if (Clock::instance->Now() < presentedAt) {
            presentedAt = 0;
            IgnoreSecondTap();
            for (auto& tile : presented->GetChildren())
                Pop(*tile);
            return;
        }
        // Called before the page begins to go, and not by the tap that merely hurries the tiles.
        if (closes)
            closes();
        TransOut();
    }

    void RemoveEvent() override
    {
        if (isSample)
            return;
        // The delivery goes along to the second page, which sends it off when it is removed.
        // Sending it here as well would use it twice.
        if (run->GetSpill() > 0)
            WindowMgr::instance->Show<TreasureHuntSnowSculptureResolveWindow>(
                "TreasureHuntSnowSculptureResolveWindow", run, coins);
        else
            FlyHome(*run, *coins);
    }

    HuntRunPtr run;
    Coins coins;
    std::function<void()> closes;
    Node* presented = nullptr;
    double presentedAt = 0;                             // when every tile has appeared
    bool isSample = false;
};

const WindowTemplate<TreasureHuntGameLoseNewWindow> Loss("TreasureHuntGameLoseNewWindow");
const WindowTemplate<TreasureHuntViewAllGetAwardNewWindow> All("TreasureHuntViewAllGetAwardNewWindow");
const WindowTemplate<TreasureHuntSnowSculptureResolveWindow> Resolve("TreasureHuntSnowSculptureResolveWindow");

}

void ShowHuntLoss(HuntRunPtr run)
{
    WindowMgr::instance->Show<TreasureHuntGameLoseNewWindow>("TreasureHuntGameLoseNewWindow", run);
}

void ShowHuntAwards(HuntRunPtr run, std::function<void()> closes)
{
    // Shared, because either of the two pages may turn out to be the last one and so the one that
    // sends the coins.
    auto coins = std::make_shared<Delivery>(Purse::Coins);
    WindowMgr::instance->Show<TreasureHuntViewAllGetAwardNewWindow>(
        "TreasureHuntViewAllGetAwardNewWindow", run, coins, closes);
}

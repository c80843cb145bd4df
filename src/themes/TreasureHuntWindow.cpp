/*
 * Plays a treasure hunt from its first board to the awards. Build lays out the page, AddEvent
 * starts the routine Play, and for each level Play shows the prize, lets the plate bring in the
 * board and then waits for one dig after another. The run changes first with each dig, and this
 * page then animates what came of it. Let opens and closes digging and leaving together. A hunt
 * ends through Play or LeaveWithAll, which both pay and call ShowAll, or through Bury, which goes
 * back to the window for a new hunt.
 */
#include "core/EventMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "themes/HuntAwards.h"
#include "themes/HuntWindows.h"
#include "themes/TreasureHuntPlate.h"
#include "ui/WindowBase.h"

#include <algorithm>

using Piece = TreasureHuntPieceTypeEnum;
using Tool = TreasureHuntFunctionPieceIdEnum;

namespace {

constexpr Vec2 BoardMiddle{375, 620};

// A hunt from the first board to its end, or from where it was when the game was closed. Its start has been paid for.
class TreasureHuntWindow final : public PageBase
{
    void Build() override
    {
        // Shared, because the pages for a loss and for the awards get the run as well. The plate
        // and the award list hold it by reference.
        run = std::make_shared<HuntRun>(HuntRun::Kept);
        page = &MakePage(false, Colour::Hex(0x3f5fb5));
        Node& back = GetNode().Find("veil")->AddChild("back");
        back.anchorMin = back.anchorMax = {.5f, .5f};
        FitToScreen(back, [&back] {                     // the lamps of the cave stay at the edges
            // Only a canvas higher than 1334 stretches the picture: at 1600 by about 1.2. A lower
            // one leaves the scale at 1.
            back.scale.y = std::max(1.f, Camera::instance->GetCanvasSize().y / 1334);
        });
        Put(back, {-375, -667}, {}, "cave").Add<Image>("ground/cave");

        progress = &page->AddChild("progress");
        progress->size = page->size;
        // The bar starts at the first level, and ShowLevel rebuilds it only for later ones.
        Pop(*PutLevels(1).Find("step0"), .2f);
        Node& levels = Put(*page, {375, 64}, {640, 100}, "levels");
        levels.Add<Button>(false).click.Add(*this, [this] { ShowAllPrizes(); });
        levelInfo = &PutPlate(*page, "toast", {145, 152}, {460, 92}).GetNode();
        levelText = &PutText(*levelInfo, "", {26, 32}, 300, OnColour(30, "ink", Align::Left));
        PutText(*levelInfo, GetText("UI_TreasureHunt_ClearReward"), {26, 66}, 300,
                Plain(20, Colour::Hex(0xcfe0ff), Align::Left));
        prize = &Put(*levelInfo, {395, 46}, {}, "passAwardIcon");

        mascot = &Put(*page, {196, 480}, {}, "mascot");
        mascot->scale = {1.1f, 1.1f};
        mascot->Add<Image>("guest/mascot");

        Node& bag = PutPlate(*page, "toast", {24, 1040}, {702, 152}).GetNode();
        below = &bag;
        stepIcon = &PutImage(bag, "round", {68, 54}, .9f).GetNode();
        PutPicture(bag, "material", {68, 52}, 58);
        stepText = &PutText(bag, "", {68, 114}, 0, Plain(32, Tone::White));
        plate = &Put(*page, BoardMiddle, {}, "plate").Add<TreasureHuntPlate>(*run);
        awards = &Put(bag, {351, 76}, bag.size, "awards").Add<TreasureHuntAwardList>(*run);

        gain = &PutButton(*page, {.text = GetText("Common_LeaveWithThis"), .tone = "yellow"}, {375, 1262}, 420);
        // The button starts without any width, and Let unfolds it once there is something to take
        // along.
        gain->GetNode().scale.x = 0;
        gain->click.Add(*this, [this] { LeaveWithAll(); });
        bag.MoveToFront();                              // its bubbles lie over everything, and the next tap closes them
    }

    void AddEvent() override
    {
        EventMgr::treasureHuntStartOrEnd.Raise(true);
        // The routine is kept so that LeaveWithAll can stop it.
        play = Play();
    }

    // The end is raised here and not in the hunt itself, so it is told in whatever way the page
    // closes.
    void RemoveEvent() override { EventMgr::treasureHuntStartOrEnd.Raise(false); }

    // ---- the hunt

    Routine Play()
    {
        page->alpha = 0;
        FadeTo(*page, 1, .35f);
        co_await Seconds(.4f);
        for (const AwardViewData& award : run->GetAwards())             // found before a restart
            awards->Refresh(award.awardType);
        canGain = !run->GetAwards().empty();
        // A run that was won before a restart skips the loop and goes straight to its pay.
        for (bool goesOn = !run->IsWon(); goesOn;) {
            ShowLevel();
            // Copied now, because FinishLevel takes the run on while this prize still has to fly
            // to the awards.
            const TileOptions award = GetPrize(run->GetLevel());
            co_await EffectMgr::instance->PlayTreasureHuntPassLevelViewCurAwardEffect(award.picture, prize, false, award.text);
            ShowPrize(award.picture);
            PlaceMascot();
            WindowMgr::instance->ClearToasts();         // a toast would cover the board, which is shown only once
            co_await plate->Begin();
            // A run taken up again may have been left under the snow, so this is settled before
            // the first dig.
            if (run->IsBuried())
                co_await Bury();
            while (!run->IsLevelOver()) {
                // Repeated before each dig, since Dig may have closed the board, and since a first
                // find lets the button to leave appear here.
                Let(true);
                int tile = co_await RaisedWith(plate->dig);
                co_await Dig(tile);
            }
            Let(false);
            co_await Seconds(.6f);                      // until the last find is on its way
            co_await EffectMgr::instance->Admire(.9f);
            // The type has to be read before FinishLevel, for the same reason as the prize.
            AwardType type = HuntRun::TypeOf(run->GetClearanceReward().rewardType);
            goesOn = run->FinishLevel();
            canGain = true;
            Ref<Node> slot = &awards->GetSlot(type);
            co_await EffectMgr::instance->PlayTreasureHuntPassLevelViewCurAwardEffect(award.picture, slot, true);
            awards->Refresh(type);
        }
        run->Pay();
        ShowAll();
    }

    Routine Dig(int tile)
    {
        // The first entry is the tapped tile; a second one is a bomb that the pliers have
        // disarmed. An empty list means that the run did not take the dig, and then nothing is
        // shown.
        std::vector<int> opened = run->Dig(tile);
        if (opened.empty())
            co_return;
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::TreasureHuntClickIce);
        plate->Break(tile);
        // A copy, since it is still needed after the waits below.
        const TreasureHuntPieceDto piece = run->GetTiles()[size_t(tile)].piece;
        // With an extra step the shown number waits until the picture has landed in AddStep. For
        // other pieces it is brought up to date at once.
        if (piece.functionPieceId != Tool::AddOneStep)
            shownNeed = run->GetNeedStep();
        ShowSteps();
        // Not waited for, so the player can dig on while the find is still flying.
        if (piece.pieceType == Piece::RewardPiece)
            Collect(tile, piece);
        if (piece.pieceType == Piece::FunctionPiece)
            AudioMgr::instance->PlayEffectSound(EffectSoundEnum::TreasureHuntGetItem);
        if (piece.functionPieceId == Tool::AddOneStep)
            AddStep(tile);
        if (opened.size() > 1)
            plate->Defuse(opened[1]);
        else if (piece.functionPieceId == Tool::RemoveOneBomb)
            plate->SnipAtNothing(tile);
        if (piece.functionPieceId == Tool::Chaos) {
            if (run->IsLevelOver()) {
                plate->Whirl(tile);                     // there is nothing left to muddle
            } else {
                // The tiles are about to change places, so no tap may come in between. Play opens
                // the board again before the next dig.
                Let(false);
                co_await plate->Whirl(tile);
                co_await plate->Muddle();
            }
        }
        if (piece.pieceType == Piece::BombPiece) {
            Let(false);
            co_await plate->Explode(tile);
            co_await Bury();
        }
    }

    // A find counts at once; only its picture takes a while.
    Routine Collect(int tile, TreasureHuntPieceDto piece)
    {
        canGain = true;
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::TreasureHuntGetStar);
        Hop(*mascot, 14, .3f, 2);
        AwardType type = HuntRun::TypeOf(piece.rewardPieceType);
        // The picture may land when the page has gone. References that turn empty let the two
        // callbacks below find that out.
        Ref<Node> slot = &awards->GetSlot(type);
        co_await Seconds(.5f);
        std::string picture = PictureOfItem(piece.rewardPieceItemId);
        std::function<void()> refresh = [list = Ref(awards), type] { if (list) list->Refresh(type); };
        EffectMgr::Landed pulse = [slot](int) { if (slot) Swell(*slot); };
        // Hidden just before the flying copy starts from the same place, so the piece is not seen
        // twice.
        plate->HidePicture(tile);
        EffectMgr::instance->PlayFlyOneHuntGameGainEffect(plate->GetTile(tile).GetWorldPosition(), slot->GetWorldPosition(),
                                                          picture, type == AwardType::Coin ? 10 : 1, false, refresh, pulse);
    }

    Routine AddStep(int tile)
    {
        co_await Seconds(.5f);
        std::string picture = "items/extra_dig";
        plate->HidePicture(tile);
        co_await EffectMgr::instance->PlayTreasureHuntAddMovesEffect(
            picture, plate->GetTile(tile).GetWorldPosition(), stepIcon->GetWorldPosition());
        // Read from the run and not counted up by one, so two extra steps in flight still end at
        // the right number.
        shownNeed = run->GetNeedStep();
        ShowSteps();
        Swell(stepText->GetNode());
    }

    Routine Bury()
    {
        if (run->CanRevive()) {
            ShowHuntLoss(run);
            co_await Closed("TreasureHuntGameLoseNewWindow");
            // Going on needs a player who was dug out and a run that is not over. Whatever else
            // happened in the window leads on to the leaving below.
            if (!run->IsBuried() && !run->IsOver()) {
                WindowMgr::instance->ClearToasts();     // they would cover the board
                if (!run->IsLevelOver())
                    co_await plate->ShowAgain();
                co_return;
            }
        } else {
            // The run is given up before the page waits for its button, so the outcome doesn't
            // depend on the tap.
            run->GiveUp();
            co_await ShowGameOver();
        }
        WindowMgr::instance->ShowAsync("GoTreasureHuntWindow");
        CloseWindow();
        // Without this wait, control would return to Play, which would ask for the next dig of a
        // lost hunt.
        co_await Seconds(1);                            // never ends: the page is gone by then
    }

    Routine ShowGameOver()
    {
        Node& over = Cover(GetNode(), "gameOver");
        AddVeil(over, Tone::Veil.WithAlpha(.8f));
        FadeTo(over, 1, .25f);
        Node& panel = AddPage(over);
        Node& heap = PutPicture(panel, "items/snow", {375, 520}, 300);
        Settle(heap, .2f);
        Node& buried = PutPicture(panel, "bomb", {375, 400}, 150);
        Pop(buried, .3f);
        PutRibbon(panel, GetText("UI_TreasureHuntGameOver_Title"), {375, 202});
        PutText(panel, GetText("UI_TreasureHuntGameOver_Desc"), {375, 716}, 560, OnColour(27, "ink", Align::Centre, 3));
        ButtonLook look{.text = GetText("Common_GotIt"), .tone = "blue"};
        Button& close = PutButton(panel, look, {375, 844}, 340, 96);        // a second tap there does nothing in the next window
        Pop(close.GetNode(), .5f);
        // The cover is not taken away, because Bury closes the whole page right after this.
        co_await Raised(close.click);
    }

    // ---- the end

    void LeaveWithAll()
    {
        // Pay is asked only when leaving is allowed, and if it refuses, the hunt simply goes on.
        if (!canLeave || !run->Pay())
            return;
        // Otherwise Play would keep waiting for digs beneath the awards.
        play.Stop();
        ShowAll();
    }

    void ShowAll()
    {
        for (Node* part : {progress, levelInfo, mascot, below, &plate->GetNode(), &gain->GetNode()})
            FadeTo(*part, 0, .25f);
        // The faded parts are still there and could be tapped, among them the button to leave.
        page->takesTaps = false;
        // The awards may be closed when this page has gone, hence the check.
        ShowHuntAwards(run, [self = Ref(this)] {
            if (self)
                self->CloseWindow();
        });
    }

    // ---- what stands around the board

    // While something is happening, the player can neither dig nor leave.
    void Let(bool lets)
    {
        plate->SetTakesTaps(lets);
        Node& button = gain->GetNode();
        // Only a change is animated. A first find during play finds lets true but canLeave still
        // false, so the next Let(true) unfolds the button; further calls leave it alone.
        if (canGain && lets != canLeave)
            ScaleXTo(button, lets ? 1.f : 0.f, .3f, {.ease = lets ? Ease::OutBack : Ease::InBack});
        canLeave = lets && canGain;
        gain->takes = canLeave;
    }

    void ShowLevel()
    {
        int level = run->GetLevel();
        std::string ofAll = std::to_string(level) + "/" + std::to_string(run->GetLevelNum());
        levelText->Set(GetText("UI_TreasureHunt_Level", {ofAll}));
        // The old prize goes first, so that the new one flies to an empty place.
        Empty(*prize);
        if (level > 1)
            GoOnTo(level);
        // Catches up with the run, as the new level may need another number.
        shownNeed = run->GetNeedStep();
        ShowSteps();
    }

    // The mascot looks over the board as far as there is room.
    void PlaceMascot()
    {
        int size = run->GetSize();
        // 75 for each tile is half the board's width, as the plate draws it with 150 for each
        // tile, so the two must change together. With 4 tiles half is 300 and behind 170, which
        // puts the mascot at (196, -490).
        float half = 75 * float(size), behind = size > 4 ? 260 : size > 3 ? 170 : 130;
        MoveLocalTo(*mascot, {BoardMiddle.x - half + 121, half - BoardMiddle.y - behind}, .4f);
    }

    // The bar runs to the level, whose mark then pops up.
    Routine GoOnTo(int level)
    {
        // For level 3 the bar of level 2 is rebuilt, runs to mark 2 and is then replaced by that
        // of level 3. ShowLevel doesn't wait for this.
        co_await RunToStep(PutLevels(level - 1), level - 1, .7f);
        Pop(*PutLevels(level).Find("step" + std::to_string(level - 1)));
    }

    Node& PutLevels(int level)
    {
        std::vector<Mark> marks;
        for (const TreasureHuntLevelConfig& row : TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs()) {
            int place = int(marks.size()) + 1;
            // Adding a half before cutting rounds the percentage, so a product of 114.99 shows as
            // 115.
            marks.push_back({.text = "", .icon = place < level ? "ok" : place == level ? "hunt" : "lock",
                             .below = std::to_string(int(row.rewardMultiple * 100 + .5f)) + "%"});
        }
        // The bar built before is gone after this, so a node from an earlier call must not be
        // kept.
        Empty(*progress);
        return PutSteps(*progress, {95, 64}, 560, marks, {level - 1});
    }

    // Shows what each level brings, below its mark, until the next tap. It helps players who think about leaving.
    void ShowAllPrizes()
    {
        constexpr Vec2 Size{134, 168};
        int count = run->GetLevelNum();
        // The margin is 16 on each side: five levels need 134 * 5 + 32 = 702.
        Node& panel = Put(*page, {375, 238}, {Size.x * float(count) + 32, Size.y + 32}, "prizes");
        panel.Add<Image>("ui/row");
        for (int level = 1; level <= count; level++) {
            bool isWon = level < run->GetLevel();
            TileOptions prize = GetPrize(level);
            prize.tone = isWon ? "green" : level == run->GetLevel() ? "gold" : "grey";
            Node& tile = PutTile(panel, prize, {16 + Size.x * (float(level) - .5f), 16 + Size.y / 2}, Size - Vec2{8, 0});
            tile.GetBelow<Text>()->SetStyle(Plain(18, Tone::Heading, Align::Centre, 2));
            PutPill(tile, GetText("UI_TreasureHunt_Level", {std::to_string(level)}), {tile.size.x / 2, 4}, {.size = 18});
            if (isWon)
                PutPicture(tile, "ok", {tile.size.x - 18, 44}, 40);
            Pop(tile, .1f + .05f * float(level));
        }
        PopUntilTap(panel);
    }

    TileOptions GetPrize(int level) const
    {
        // Levels count from 1 and the rewards from 0. A level outside the list makes at() throw.
        const TreasureHuntClearanceRewardDto& reward = run->GetClearanceRewards().at(size_t(level) - 1);
        AwardType type = HuntRun::TypeOf(reward.rewardType);
        TileOptions prize = TileOf({type, reward.itemNum, reward.itemId});
        if (type == AwardType::Coin)
            prize.picture = "coinbag";
        return prize;
    }

    void ShowPrize(const std::string& picture)
    {
        // The rays come first so that they lie behind the picture.
        PutImage(*prize, "rays", {}, .34f);
        PutRound(*prize, picture, {}, {.scale = .84f});
    }

    void ShowSteps()
    {
        // Uses the shown number and not the run's, which may be ahead while an extra step is in
        // flight.
        stepText->Set("<color=#ffda82>" + std::to_string(run->GetSteps()) + "</color>/" + std::to_string(shownNeed));
    }

    HuntRunPtr run;
    Routine play;
    TreasureHuntPlate* plate = nullptr;
    TreasureHuntAwardList* awards = nullptr;
    Node *page = nullptr, *progress = nullptr, *levelInfo = nullptr, *prize = nullptr, *mascot = nullptr, *below = nullptr,
         *stepIcon = nullptr;
    Text *levelText = nullptr, *stepText = nullptr;
    Button* gain = nullptr;
    // The number of steps on the page; it trails the run until an extra step has landed.
    int shownNeed = 0;
    // Once canGain is true it stays so for the rest of the page. canLeave is true only while the
    // board is open as well.
    bool canGain = false, canLeave = false;
};

const WindowTemplate<TreasureHuntWindow> Template("TreasureHuntWindow");

}

/*
 * Shows the snow sculptures as a list with a treasure chest above it, and a single sculpture on a
 * page of its own. Entries that aren't unlocked answer a tap with the hunt level to play; the
 * others lose their "new" mark and open the page. FillChest draws the chest block from the current
 * counts, OpenChest opens the chest and shows its contents through ShowContents, and three seconds
 * later FillChest draws the next one. The flag isOpening links these steps: it blocks further taps
 * and tells ShowContents how to word the amounts.
 */
#include "core/FeatureStorageModels.h"
#include "core/ItemConfigMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/TreasureHuntConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "platform/RuleExplainWindow.h"
#include "state/ItemDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/TreasureChestDataHandler.h"
#include "themes/IllustratedBook.h"
#include "ui/RedPoint.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <utility>

namespace {

// The first level of a hunt that may bring the sculpture
int GetHuntLevel(int sculpture)
{
    const TreasureHuntConfigMgr& hunts = *TreasureHuntConfigMgr::instance;
    auto isIt = [sculpture](auto* reward) { return reward->itemId == sculpture; };
    // A level counts if the sculpture may lie buried in it or be a reward for clearing it.
    auto brings = [&](const TreasureHuntLevelConfig& level) {
        return std::ranges::any_of(hunts.GetTreasureHuntRewardPieceConfigsByLevelAndType(
                                       level.id, TreasureHuntRewardPieceTypeEnum::SnowSculpture), isIt)
            || std::ranges::any_of(hunts.GetTreasureHuntClearanceRewardConfigsByLevelAndType(
                                       level.id, TreasureHuntClearanceRewardTypeEnum::HighStarSnowSculpture), isIt);
    };
    const auto& levels = hunts.GetAllTreasureHuntLevelConfigs();
    auto found = std::ranges::find_if(levels, brings);
    // The levels are searched in the order of the config, so the first match wins. A sculpture
    // that no level brings is given as level 1.
    return found == levels.end() ? 1 : found->id;
}

class SnowSculptureIllustratedBookContentWindow final : public WindowBase
{
public:
    explicit SnowSculptureIllustratedBookContentWindow(int id = 53101) : id(id) {}

private:
    void Build() override
    {
        const SnowSculptureConfigMgr& config = *SnowSculptureConfigMgr::instance;
        const SnowSculptureDataHandler& data = *SnowSculptureDataHandler::instance;
        const SnowSculptureStorageModel* sculpture = data.GetSnowSculptureStorageModelById(id);
        const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(id);
        const SnowSculptureLevelConfig* now =
            sculpture ? config.GetSnowSculptureLevelConfigByIdAndLevel(id, sculpture->level) : nullptr;
        // Closes the window when the sculpture isn't stored, has no config for its level, or has
        // no item. After this test sculpture can't be null, since now would be null with it.
        if (!now || !item) {
            CloseWindow();
            return;
        }
        bool isMax = data.IsSnowSculptureMaxLevel(id);
        const SnowSculptureLevelConfig* next = config.GetSnowSculptureLevelConfigByIdAndLevel(id, sculpture->level + 1);
        Node& column = MakeFrame({.title = GetText(item->name)});
        AddStage(column, 310, BookPicture(config.GetSnowSculptureConfigById(id)->img),
                 {.level = "Lv." + std::to_string(sculpture->level)});
        AddPara(column, GetText(item->desc), 24, Tone::Ink);
        // At least 1, against a division by zero: 2 finds of 5 give 0.4.
        float need = float(std::max(now->upToNextLevelNeedExp, 1));
        std::string progress = GetText("UI_SnowSculptureIllustratedBookContent_Finds",
                                       {std::to_string(sculpture->exp), std::to_string(now->upToNextLevelNeedExp)});
        AddProgress(column, isMax, float(sculpture->exp) / need, progress);
        std::string earnings = GetText("UI_SnowSculptureIllustratedBookContent_Earnings");
        std::vector<Fact> facts{{"coin", earnings, "+" + NumberText(now->profit)}};
        // A missing config for the next level also leaves the row out, even if the level isn't the
        // highest.
        if (!isMax && next)
            facts.push_back({"upgrade", GetText("UI_SnowSculptureIllustratedBookContent_Next"),
                             "+" + NumberText(next->profit)});
        AddFacts(column, facts);
    }

    const int id;
};

class SnowSculptureIllustratedBookWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_SnowSculptureIllustratedBook_Title"), .width = WideWindow});
        AddHelp(column, RuleType::SnowSculpture);
        ShowTopBar();
        // Kept in a member, because FillChest has to fill the same block again after a chest was
        // opened.
        chestBlock = &AddBlock(column, 116, "chest");
        FillChest();
        Node& list = AddList(column, {.columns = 3}).content;
        for (const SnowSculptureConfig& row : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs()) {
            const SnowSculptureStorageModel* sculpture = data.GetSnowSculptureStorageModelById(row.id);
            // A stored sculpture may still be locked, so both conditions are needed. The tests of
            // isNew and level below rely on isKnown to rule out null.
            bool isKnown = sculpture && sculpture->isUnlocked;
            Button& slot = AddEntry(list, BookPicture(row.img), GetText(row.name), isKnown, isKnown && sculpture->isNew, 26);
            if (!isKnown) {
                slot.click.Add(*this, [id = row.id] {
                    // The search through the hunt levels waits for the tap instead of running for
                    // each locked entry while the list is built.
                    std::string level = std::to_string(GetHuntLevel(id));
                    WindowMgr::instance->ShowToast(GetText("UI_IllustratedBook_Sculpture_UnlockCondition", {level}));
                });
                continue;
            }
            PutPill(slot.GetNode(), "Lv." + std::to_string(sculpture->level), {14, 26}, {.size = 18, .align = Align::Left});
            slot.click.Add(*this, [this, &slot, id = row.id] {
                // The list isn't rebuilt here, so the mark on the entry has to be hidden by hand
                // in addition to the label in the data.
                if (Node* mark = slot.GetNode().Find("redpoint"))
                    mark->SetOn(false);
                data.RemoveSnowSculptureNewLabel(id);
                WindowMgr::instance->Show<SnowSculptureIllustratedBookContentWindow>(
                    "SnowSculptureIllustratedBookContentWindow", id);
            });
        }
    }

    void FillChest()
    {
        Node& block = *chestBlock;
        // Clears what an earlier call has drawn, as this also runs after a chest was opened.
        Empty(block);
        const TreasureChestConfig* next = chests.GetChest();
        // When no chest is left, the goal equals what was found, so the block reads for example
        // "12/12" with a full bar across the whole width.
        int found = data.GetSnowSculptureCurNum(), wanted = next ? next->condition : found;
        float width = block.size.x, room = next ? width - 160 : width;
        std::string label = GetText(next ? "UI_IllustratedBook_NextChest" : "UI_IllustratedBook_Collected");
        PutText(block, label, {4, 24}, room, Plain(24, Tone::Heading, Align::Left));
        // Finds beyond the goal are cut off: 14 of 10 reads "10/10" with a full bar, 4 of 10 reads
        // "4/10" with the bar at 0.4.
        std::string count = std::to_string(std::min(found, wanted)) + "/" + std::to_string(wanted);
        PutBar(block, {0, 76}, room, wanted > found ? float(found) / float(wanted) : 1,
               {.text = count, .tone = "blue", .height = 44});
        if (!next)
            return;
        Node& chest = Put(block, {width - 70, 60}, {130, 116}, "awardBtn");
        if (chests.CanOpenChest())
            PutImage(chest, "rays_gold", {65, 58}, .5f);
        PutPicture(chest, "items/chest", {65, 58}, 112);
        chest.Add<Button>().click.Add(*this, [this, &chest] { OpenChest(chest); });
        AddRedPoint(chest, RedPointPos::IllustratedBookCanOpenSnowSculptureChest);
        if (chests.CanOpenChest())
            Clock::instance->Every(chest, 1.5f, [&chest] { PunchTurn(chest, 15, .5f); });
    }

    // A chest that can't be opened yet also shows what is in it. After an opened one comes the next.
    void OpenChest(Node& chest)
    {
        // Without this, a second tap within the three seconds would try the chest that comes next.
        if (isOpening)
            return;
        // A copy, taken before opening, because GetChest moves on to the next chest afterwards
        // while the bubble and the flying awards still need this one.
        const TreasureChestConfig next = *chests.GetChest();
        // Has to be set before ShowContents, which reads the flag to choose between amounts and
        // minutes. If opening fails, the flag stays false and just the bubble appears.
        isOpening = chests.TryOpenChest().result;
        ShowContents(chest, next);
        if (!isOpening)
            return;
        Empty(chest);
        PutImage(chest, "rays_gold", {65, 58}, .4f);
        Pop(PutPicture(chest, "items/chest_open", {65, 58}, 130));
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
        float delay = .5f;
        // The first award takes off after .5 seconds, later ones after 1.2. Whatever isn't a
        // diamond goes into the purse of coins.
        for (const BigNumItemData& award : next.awards) {
            Purse purse = award.itemId == ItemId::Diamond ? Purse::Diamonds : Purse::Coins;
            EffectMgr::instance->PlayFlyFanToPurseEffect(purse, std::exchange(delay, 1.2f));
        }
        // The flag falls first, so that the new chest takes taps again. The bubble is closed by
        // raising a click on its mask, which may be gone if the player has tapped already.
        // FillChest comes last, as it removes the old chest node.
        Clock::instance->After(*this, 3, [this] {
            isOpening = false;
            if (Node* mask = GetNode().Find("mask"))    // closes the bubble
                mask->Get<Touchable>()->click.Raise();
            FillChest();
        });
    }

    // An opened chest shows its coins as an amount, a closed one as minutes of income.
    void ShowContents(const Node& chest, const TreasureChestConfig& next)
    {
        // Hangs on the window and not on the chest, because OpenChest empties the chest right
        // after this call and would take the bubble with it.
        Node& bubble = GetNode().AddChild("bubble");
        bubble.size = {300, 90};
        bubble.Add<Image>("ui/speech_plain");
        bubble.SetWorldPosition(chest.ToWorld({-60, -100}));
        // Lines are 130 wide and start at 20, so two awards have their centres at 85 and 215 and
        // end at 280, within the width of 300.
        float x = 20;
        for (const BigNumItemData& award : next.awards) {
            bool isDiamond = award.itemId == ItemId::Diamond;
            std::string amount = award.num.GetShowString();
            // The stored number of a coin award stands for minutes of income; on opening it is
            // converted into the coins it is worth. Diamonds need no conversion.
            if (isOpening && !isDiamond)
                amount = ItemDataHandler::instance->CalculateCoinCardToCoinNum(award.itemId, award.num).GetShowString();
            std::string text = isOpening ? "+" + amount : isDiamond ? amount : GetText("Unit_MinNoAdd", {amount});
            Node& line = Put(bubble, {x + 65, 45}, {130, 50});
            AddCaption(line, {.text = text, .icon = isDiamond ? "diamond" : "coin",
                              .style = Plain(23, Tone::Heading), .iconSize = 40, .gap = 5, .side = 2});
            x += 130;
        }
        PopUntilTap(bubble);
    }

    SnowSculptureDataHandler& data = *SnowSculptureDataHandler::instance;
    TreasureChestDataHandler& chests = *TreasureChestDataHandler::instance;
    Node* chestBlock = nullptr;
    bool isOpening = false;
};

const WindowTemplate<SnowSculptureIllustratedBookWindow> Book("SnowSculptureIllustratedBookWindow");
const WindowTemplate<SnowSculptureIllustratedBookContentWindow> Page("SnowSculptureIllustratedBookContentWindow");

}

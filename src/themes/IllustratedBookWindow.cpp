// The book: what has been collected, and a page for each sculpture and each kind of guest.

#include "core/EventMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/ItemConfigMgr.h"
#include "core/Names.h"
#include "core/RedPointPos.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/TreasureHuntConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "kit/AudioMgr.h"
#include "kit/Beside.h"
#include "kit/Motions.h"
#include "platform/RuleExplainWindow.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GuestDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/TreasureChestDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

std::string BookPicture(const std::string& name) { return PictureFor(PathConfig::illustratedBookImgPath + name); }
std::string Percent(float share) { return NumberText(std::round(share * 100)) + "%"; }

// Only the outline, until it is found.
Button& AddEntry(Node& list, const std::string& picture, const std::string& name, bool isKnown, bool isNew = false,
                 float above = 0)
{
    Button& slot = AddSlot(list, {.picture = picture + (isKnown ? "" : "~flat"), .text = name, .colour = Tone::Heading,
                                  .isNew = isNew, .height = 214, .above = above});
    if (!isKnown) {
        Node& node = slot.GetNode();
        node.Get<Image>()->Set("ui/slot_locked");
        node.FindBelow(picture + "~flat")->Get<Image>()->colour = Tone::Locked;
        PutPicture(node, "lock", {node.size.x - 26, 30}, 44);
    }
    return slot;
}

void AddProgress(Node& column, bool isMax, float share, const std::string& text)
{
    AddBar(column, isMax ? 1 : share, {.text = isMax ? "Max" : text, .tone = "blue", .height = 44});
}

// ---- sculptures

// The first level of a hunt that may bring it
int GetHuntLevel(int sculpture)
{
    const TreasureHuntConfigMgr& hunts = *TreasureHuntConfigMgr::instance;
    auto isIt = [sculpture](auto* reward) { return reward->itemId == sculpture; };
    auto brings = [&](const TreasureHuntLevelConfig& level) {
        return std::ranges::any_of(hunts.GetTreasureHuntRewardPieceConfigsByLevelAndType(
                                       level.id, TreasureHuntRewardPieceTypeEnum::SnowSculpture), isIt)
            || std::ranges::any_of(hunts.GetTreasureHuntClearanceRewardConfigsByLevelAndType(
                                       level.id, TreasureHuntClearanceRewardTypeEnum::HighStarSnowSculpture), isIt);
    };
    const auto& levels = hunts.GetAllTreasureHuntLevelConfigs();
    auto found = std::ranges::find_if(levels, brings);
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
        float need = float(std::max(now->upToNextLevelNeedExp, 1));
        std::string progress = GetText("UI_SnowSculptureIllustratedBookContent_Finds",
                                       {std::to_string(sculpture->exp), std::to_string(now->upToNextLevelNeedExp)});
        AddProgress(column, isMax, float(sculpture->exp) / need, progress);
        std::string earnings = GetText("UI_SnowSculptureIllustratedBookContent_Earnings");
        std::vector<Fact> facts{{"coin", earnings, "+" + NumberText(now->profit)}};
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
        chestBlock = &AddBlock(column, 116, "chest");
        FillChest();
        Node& list = AddList(column, {.columns = 3}).content;
        for (const SnowSculptureConfig& row : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs()) {
            const SnowSculptureStorageModel* sculpture = data.GetSnowSculptureStorageModelById(row.id);
            bool isKnown = sculpture && sculpture->isUnlocked;
            Button& slot = AddEntry(list, BookPicture(row.img), GetText(row.name), isKnown, isKnown && sculpture->isNew, 26);
            if (!isKnown) {
                slot.click.Add(*this, [id = row.id] {
                    std::string level = std::to_string(GetHuntLevel(id));
                    WindowMgr::instance->ShowToast(GetText("UI_IllustratedBook_Sculpture_UnlockCondition", {level}));
                });
                continue;
            }
            PutPill(slot.GetNode(), "Lv." + std::to_string(sculpture->level), {14, 26}, {.size = 18, .align = Align::Left});
            slot.click.Add(*this, [this, &slot, id = row.id] {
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
        Empty(block);
        const TreasureChestConfig* next = chests.GetChest();
        int found = data.GetSnowSculptureCurNum(), wanted = next ? next->condition : found;
        float width = block.size.x, room = next ? width - 160 : width;
        std::string label = GetText(next ? "UI_IllustratedBook_NextChest" : "UI_IllustratedBook_Collected");
        PutText(block, label, {4, 24}, room, Plain(24, Tone::Heading, Align::Left));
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
        if (chests.CanOpenChest()) {
            PutRedPoint(chest, {112, 16});
            Clock::instance->Every(chest, 1.5f, [&chest] { PunchTurn(chest, 15, .5f); });
        }
    }

    // Also one that stays shut tells what is in it. The next one takes its place.
    void OpenChest(Node& chest)
    {
        if (isOpening)
            return;
        const TreasureChestConfig next = *chests.GetChest();
        isOpening = chests.TryOpenChest().result;
        ShowContents(chest, next);
        if (!isOpening)
            return;
        Empty(chest);
        PutImage(chest, "rays_gold", {65, 58}, .4f);
        Pop(PutPicture(chest, "items/chest_open", {65, 58}, 130));
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
        float delay = .5f;
        for (const BigNumItemData& award : next.awards) {
            Purse purse = award.itemId == ItemId::Diamond ? Purse::Diamonds : Purse::Coins;
            EffectMgr::instance->PlayFlyFanToPurseEffect(purse, std::exchange(delay, 1.2f));
        }
        Clock::instance->After(*this, 3, [this] {
            isOpening = false;
            if (Node* mask = GetNode().Find("mask"))    // has told enough
                mask->Get<Touchable>()->click.Raise();
            FillChest();
        });
    }

    // What was in it is told in coins, what is in it in minutes.
    void ShowContents(const Node& chest, const TreasureChestConfig& next)
    {
        Node& bubble = GetNode().AddChild("bubble");
        bubble.size = {300, 90};
        bubble.Add<Image>("ui/speech_plain");
        bubble.SetWorldPosition(chest.ToWorld({-60, -100}));
        float x = 20;
        for (const BigNumItemData& award : next.awards) {
            bool isDiamond = award.itemId == ItemId::Diamond;
            std::string amount = award.num.GetShowString();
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

// ---- guests

class GuestIllustratedBookContentWindow final : public WindowBase
{
public:
    explicit GuestIllustratedBookContentWindow(int id = 60001) : guest(GuestDataHandler::instance->GetGuestInfoDto(id)) {}

private:
    void Build() override
    {
        if (!guest.guestConfig) {
            CloseWindow();
            return;
        }
        const GuestConfig& row = *guest.guestConfig;
        bool isMax = GuestDataHandler::instance->IsGuestMaxLevel(row.id);
        Node& column = MakeFrame({.title = GetText(row.guestName), .space = 14});
        AddStage(column, 280, BookPicture(row.skin), {.level = "Lv." + std::to_string(guest.level)});
        AddPara(column, GetText(row.introduce), 23, Tone::Ink);
        AddChips(column, {{"", GetText("UI_GuestIllustratedBookContent_Age") + " " + row.propertyDesc[0]},
                          {"", row.propertyDesc[1] + " cm"},
                          {"", GetText(row.propertyDesc[2])}});
        float need = float(std::max(guest.upToNextLevelNeedExp, 1));
        std::string progress = GetText("UI_GuestIllustratedBookContent_Friendship",
                                       {std::to_string(guest.exp), std::to_string(guest.upToNextLevelNeedExp)});
        AddProgress(column, isMax, float(guest.exp) / need, progress);
        std::vector<Fact> facts{{"coin", GetText("UI_GuestIllustratedBookContent_Earnings"), Percent(guest.nowProfit)}};
        if (!isMax)
            facts.push_back({"upgrade", GetText("UI_GuestIllustratedBookContent_Next"), Percent(guest.nextLevelProfit)});
        AddFacts(column, facts);
        AddHeading(column, GetText(row.attributeLabel));
        std::string percent = NumberText(std::round(guest.attributeValue * 100));
        AddPara(column, GetText(row.attributeDesc, {percent}), 22, Tone::Body, Align::Left);
    }

    const GuestInfoDto guest;
};

class GuestIllustratedBookWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_GuestIllustratedBook_Title"), .width = WideWindow});
        AddHelp(column, RuleType::Guest);
        const GuestDataHandler& data = *GuestDataHandler::instance;
        float known = float(data.GetGuestCurUnlockNum()), all = float(data.GetGuestTotalNum());
        std::string count = NumberText(known) + "/" + NumberText(all);
        AddBar(column, known / all, {.text = count, .tone = "blue", .height = 44}, "people");
        Node& list = AddList(column, {.columns = 3}).content;
        for (const GuestInfoDto& guest : data.GetAllGuestInfoDtos()) {
            const GuestConfig& row = *guest.guestConfig;
            bool isKnown = data.IsUnlock(row.id);
            Button& slot = AddEntry(list, BookPicture(row.skin), isKnown ? GetText(row.guestName) : "", isKnown);
            slot.click.Add(*this, [id = row.id, isKnown] {
                WindowMgr& windows = *WindowMgr::instance;
                if (isKnown) {
                    windows.Show<GuestIllustratedBookContentWindow>("GuestIllustratedBookContentWindow", id);
                    return;
                }
                std::string rating = EvaluationSystemDataHandler::instance->GetEvaluationLevelNameByGuestId(id);
                windows.ShowToast(GetText("UI_IllustratedBook_Guest_UnlockCondition", {GetText(rating)}));
            });
        }
    }
};

// ---- the choice between both

class IllustratedBookWindow final : public WindowBase
{
    void Build() override
    {
        GamePlayDataHandler::instance->file.record.openIllustratedBookWindowTimes++;
        Node& column = MakeFrame({.title = GetText("UI_IllustratedBook_Title"), .width = WideWindow});
        const SnowSculptureDataHandler& sculptures = *SnowSculptureDataHandler::instance;
        const GuestDataHandler& guests = *GuestDataHandler::instance;
        Row first = AddBook(column, "park/53101", "UI_SnowSculptureIllustratedBook_Title", "SnowSculptureIllustratedBookWindow",
                              sculptures.GetSnowSculptureCurNum(), sculptures.GetSnowSculptureTotalNum());
        if (TreasureChestDataHandler::instance->CanOpenChest()) {
            Node& chest = PutPicture(first.node, "items/chest", {0, 70}, 84);
            StandBeside(chest, Side::Left, first.action->GetNode(), 16);
            EndBefore(first.title, chest);
            Bob(chest);
            EventMgr::RedPointClearEvent.Add(chest, [&chest](RedPointPos position) {
                if (position == RedPointPos::IllustratedBookMainPageButton)
                    chest.SetOn(false);
            });
        }
        AddBook(column, "head/60004", "UI_GuestIllustratedBook_Title", "GuestIllustratedBookWindow",
                guests.GetGuestCurUnlockNum(), guests.GetGuestTotalNum());
    }

    Row AddBook(Node& column, const char* picture, const char* title, const char* window, int found, int all)
    {
        Row row = AddRow(column, {.picture = picture, .title = GetText(title),
                                  .text = Tinted(std::to_string(found), found < all ? Tone::Lack : Tone::Good) + "/"
                                      + std::to_string(all) + "   " + Percent(float(found) / float(std::max(all, 1))),
                                  .action = ButtonLook{.text = GetText("Common_See"), .tone = "blue"}});
        row.action->click.Add(*this, [window] { WindowMgr::instance->ShowAsync(window); });
        WidenToRow(*row.action);
        return row;
    }
};

const WindowTemplate<IllustratedBookWindow> Hub("IllustratedBookWindow");
const WindowTemplate<SnowSculptureIllustratedBookWindow> Sculptures("SnowSculptureIllustratedBookWindow");
const WindowTemplate<SnowSculptureIllustratedBookContentWindow> Sculpture("SnowSculptureIllustratedBookContentWindow");
const WindowTemplate<GuestIllustratedBookWindow> Guests("GuestIllustratedBookWindow");
const WindowTemplate<GuestIllustratedBookContentWindow> Guest("GuestIllustratedBookContentWindow");

}
